import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { DavetDurumu, KampanyaOzeti, KampanyaSponsoru } from '@/core/invites/state';
import { VARSAYILAN_DUZENLEYEN } from '@/core/settings';
import { fixed, type Palette, serif } from '@/core/theme';
import { Icon } from '@/ui/icon';
import { SponsorLogo } from '../cards/sponsor-logo';
import { Label, Section, shared } from './kit';
import { Leaderboard } from './leaderboard';
import { campaignPhase, winnersLine } from './texts';

interface Props {
  k: KampanyaOzeti;
  ben: DavetDurumu['ben'];
  magazaAc: (sponsor: KampanyaSponsoru) => void;
  now: number;
  colors: Palette;
}

export function KampanyaBolumu({ k, ben, magazaAc, now, colors }: Props) {
  const { chip, timeLine } = campaignPhase(k, now);
  const finished = chip === 'BİTTİ';
  return (
    <Section colors={colors} style={styles.card}>
      <View style={[shared.row, styles.heading]}>
        <Label text="KAMPANYA" color={colors.inkDim} />
        <View style={[styles.chip, { backgroundColor: finished ? colors.appBg2 : fixed.bordo }]}>
          <Text style={[styles.chipText, { color: finished ? colors.inkDim : fixed.cream }]}>{chip}</Text>
        </View>
      </View>
      <View style={styles.about}>
        <Text style={[styles.title, { color: colors.accent }]}>{k.baslik}</Text>
        <View style={[shared.row, styles.close]}>
          <Icon name="gift" size={18} color={colors.goldDim} />
          <Text style={[shared.fill, styles.prize, { color: colors.ink }]}>{k.odul}</Text>
        </View>
        <Text style={[shared.note, { color: colors.inkDim }]}>{winnersLine(k.kazananSayisi)}</Text>
      </View>
      <Pressable
        role="button"
        aria-label={`Ödül katkısı ${k.sponsor.name}, mağazayı aç`}
        onPress={() => magazaAc(k.sponsor)}
        style={({ pressed }) => [
          shared.row,
          styles.sponsor,
          { borderColor: colors.hair },
          pressed && shared.pressed,
        ]}
      >
        <SponsorLogo sponsor={k.sponsor} boy={38} />
        <View style={shared.fill}>
          <Text style={[styles.chipText, { color: colors.inkDim }]}>ÖDÜL KATKISI</Text>
          <Text numberOfLines={1} style={[shared.name, { color: colors.ink }]}>
            {k.sponsor.name}
          </Text>
        </View>
        <Icon name="chevron-forward" size={17} color={colors.inkFaint} />
      </Pressable>
      {timeLine && (
        <View style={[shared.row, styles.close]}>
          <Icon name="time-outline" size={18} color={colors.inkDim} />
          <Text style={[shared.fill, shared.body, shared.figures, { color: colors.ink }]}>{timeLine}</Text>
        </View>
      )}
      <Leaderboard k={k} ben={ben} colors={colors} />
      <View style={[shared.box, { backgroundColor: colors.appBg2 }]}>
        <Text style={[styles.legal, { color: colors.inkDim }]}>
          {`Düzenleyen ve sponsor: uygulamanın geliştiricisi ${k.duzenleyen || VARSAYILAN_DUZENLEYEN}. Apple ve Google bu kampanyanın sponsoru değildir ve hiçbir şekilde ilgili değildir. Ayrıntılar aşağıdaki kampanya kurallarında.`}
        </Text>
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  card: { borderColor: fixed.gold },
  heading: { justifyContent: 'space-between' },
  chip: { paddingHorizontal: 10, paddingVertical: 4, borderRadius: 999 },
  chipText: { fontSize: 10.5, fontWeight: '800', letterSpacing: 0.8 },
  about: { gap: 6 },
  close: { gap: 7 },
  title: { fontFamily: serif, fontSize: 22, fontWeight: '700' },
  prize: { fontSize: 16, fontWeight: '700' },
  sponsor: { padding: 10, borderRadius: 14, borderWidth: 1 },
  legal: { fontSize: 11.5, lineHeight: 17 },
});
