import { StatusBar } from 'expo-status-bar';
import { useState } from 'react';
import { Modal, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { fixed } from '@/core/theme';
import { Icon } from '@/ui/icon';
import { useWindowInsets } from '@/ui/screen/use-window-insets';
import type { UyeKartiVerisi } from '../membership/status';
import { UyeKarti } from './card';
import { fullScreenLayout } from './size';

const BUTTON_FONT_SCALE = 1.4;

interface Props {
  gorunur: boolean;
  veri: UyeKartiVerisi;
  kapat: () => void;
}

/** The member card alone, to be held out. It opens again as it was last turned. */
export function UyeKartiTamEkran({ gorunur, veri, kapat }: Props) {
  const [yan, setYan] = useState(false);
  const insets = useWindowInsets();
  const { landscape, turned, top, bottom, width, scale } = fullScreenLayout(
    useWindowDimensions(),
    insets,
    yan,
  );
  return (
    <Modal
      visible={gorunur}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      supportedOrientations={['portrait', 'landscape']}
      onRequestClose={kapat}
    >
      {gorunur && <StatusBar style="light" />}
      <View accessibilityViewIsModal style={styles.screen}>
        <Pressable
          aria-hidden
          accessible={false}
          tabIndex={-1}
          onPress={kapat}
          style={StyleSheet.absoluteFill}
        />
        <View pointerEvents="box-none" style={[styles.area, { top, bottom }]}>
          <View style={turned && styles.turned}>
            <UyeKarti veri={veri} genislik={width} olcek={scale} />
          </View>
        </View>
        <Pressable
          role="button"
          aria-label="Kartı kapat"
          hitSlop={8}
          onPress={kapat}
          style={({ pressed }) => [styles.cross, { top: insets.top + 12 }, pressed && { opacity: 0.7 }]}
        >
          <Icon name="close" size={22} color={fixed.cream} />
        </Pressable>
        <View pointerEvents="box-none" style={[styles.buttons, { bottom: insets.bottom + 20 }]}>
          {!landscape && (
            <Pressable
              role="button"
              aria-label={turned ? 'Kartı düz çevir' : 'Kartı yan çevir, telefonu yan tutarak göster'}
              onPress={() => setYan(!yan)}
              style={({ pressed }) => [styles.button, pressed && { opacity: 0.75 }]}
            >
              <Icon
                name={turned ? 'phone-portrait-outline' : 'phone-landscape-outline'}
                size={17}
                color={fixed.goldBright}
              />
              <Text maxFontSizeMultiplier={BUTTON_FONT_SCALE} style={styles.label}>
                {turned ? 'Düz çevir' : 'Yan çevir'}
              </Text>
            </Pressable>
          )}
          <Pressable
            role="button"
            aria-label="Kapat"
            onPress={kapat}
            style={({ pressed }) => [styles.button, styles.filled, pressed && { opacity: 0.8 }]}
          >
            <Text maxFontSizeMultiplier={BUTTON_FONT_SCALE} style={[styles.label, { color: fixed.bordo }]}>
              Kapat
            </Text>
          </Pressable>
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: '#14070a' },
  area: { position: 'absolute', left: 12, right: 12, alignItems: 'center', justifyContent: 'center' },
  turned: { transform: [{ rotate: '90deg' }] },
  cross: {
    position: 'absolute',
    right: 16,
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(247,236,221,0.12)',
  },
  buttons: {
    position: 'absolute',
    left: 20,
    right: 20,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 12,
  },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 48,
    minWidth: 120,
    paddingHorizontal: 14,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: 'rgba(227,194,104,0.6)',
  },
  filled: { backgroundColor: fixed.goldBright },
  label: { fontSize: 15, fontWeight: '800', color: fixed.goldBright },
});
