import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Modal, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { fixed } from '@/core/theme';
import { PanelText } from '@/panel/kit/text';
import { useHareketAzalt } from '@/platform/accessibility/reduce-motion';
import { type ImageShare, type ShareResult, shareImage } from '@/ui/picture/share-image';
import { useWindowInsets } from '@/ui/screen/use-window-insets';

interface Props {
  /** How much black lies over the panel, from 0 to 1. */
  veil: number;
  kapat: () => void;
  ready: boolean;
  /** The share button's word when the picture will never be ready. */
  refusal?: string;
  spoken?: string;
  onShare: () => void;
  children: ReactNode;
}

/** Shows a picture before it is shared. */
export function PictureWindow({ veil, kapat, ready, refusal, spoken, onShare, children }: Props) {
  const { top, bottom } = useWindowInsets();
  const still = useHareketAzalt();
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={still ? 'none' : 'fade'}
      onRequestClose={kapat}
    >
      <ScrollView
        style={{ backgroundColor: `rgba(0,0,0,${veil})` }}
        contentContainerStyle={[styles.content, { paddingTop: top + 12, paddingBottom: bottom + 12 }]}
      >
        {children}
        <View style={styles.buttons}>
          <Pressable role="button" onPress={kapat} style={styles.button}>
            <PanelText style={styles.label}>Vazgeç</PanelText>
          </Pressable>
          <Pressable
            role="button"
            aria-label={spoken}
            disabled={!ready}
            onPress={onShare}
            style={[styles.button, styles.share, !ready && styles.waiting]}
          >
            <PanelText style={[styles.label, styles.shareLabel]}>
              {refusal ?? (ready ? '📤 Paylaş' : 'Görsel hazırlanıyor…')}
            </PanelText>
          </Pressable>
        </View>
      </ScrollView>
    </Modal>
  );
}

/** A share from such a window. Once the window is closed nothing more is sent, and the answer is "not-allowed". */
export function useWindowShare() {
  const [busy, setBusy] = useState(false);
  const open = useRef(false);
  useEffect(() => {
    open.current = true;
    return () => {
      open.current = false;
    };
  }, []);

  async function share(request: ImageShare): Promise<ShareResult> {
    setBusy(true);
    const result = await shareImage({ ...request, izinli: () => open.current });
    setBusy(false);
    return open.current ? result : 'not-allowed';
  }
  return { busy, share };
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 14, paddingHorizontal: 16 },
  buttons: { flexDirection: 'row', maxWidth: '100%', gap: 10 },
  button: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: 'rgba(247,236,221,0.4)',
    // The panel's own texts show through the veil, and would through the button.
    backgroundColor: '#1a1a1a',
  },
  share: { flexShrink: 1, minWidth: 150, borderColor: fixed.goldBright, backgroundColor: fixed.goldBright },
  waiting: { opacity: 0.5 },
  label: { fontSize: 15, fontWeight: '700', textAlign: 'center', color: fixed.cream },
  shareLabel: { color: fixed.bordo },
});
