import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { fixed, palette } from '@/core/theme';
import { useHareketAzalt } from '@/platform/accessibility/reduce-motion';
import { paylasiliyor } from '@/platform/one-share';
import { Button } from '@/ui/controls/button';
import { type ImageShare, type ShareResult, shareImage } from '@/ui/picture/share-image';
import { useWindowInsets } from '@/ui/screen/use-window-insets';
import { Window } from '@/ui/sheet/window';
import { Theme } from '@/ui/theme';
import { useStillOpen } from '@/ui/use-still-open';
import { useStore } from '@/ui/use-store';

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
    <Window open onClose={kapat} animationType={still ? 'none' : 'fade'}>
      <View
        style={[
          styles.window,
          { paddingTop: top + 12, paddingBottom: bottom + 12, backgroundColor: `rgba(0,0,0,${veil})` },
        ]}
      >
        {/* On a low screen the picture scrolls, and the buttons stay. */}
        <ScrollView style={styles.picture} contentContainerStyle={styles.content}>
          {children}
        </ScrollView>
        <Theme colors={palette.dark}>
          <View style={styles.buttons}>
            <Button
              look="outlined"
              tone="ink"
              label="Vazgeç"
              onPress={kapat}
              style={[styles.pill, styles.edge]}
            />
            <Button
              look="gold"
              label={refusal ?? (ready ? '📤 Paylaş' : 'Görsel hazırlanıyor…')}
              spoken={spoken}
              disabled={!ready}
              dim={{ disabled: 0.5 }}
              onPress={onShare}
              style={[styles.pill, styles.share]}
            />
          </View>
        </Theme>
      </View>
    </Window>
  );
}

/** A share from such a window. Once the window is closed nothing more is sent, and the answer is "not-allowed". */
export function useWindowShare() {
  // Also while a text goes out in the picture's place.
  const busy = useStore(paylasiliyor);
  const stillOpen = useStillOpen();

  async function share(request: ImageShare): Promise<ShareResult> {
    const result = await shareImage({ ...request, izinli: stillOpen });
    return stillOpen() ? result : 'not-allowed';
  }
  return { busy, share };
}

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 14 },
  picture: { alignSelf: 'stretch', flexGrow: 0 },
  content: { alignItems: 'center', gap: 14, paddingHorizontal: 16 },
  buttons: { flexDirection: 'row', maxWidth: '100%', gap: 10, paddingHorizontal: 16 },
  pill: { borderRadius: 24, paddingHorizontal: 20 },
  // Seen on the dimmed panel too.
  edge: { borderColor: `${fixed.cream}66` },
  share: { flexShrink: 1, minWidth: 150 },
});
