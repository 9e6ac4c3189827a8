import { useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import type { UyelikSozlesmesi } from '@/core/api/records';
import { duzAd } from '@/core/text/server-text';
import { panelStyles } from '@/panel/kit/styles';
import { ErrorLink, Muted, PanelText, TextLink } from '@/panel/kit/text';
import { Button } from '@/ui/controls/button';
import { useWindowInsets } from '@/ui/screen/use-window-insets';
import { Window } from '@/ui/sheet/window';
import { useTheme } from '@/ui/theme';
import { ContractDocument } from './document';

/** So near to the end counts as the end. */
const END_MARGIN = 40;

export const RETRY_TEXT = 'Sözleşme metni alınamadı. Tekrar denemek için dokun.';

interface Props {
  metin: UyelikSozlesmesi | null | undefined;
  gorunur: boolean;
  kapat: () => void;
  /** Without it the contract is only read. */
  onayla?: () => void;
  hata?: boolean;
  tekrar?: () => void;
}

/** The contract over the whole screen. It can be approved only after it was read to its end. */
export function SozlesmeOkuma({ metin, gorunur, kapat, onayla, hata, tekrar }: Props) {
  const { colors } = useTheme();
  const insets = useWindowInsets();
  // Each opening starts at the top, unread: also one that comes while the window is still sliding out.
  const [opening, setOpening] = useState({ gorunur, count: 0 });
  if (opening.gorunur !== gorunur) setOpening({ gorunur, count: opening.count + Number(gorunur) });

  return (
    <Window open={gorunur} onClose={kapat} transparent={false} animationType="slide">
      <View
        style={[
          styles.fill,
          { backgroundColor: colors.appBg, paddingTop: insets.top, paddingBottom: insets.bottom },
        ]}
      >
        <View style={[panelStyles.row, styles.head, { borderBottomColor: colors.hair }]}>
          <View style={panelStyles.grow}>
            <PanelText role="heading" tone="accent" style={panelStyles.cardTitle}>
              Kuyumcu Üyelik Sözleşmesi
            </PanelText>
            {metin && (
              <PanelText tone="inkDim" style={panelStyles.rowDetail}>
                {`${duzAd(metin.uyeAd) ?? '—'} · Sürüm ${metin.surum ?? '—'}`}
              </PanelText>
            )}
          </View>
          <TextLink label="Kapat" onPress={kapat} />
        </View>
        {metin ? (
          <Reading key={opening.count} metin={metin} onayla={onayla} />
        ) : (
          <>
            <View style={styles.waiting}>
              {hata ? (
                <ErrorLink
                  text={tekrar ? RETRY_TEXT : 'Sözleşme metni alınamadı.'}
                  onPress={tekrar}
                  style={styles.centred}
                />
              ) : (
                <Muted>Yükleniyor…</Muted>
              )}
            </View>
            {onayla && <ApproveBar read={false} onayla={onayla} />}
          </>
        )}
      </View>
    </Window>
  );
}

/** Exists only with a text, so that nothing else can be measured or scrolled in its place. */
function Reading({ metin, onayla }: { metin: UyelikSozlesmesi; onayla?: () => void }) {
  const [read, setRead] = useState(false);
  const heights = useRef({ visible: 0, content: 0 });

  function measured(next: Partial<typeof heights.current>) {
    heights.current = { ...heights.current, ...next };
    const { visible, content } = heights.current;
    if (visible > 0 && content > 0 && content <= visible + END_MARGIN) setRead(true);
  }
  function scrolled({
    nativeEvent: { layoutMeasurement, contentOffset, contentSize },
  }: NativeSyntheticEvent<NativeScrollEvent>) {
    if (
      contentSize.height > 0 &&
      layoutMeasurement.height + contentOffset.y >= contentSize.height - END_MARGIN
    )
      setRead(true);
  }

  return (
    <>
      <ScrollView
        testID="sozlesme-metni"
        style={styles.fill}
        contentContainerStyle={styles.text}
        scrollEventThrottle={80}
        onScroll={scrolled}
        // The throttle may swallow the last event of a fling.
        onScrollEndDrag={scrolled}
        onMomentumScrollEnd={scrolled}
        onLayout={({ nativeEvent }) => measured({ visible: nativeEvent.layout.height })}
        onContentSizeChange={(_, content) => measured({ content })}
      >
        <ContractDocument metin={metin} />
      </ScrollView>
      {onayla && <ApproveBar read={read} onayla={onayla} />}
    </>
  );
}

function ApproveBar({ read, onayla }: { read: boolean; onayla: () => void }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.bar, { backgroundColor: colors.card, borderTopColor: colors.hair }]}>
      {!read && <Muted style={styles.centred}>Onaylamak için metnin sonuna kadar in</Muted>}
      <Button label="Okudum, kabul ediyorum" disabled={!read} onPress={onayla} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  head: { borderBottomWidth: 1, paddingHorizontal: 18, paddingVertical: 12 },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  text: { padding: 18, gap: 20 },
  bar: { gap: 8, borderTopWidth: 1, paddingHorizontal: 18, paddingVertical: 12 },
  centred: { textAlign: 'center' },
});
