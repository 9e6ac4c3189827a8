import { StyleSheet, Text, View } from 'react-native';
import { bekleyenOdul } from '@/core/invites/prize';
import { davetKapaliMi } from '@/core/invites/state';
import { tied } from '@/core/text/tied';
import { fixed } from '@/core/theme';
import { useDavet } from '@/shell/invites/invites';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { useDrawingMoment } from '../use-drawing-moment';
import { GoldDisc, openReferrals } from './card-parts';
import { OdulRozeti } from './prize-badge';
import { davetSatiri } from './texts';

/** The settings tab's way to the referral screen. */
export function DavetGirisKarti() {
  const { colors } = useTheme();
  const { durum, erisim } = useDavet();
  const now = useDrawingMoment();
  const bekleyen = bekleyenOdul(durum, now);
  const kapali = davetKapaliMi(durum);
  if (!durum || erisim === 'yok' || (kapali && !bekleyen)) return null;
  return (
    <Press
      dim={{ pressed: 0.75 }}
      onPress={openReferrals}
      style={[
        styles.card,
        { backgroundColor: colors.card, borderColor: bekleyen ? fixed.gold : colors.hair },
      ]}
    >
      <GoldDisc icon={bekleyen ? 'trophy' : 'people'} />
      <View style={styles.texts}>
        <View style={styles.heading}>
          <Text style={[styles.title, { color: colors.ink }]}>Arkadaşını davet et</Text>
          {bekleyen && <OdulRozeti />}
        </View>
        <Text
          // A waiting prize ends with its last day, after a name that may be long.
          numberOfLines={bekleyen ? 4 : 2}
          style={[
            styles.line,
            bekleyen ? { color: colors.ink, fontWeight: '700' } : { color: colors.inkDim },
          ]}
        >
          {tied(davetSatiri(bekleyen, durum.kampanya, now))}
        </Text>
      </View>
      {!kapali && (
        <View style={styles.own}>
          <Text maxFontSizeMultiplier={1.2} style={[styles.code, { color: colors.accent }]}>
            {durum.kod}
          </Text>
          <Text maxFontSizeMultiplier={1.2} style={[styles.codeLabel, { color: colors.inkFaint }]}>
            KODUN
          </Text>
        </View>
      )}
      <Icon name="chevron-forward" size={17} color={colors.inkFaint} />
    </Press>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 9, padding: 12, borderRadius: 16, borderWidth: 1 },
  texts: { flex: 1, gap: 2 },
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6, rowGap: 2 },
  title: { flexShrink: 1, fontSize: 15, fontWeight: '700' },
  line: { fontSize: 12 },
  own: { alignItems: 'center' },
  code: { fontSize: 13, fontWeight: '800', letterSpacing: 1, fontVariant: ['tabular-nums'] },
  codeLabel: { fontSize: 9, fontWeight: '600', letterSpacing: 1 },
});
