import { useRef, useState } from 'react';
import {
  ActivityIndicator,
  Image,
  type LayoutChangeEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native';
import { paylasiliyor } from '@/platform/one-share';
import { SABLONLAR } from '@/prices/cards/price-card';
import { useApp } from '@/shell/state/use-app';
import { Button } from '@/ui/controls/button';
import { Chip } from '@/ui/controls/chip';
import { BottomSheet } from '@/ui/sheet/bottom-sheet';
import { Theme, useTheme } from '@/ui/theme';
import { useStore } from '@/ui/use-store';
import { FIRST_RATIO, type Preview, PreviewedCard, WAITING } from './preview';
import type { TemplateChoice } from './template';

interface Props {
  open: boolean;
  onClose: () => void;
  sablon: TemplateChoice;
  /** Is given the picture on the sheet; it fails when there is none to be had. */
  onShare: (picture: () => Promise<string>) => void;
}

/** Where a jeweler sees the card and chooses its look before sharing it. */
export function TemplateSheet({ open, onClose, sablon, onShare }: Props) {
  const { buyukYazi } = useApp();
  const [preview, setPreview] = useState<Preview>(WAITING);
  const [ratio, setRatio] = useState(FIRST_RATIO);
  const sharing = useStore(paylasiliyor);
  const share = () =>
    onShare(async () => {
      if (preview.state !== 'ready') throw new Error('The card could not be captured');
      return preview.uri;
    });
  return (
    <Theme large={buyukYazi}>
      {open && <PreviewedCard sablon={sablon.id} onPreview={setPreview} onRatio={setRatio} />}
      <BottomSheet open={open} onClose={onClose} scroll={false} title="Fiyatları paylaş">
        <PreviewBox preview={preview} ratio={ratio} sablon={sablon.id} />
        <Templates sablon={sablon} />
        <Button
          label="Paylaş"
          busy={preview.state === 'waiting' || sharing}
          onPress={share}
          style={styles.share}
        />
      </BottomSheet>
    </Theme>
  );
}

const chosen = (id: string | null) => SABLONLAR.find((each) => each.id === id) ?? SABLONLAR[0]!;

interface BoxProps {
  preview: Preview;
  ratio: number;
  sablon: string | null;
}

function PreviewBox({ preview, ratio, sablon }: BoxProps) {
  const { colors } = useTheme();
  return (
    <View style={[styles.box, { backgroundColor: colors.appBg2, borderColor: colors.hair }]}>
      {preview.state === 'ready' ? (
        <ScrollView contentContainerStyle={styles.boxContent}>
          <Image
            source={{ uri: preview.uri }}
            accessible
            accessibilityRole="image"
            aria-label={`Paylaşılacak kartın önizlemesi, ${chosen(sablon).ad} şablonu`}
            resizeMode="contain"
            style={[styles.picture, { aspectRatio: ratio }]}
          />
        </ScrollView>
      ) : (
        <ActivityIndicator color={colors.accent} style={styles.spinner} />
      )}
    </View>
  );
}

/** So much of the row stays in sight before the chosen template. */
const BEFORE_CHOSEN = 60;

function Templates({ sablon }: { sablon: TemplateChoice }) {
  const { id: selected } = chosen(sablon.id);
  const row = useRef<ScrollViewInstance>(null);
  const [atFirst] = useState(selected);
  // The last choice may lie beyond the edge.
  const reveal = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    row.current?.scrollTo({ x: Math.max(0, layout.x - BEFORE_CHOSEN), animated: false });
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      role="radiogroup"
      aria-label="Kart şablonu"
      style={styles.row}
      contentContainerStyle={styles.rowContent}
    >
      {SABLONLAR.map(({ id, ad }) => (
        <Chip
          key={id}
          role="radio"
          look="bordo"
          offTone="accent"
          label={ad}
          selected={id === selected}
          onLayout={id === atFirst ? reveal : undefined}
          onPress={() => sablon.sec(id)}
          style={styles.chip}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // It gives way on a low screen, so that the buttons under it stay in sight.
  box: { height: 430, flexShrink: 1, borderRadius: 16, borderWidth: 1, overflow: 'hidden' },
  boxContent: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 16 },
  picture: { width: '92%', maxWidth: 300 },
  spinner: { flex: 1 },
  // To the sheet's edges: a cut chip shows that there are more.
  row: { flexGrow: 0, flexShrink: 0, marginHorizontal: -18 },
  rowContent: { gap: 8, paddingHorizontal: 18 },
  chip: { minHeight: 42, borderRadius: 21, paddingHorizontal: 16 },
  share: { minHeight: 50 },
});
