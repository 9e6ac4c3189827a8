import { memo, useRef, useState } from 'react';
import { Modal, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { quietly } from '@/core/base/async';
import { fixed } from '@/core/theme';
import { useHareketAzalt } from '@/platform/accessibility/reduce-motion';
import { captureView } from '@/platform/media/capture';
import { paylasiliyor, shareText } from '@/platform/one-share';
import { shareImage } from '@/ui/picture/share-image';
import { Button, ButtonRow, GOLD } from '../controls/buttons';
import { type Makbuz, MakbuzKarti } from './card';

export const MAKBUZU_PAYLAS = 'Makbuzu paylaş';

const GREEN = { ground: '#1f9d55', ink: '#ffffff' };
const WHITE = { ground: '#ffffff', ink: fixed.bordo };
const OUTLINE = { ground: 'transparent', ink: fixed.cream, edge: 'rgba(247, 236, 221, 0.45)' };

interface Props extends Makbuz {
  acik: boolean;
  kapat(): void;
  /** The receipt as text, made when it is shared. */
  metin(): string;
  /** Comes before every attempt to share, whatever becomes of it. */
  paylasildi?(): unknown;
  kaydet?(): void;
  zaman?: Date | number | null;
}

export function MakbuzModal(props: Props) {
  const { acik, kapat } = props;
  const still = useHareketAzalt();
  return (
    <Modal
      visible={acik}
      onRequestClose={kapat}
      aria-label="Makbuz"
      animationType={still ? 'fade' : 'slide'}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
    >
      <View
        accessibilityViewIsModal
        onAccessibilityEscape={kapat}
        style={[styles.window, !acik && styles.leaving]}
      >
        <ContentWhileOpen {...props} />
      </View>
    </Modal>
  );
}

/** The sheet slides away with the receipt that was saved, not with the next, empty one. */
const ContentWhileOpen = memo(Content, (_, next) => !next.acik);

function Content({ kapat, metin, paylasildi, kaydet, zaman, ...makbuz }: Props) {
  const insets = useSafeAreaInsets();
  const card = useRef<View>(null);
  const [opened] = useState(Date.now);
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
    <ScrollView
      contentContainerStyle={[
        styles.content,
        { paddingTop: insets.top + 20, paddingBottom: insets.bottom + 20 },
      ]}
    >
      <MakbuzKarti {...makbuz} ref={card} an={zaman ?? opened} />
      <View style={styles.buttons}>
        <ButtonRow>
          <Button label="Görsel paylaş" look={GREEN} onPress={gorselPaylas} />
          <Button label="Metin paylaş" look={WHITE} onPress={metinPaylas} />
        </ButtonRow>
        <ButtonRow>
          <Button label="Kapat" look={OUTLINE} onPress={kapat} />
          {kaydet && (
            <Button
              label="✓ Kaydet ve yeni hesap"
              spoken="Kaydet ve yeni hesap"
              look={GOLD}
              share={2.2}
              onPress={kaydet}
            />
          )}
        </ButtonRow>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: '#1d0a10' },
  leaving: { pointerEvents: 'none' },
  content: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 460,
    alignSelf: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    gap: 16,
  },
  buttons: { gap: 8 },
});
