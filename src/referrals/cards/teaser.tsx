import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { bekleyenOdul, type SonTeslim } from '@/core/invites/prize';
import { type DavetDurumu, davetKapaliMi } from '@/core/invites/state';
import { tied } from '@/core/text/tied';
import { fixed } from '@/core/theme';
import { kampanyaKartiniKapat } from '@/shell/invites/store';
import { Close } from '@/ui/controls/close';
import { Press } from '@/ui/controls/press';
import type { IconName } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { useDrawingMoment } from '../use-drawing-moment';
import { GoldDisc, openReferrals } from './card-parts';
import { OdulRozeti } from './prize-badge';
import { type CardTexts, campaignCardTexts, prizeCardTexts } from './texts';

export function Teaser({ durum }: { durum: DavetDurumu }) {
  const now = useDrawingMoment();
  const bekleyen = bekleyenOdul(durum, now);
  if (bekleyen) return <OdulBekliyorKarti odul={bekleyen.odul.odul} sonTeslim={bekleyen.sonTeslim} />;
  const texts = davetKapaliMi(durum) ? null : campaignCardTexts(durum.kampanya, now);
  return texts && <Frame icon="gift" texts={texts} closeLabel="Kampanya kartını kapat" />;
}

function OdulBekliyorKarti({ odul, sonTeslim }: { odul: string; sonTeslim: SonTeslim | null }) {
  return (
    <Frame
      icon="trophy"
      texts={prizeCardTexts(odul, sonTeslim)}
      badge={<OdulRozeti />}
      closeLabel="Ödül kartını kapat"
    />
  );
}

interface FrameProps {
  icon: IconName;
  texts: CardTexts;
  badge?: ReactNode;
  closeLabel: string;
}

function Frame({ icon, texts, badge, closeLabel }: FrameProps) {
  const { colors } = useTheme();
  return (
    <View style={[styles.card, { backgroundColor: colors.card }]}>
      <Press spoken={texts.spoken} onPress={openReferrals} style={styles.main}>
        <GoldDisc icon={icon} />
        <View style={styles.texts}>
          <View style={styles.heading}>
            <Text numberOfLines={2} style={[styles.title, { color: colors.ink }]}>
              {tied(texts.title)}
            </Text>
            {badge}
          </View>
          <Text numberOfLines={2} maxFontSizeMultiplier={1.2} style={[styles.line, { color: colors.accent }]}>
            {tied(texts.line)}
          </Text>
        </View>
      </Press>
      <Close spoken={closeLabel} hitSlop={12} onPress={kampanyaKartiniKapat} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 2,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: fixed.gold,
  },
  main: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, padding: 12 },
  texts: { flex: 1, gap: 2 },
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6, rowGap: 2 },
  title: { flexShrink: 1, fontSize: 14.5, fontWeight: '700' },
  line: { fontSize: 12.5, fontWeight: '600' },
});
