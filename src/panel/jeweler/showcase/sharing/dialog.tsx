import { useRef, useState } from 'react';
import { Modal, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { VitrinUrunu } from '@/core/members/showcase';
import { fixed } from '@/core/theme';
import { bildir } from '@/panel/kit/dialogs';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { captureView } from '@/platform/capture';
import { useHareketAzalt } from '@/platform/reduce-motion';
import { shareImage } from '@/ui/card/share-image';
import { ProductShareCard } from './card';

export function ShareDialog({ urun, onClose }: { urun: VitrinUrunu; onClose: () => void }) {
  const insets = useSafeAreaInsets();
  const still = useHareketAzalt();
  const card = useRef<View>(null);
  const [hazir, setHazir] = useState(!urun.image);

  async function gorseliPaylas() {
    const result = await shareImage({
      capture: () => captureView(card.current),
      title: 'Ürünü paylaş',
      izinli: () => card.current !== null,
    });
    if (result === 'image') onClose();
    else if (result === 'no-picture') bildir('Olmadı', 'Görsel oluşturulamadı');
    else if (result === 'no-sheet' || result === 'sheet-failed')
      bildir('Olmadı', 'Bu cihazda paylaşım açılamadı.');
  }

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={still ? 'none' : 'fade'}
      onRequestClose={onClose}
    >
      <ScrollView
        style={styles.veil}
        contentContainerStyle={[
          styles.content,
          { paddingTop: insets.top + 16, paddingBottom: insets.bottom + 16 },
        ]}
      >
        <ProductShareCard ref={card} urun={urun} onPhoto={() => setHazir(true)} />
        <View style={styles.buttons}>
          <Pressable
            role="button"
            onPress={onClose}
            style={({ pressed }) => [styles.button, pressed && panelStyles.dimmed]}
          >
            <PanelText style={styles.label}>Vazgeç</PanelText>
          </Pressable>
          <Pressable
            role="button"
            disabled={!hazir}
            onPress={gorseliPaylas}
            style={({ pressed }) => [styles.button, styles.share, (pressed || !hazir) && panelStyles.dimmed]}
          >
            <PanelText style={[styles.label, styles.shareLabel]}>
              {hazir ? '📤 Paylaş' : 'Görsel hazırlanıyor…'}
            </PanelText>
          </Pressable>
        </View>
      </ScrollView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  veil: { backgroundColor: '#0a0607f2' },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 18 },
  buttons: { width: 300, flexDirection: 'row', gap: 10 },
  button: {
    minHeight: 48,
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: fixed.creamDim,
    borderRadius: 14,
    paddingHorizontal: 18,
  },
  share: { flex: 1, borderColor: fixed.gold, backgroundColor: fixed.gold },
  label: { fontSize: 15, fontWeight: '700', textAlign: 'center', color: fixed.cream },
  shareLabel: { color: fixed.bordo2 },
});
