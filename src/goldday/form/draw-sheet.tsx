import { useEffect, useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { phoneClock } from '@/core/base/clock';
import { tarihMetni, turTarihi } from '@/core/goldday/dates';
import type { AltinGunuUyesi } from '@/core/goldday/group';
import type { Siklik } from '@/core/goldday/shared-copy';
import { gunAy } from '@/core/text/days';
import { trBuyuk } from '@/core/text/turkish';
import { fixed, onBordo } from '@/core/theme';
import { Metin, Note, shared } from '@/goldday/text';
import { NATIVE_DRIVER } from '@/platform/screen/native-driver';
import { Announced } from '@/ui/accessibility/announced';
import { Button } from '@/ui/controls/button';
import { useWindowInsets } from '@/ui/screen/use-window-insets';
import { Window } from '@/ui/sheet/window';
import { Theme } from '@/ui/theme';
import { TouchRest } from '@/ui/touch-rest';

const REVEAL_MS = 450;
const SWING_MS = 300;

interface Props {
  /** The members as drawn. Each new list is revealed from the top. */
  sonuc: AltinGunuUyesi[] | null;
  zaman: Date;
  baslangic: string;
  siklik: Siklik;
  vazgec: () => void;
  onayla: () => void;
}

/** How many names show, and the die's angle. The ceremony is the point of it: it also runs where motion is reduced. */
function useReveal(sonuc: AltinGunuUyesi[] | null) {
  const [progress, setProgress] = useState({ of: sonuc, count: 0 });
  const [swing] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!sonuc) return;
    let count = 0;
    const timer = setInterval(() => {
      count += 1;
      setProgress({ of: sonuc, count });
      if (count >= sonuc.length) clearInterval(timer);
    }, REVEAL_MS);
    const to = (toValue: number) =>
      Animated.timing(swing, { toValue, duration: SWING_MS, useNativeDriver: NATIVE_DRIVER });
    const rocking = Animated.loop(Animated.sequence([to(1), to(0)]), {
      iterations: Math.max(1, sonuc.length),
    });
    rocking.start();
    return () => {
      clearInterval(timer);
      rocking.stop();
    };
  }, [sonuc, swing]);
  const rotate = swing.interpolate({ inputRange: [0, 1], outputRange: ['-12deg', '12deg'] });
  return { count: progress.of === sonuc ? progress.count : 0, rotate };
}

export function KuraSonucu({ sonuc, zaman, baslangic, siklik, vazgec, onayla }: Props) {
  const insets = useWindowInsets();
  const { count, rotate } = useReveal(sonuc);
  if (!sonuc) return null;
  const done = count >= sonuc.length;
  const heading = done ? 'Kura çekildi' : 'Kura çekiliyor…';
  const moment = phoneClock(zaman);
  const die = (
    <Metin aria-hidden size={48} center allowFontScaling={false}>
      🎲
    </Metin>
  );
  return (
    <Theme colors={onBordo}>
      <Window open onClose={vazgec}>
        <ScrollView
          style={styles.window}
          contentContainerStyle={[
            styles.page,
            { paddingTop: insets.top + 28, paddingBottom: insets.bottom + 28 },
          ]}
        >
          <View style={styles.head}>
            {done ? die : <Animated.View style={{ transform: [{ rotate }] }}>{die}</Animated.View>}
            <Announced text={heading}>
              <Metin role="heading" title size={26} center>
                {heading}
              </Metin>
            </Announced>
            <Metin size={12} bold tone="accent" center style={styles.moment}>
              {trBuyuk(`${gunAy(moment)} ${moment.yil}`)} · {moment.saat}
            </Metin>
          </View>

          {sonuc.map(({ id, ad, ben }, no) => (
            <View key={id} style={[shared.row, styles.row, no >= count && styles.waiting]}>
              <View style={styles.badge}>
                <Metin size={14} bold allowFontScaling={false} style={styles.no}>
                  {no + 1}
                </Metin>
              </View>
              <View style={shared.fill}>
                <Metin size={17} bold>
                  {no >= count ? '• • •' : ben ? `${ad}  (sen)` : ad}
                </Metin>
                <Note>{tarihMetni(turTarihi({ baslangic, siklik }, no), true)}</Note>
              </View>
            </View>
          ))}

          {done && (
            <TouchRest atFirst since={sonuc.length} style={styles.end}>
              <Note center>Onaylayınca sıra kilitlenir. Kura tarihi ve saati grupta görünür.</Note>
              <Button look="gold" label="✓ Onayla ve günü kur" onPress={onayla} />
              <Button look="outlined" label="Vazgeç · kişilere dön" onPress={vazgec} />
            </TouchRest>
          )}
        </ScrollView>
      </Window>
    </Theme>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: fixed.bordo2 },
  page: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingHorizontal: 20, gap: 8 },
  head: { alignItems: 'center', gap: 4, marginBottom: 14 },
  moment: { letterSpacing: 1.2 },
  row: {
    backgroundColor: fixed.bordo,
    borderRadius: 16,
    paddingHorizontal: 14,
    paddingVertical: 10,
    gap: 14,
  },
  waiting: { opacity: 0.35 },
  badge: {
    width: 34,
    height: 34,
    borderRadius: 17,
    backgroundColor: fixed.goldBright,
    alignItems: 'center',
    justifyContent: 'center',
  },
  no: { color: fixed.bordo2 },
  end: { gap: 10, marginTop: 12 },
});
