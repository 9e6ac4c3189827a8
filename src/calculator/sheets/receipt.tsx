import { memo, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type ViewInstance } from 'react-native';
import { quietly } from '@/core/base/async';
import { faded, fixed, onBordo, palette } from '@/core/theme';
import { useHareketAzalt } from '@/platform/accessibility/reduce-motion';
import { captureView } from '@/platform/media/capture';
import { paylasiliyor, shareText } from '@/platform/one-share';
import { Button } from '@/ui/controls/button';
import { shareImage } from '@/ui/picture/share-image';
import { useWindowInsets } from '@/ui/screen/use-window-insets';
import { Window } from '@/ui/sheet/window';
import { Theme } from '@/ui/theme';
import { useStore } from '@/ui/use-store';
import { inRow } from '../controls/in-row';
import { type Makbuz, MakbuzKarti } from '../receipt/card';

export const MAKBUZU_PAYLAS = 'Makbuzu paylaş';

interface Props extends Makbuz {
  acik: boolean;
  kapat(): void;
  /** The receipt as text, made when it is shared. */
  metin(): string;
  /** Comes before every attempt to share, whatever becomes of it. */
  paylasildi?(): unknown;
  kaydet?(): void;
  saving?: boolean;
  zaman?: Date | number | null;
}

export function MakbuzModal(props: Props) {
  const { acik, kapat } = props;
  const still = useHareketAzalt();
  return (
    <Window open={acik} onClose={kapat} aria-label="Makbuz" animationType={still ? 'fade' : 'slide'}>
      <View
        accessibilityViewIsModal
        onAccessibilityEscape={kapat}
        style={[styles.window, !acik && styles.leaving]}
      >
        <ContentWhileOpen {...props} />
      </View>
    </Window>
  );
}

/** The receipt over a sheet, in that sheet's own window. */
export function MakbuzUstte(props: Omit<Props, 'acik'>) {
  return (
    <View
      accessibilityViewIsModal
      onAccessibilityEscape={props.kapat}
      aria-label="Makbuz"
      style={[StyleSheet.absoluteFill, styles.window]}
    >
      <Content acik {...props} />
    </View>
  );
}

/** The sheet slides away with the receipt that was saved, not with the next, empty one. */
const ContentWhileOpen = memo(Content, (_, next) => !next.acik);

function Content({ kapat, metin, paylasildi, kaydet, saving, zaman, ...makbuz }: Props) {
  const insets = useWindowInsets();
  const card = useRef<ViewInstance>(null);
  const [opened] = useState(Date.now);
  const sharing = useStore(paylasiliyor);
  const gorselPaylas = () => {
    if (paylasiliyor.get()) return;
    paylasildi?.();
    const capture = () => captureView(card.current, undefined, { tall: true });
    quietly(shareImage({ capture, title: MAKBUZU_PAYLAS, metin }));
  };
  const metinPaylas = () => {
    paylasildi?.();
    quietly(shareText(metin()));
  };
  return (
    <View style={[styles.content, { paddingTop: insets.top + 20, paddingBottom: insets.bottom + 20 }]}>
      {/* A long receipt scrolls, and the buttons stay. */}
      <ScrollView style={styles.receipt}>
        <MakbuzKarti {...makbuz} ref={card} an={zaman ?? opened} />
      </ScrollView>
      <View style={styles.buttons}>
        <Theme colors={palette.light}>
          <View style={inRow.row}>
            <Button
              oneLine
              label="Görsel paylaş"
              look="whatsapp"
              busy={sharing}
              onPress={gorselPaylas}
              style={[inRow.even, styles.picture]}
            />
            <Button
              oneLine
              label="Metin paylaş"
              look="outlined"
              disabled={sharing}
              onPress={metinPaylas}
              style={inRow.even}
            />
          </View>
        </Theme>
        <Theme colors={onBordo}>
          <View style={inRow.row}>
            <Button label="Kapat" look="text" tone="ink" onPress={kapat} style={[inRow.even, styles.close]} />
            {kaydet && (
              <Button
                oneLine
                label="✓ Kaydet ve yeni hesap"
                spoken="Kaydet ve yeni hesap"
                look="gold"
                busy={saving}
                onPress={kaydet}
                style={inRow.most}
              />
            )}
          </View>
        </Theme>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: '#1d0a10' },
  leaving: { pointerEvents: 'none' },
  content: {
    flex: 1,
    width: '100%',
    maxWidth: 460,
    alignSelf: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    gap: 16,
  },
  receipt: { flexGrow: 0 },
  buttons: { gap: 8 },
  picture: { backgroundColor: '#1f9d55', borderColor: '#1f9d55' },
  close: { borderColor: faded(fixed.cream, 0.45) },
});
