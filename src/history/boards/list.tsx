import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { FiyatUrunu } from '@/core/feed/types';
import { UYARI } from '@/prices/cards/rules';
import { rowKey } from '@/prices/gold/row';
import { useApp } from '@/shell/state/use-app';
import { RetryButton } from '@/ui/controls/retry-button';
import { useTheme } from '@/ui/theme';
import { BoardRow } from './row';
import { GecmisPaylasDugmesi, type GecmisPaylasimi } from './sharing';
import type { FarkEtiketi } from './tags';

export const LIST_WIDTH = 560;
export const LIST_MARGIN = 16;

interface Props {
  /** Stands above the board, from edge to edge. */
  top?: ReactNode;
  title: string;
  /** What the tags mean; null without any. */
  hint: string | null;
  pay: GecmisPaylasimi;
  products: FiyatUrunu[];
  tagOf: (urun: FiyatUrunu) => FarkEtiketi | null;
  /** The sentence before the usual warning. */
  footnote: string;
  bottomSpace: number;
}

/** A past board: what it is, its rows and the small print. */
export function BoardList({ top, title, hint, pay, products, tagOf, footnote, bottomSpace }: Props) {
  const { buyukYazi } = useApp();
  const { colors } = useTheme();
  return (
    <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottomSpace }]}>
      {top}
      <View style={styles.board}>
        <View style={[styles.box, { backgroundColor: colors.appBg2 }]}>
          <View style={styles.words}>
            <Text role="heading" style={[styles.title, { color: colors.ink, fontSize: buyukYazi ? 18 : 15 }]}>
              {title}
            </Text>
            {hint && (
              <Text style={[buyukYazi ? styles.largeHint : styles.hint, { color: colors.inkDim }]}>
                {hint}
              </Text>
            )}
          </View>
          <GecmisPaylasDugmesi pay={pay} />
        </View>
        {products.map((urun, i) => (
          <BoardRow key={rowKey(products, i)} urun={urun} etiket={tagOf(urun)} first={i === 0} />
        ))}
        <Text style={[styles.footnote, { color: colors.inkFaint }]}>{`${footnote} ${UYARI}`}</Text>
      </View>
    </ScrollView>
  );
}

interface MessageProps {
  text: string;
  /** Given after a failure. */
  retry?: { busy: boolean; onPress: () => void };
}

/** Stands in the place of a board. */
export function BoardMessage({ text, retry }: MessageProps) {
  const { buyukYazi } = useApp();
  const { colors } = useTheme();
  const color = retry ? colors.down : colors.inkFaint;
  return (
    <View style={styles.inPlace}>
      <Text style={[styles.message, buyukYazi && styles.largeMessage, { color }]}>{text}</Text>
      {retry && <RetryButton {...retry} />}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { width: '100%', maxWidth: LIST_WIDTH, alignSelf: 'center' },
  board: { paddingHorizontal: LIST_MARGIN },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderRadius: 14,
    padding: 14,
    marginBottom: 2,
  },
  words: { flex: 1, gap: 3 },
  title: { fontWeight: '700' },
  hint: { fontSize: 12, lineHeight: 17 },
  largeHint: { fontSize: 14, lineHeight: 19 },
  footnote: { marginTop: 14, paddingHorizontal: 12, fontSize: 11.5, lineHeight: 17, textAlign: 'center' },
  inPlace: { marginTop: 40, paddingHorizontal: 32, gap: 18 },
  message: { fontSize: 14.5, lineHeight: 21, textAlign: 'center' },
  largeMessage: { fontSize: 18, lineHeight: 26 },
});
