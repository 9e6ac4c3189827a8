import { StyleSheet, Text, View } from 'react-native';
import type { DavetDurumu, KampanyaOzeti, KampanyaSponsoru } from '@/core/invites/state';
import { VARSAYILAN_DUZENLEYEN } from '@/core/settings';
import { tied } from '@/core/text/tied';
import { fixed, type Palette, serif } from '@/core/theme';
import { Badge } from '@/ui/badge';
import { Card } from '@/ui/card';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { Caption } from '@/ui/text/caption';
import { SponsorLogo } from '../cards/sponsor-logo';
import { shared } from './kit';
import { Leaderboard } from './leaderboard';
import { campaignPhase, winnersLine } from './texts';

interface Props {
  k: KampanyaOzeti;
  durum: DavetDurumu;
  magazaAc: (sponsor: KampanyaSponsoru) => void;
  now: number;
  colors: Palette;
}

export function KampanyaBolumu({ k, durum, magazaAc, now, colors }: Props) {
  const { chip, timeLine } = campaignPhase(k, now);
  const finished = chip === 'BİTTİ';
  return (
    <Card look="gold">
      <View style={[shared.row, styles.heading]}>
        <Caption role="heading">KAMPANYA</Caption>
        <Badge
          label={chip}
          tone={finished ? 'inkDim' : fixed.cream}
          ground={finished ? 'appBg2' : fixed.bordo}
        />
      </View>
      <View style={styles.about}>
        <Text style={[styles.title, { color: colors.accent }]}>{k.baslik}</Text>
        <View style={[shared.row, styles.close]}>
          <Icon name="gift" size={18} color={colors.goldDim} />
          <Text style={[shared.fill, styles.prize, { color: colors.ink }]}>{tied(k.odul)}</Text>
        </View>
        <Text style={[shared.note, { color: colors.inkDim }]}>{winnersLine(k.kazananSayisi)}</Text>
      </View>
      <Press
        spoken={`Ödül katkısı ${k.sponsor.name}, mağazayı aç`}
        onPress={() => magazaAc(k.sponsor)}
        style={[shared.row, styles.sponsor, { borderColor: colors.hair }]}
      >
        <SponsorLogo sponsor={k.sponsor} boy={38} />
        <View style={shared.fill}>
          <Caption>ÖDÜL KATKISI</Caption>
          <Text numberOfLines={1} style={[shared.name, { color: colors.ink }]}>
            {k.sponsor.name}
          </Text>
        </View>
        <Icon name="chevron-forward" size={17} color={colors.inkFaint} />
      </Press>
      {timeLine && (
        <View style={[shared.row, styles.close]}>
          <Icon name="time-outline" size={18} color={colors.inkDim} />
          <Text style={[shared.fill, shared.body, shared.figures, { color: colors.ink }]}>
            {tied(timeLine)}
          </Text>
        </View>
      )}
      <Leaderboard k={k} durum={durum} colors={colors} />
      <View style={[shared.box, { backgroundColor: colors.appBg2 }]}>
        <Text style={[styles.legal, { color: colors.inkDim }]}>
          {`Düzenleyen ve sponsor: uygulamanın geliştiricisi ${k.duzenleyen || VARSAYILAN_DUZENLEYEN}. Apple ve Google bu kampanyanın sponsoru değildir ve hiçbir şekilde ilgili değildir. Ayrıntılar aşağıdaki kampanya kurallarında.`}
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  heading: { justifyContent: 'space-between' },
  about: { gap: 6 },
  close: { gap: 7 },
  title: { fontFamily: serif, fontSize: 22, fontWeight: '700' },
  prize: { fontSize: 16, fontWeight: '700' },
  sponsor: { padding: 10, borderRadius: 14, borderWidth: 1 },
  legal: { fontSize: 11.5, lineHeight: 17 },
});
