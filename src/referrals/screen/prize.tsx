import { StyleSheet, Text, View } from 'react-native';
import type { SonTeslim } from '@/core/invites/prize';
import type { KampanyaSponsoru, KazanilanOdul } from '@/core/invites/state';
import { tied } from '@/core/text/tied';
import { fixed, type Palette, palette, serif } from '@/core/theme';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Icon } from '@/ui/icon';
import { Caption } from '@/ui/text/caption';
import { paint, Theme } from '@/ui/theme';
import { sonTeslimYaz } from '../cards/texts';
import { BigCode, shared } from './kit';
import { expiredText, pinInstruction, pinWarning, prizeForm } from './texts';

const HEADINGS = {
  waiting: { icon: 'trophy', text: 'TEBRİKLER, KAZANDIN' },
  delivered: { icon: 'checkmark-circle', text: 'ÖDÜLÜN TESLİM EDİLDİ' },
  expired: { icon: 'time-outline', text: 'TESLİM SÜRESİ DOLDU' },
} as const;

/** A prize that waits lies on gold. */
const ON_GOLD: Palette = {
  ...palette.light,
  card: fixed.goldBright,
  hair: fixed.bordo,
  accent: fixed.bordo,
};

/** A longer text is set smaller, so that the code stays in sight. */
const LONG_PRIZE = 48;

interface Props {
  kazandi: KazanilanOdul;
  magazaAc: (sponsor: KampanyaSponsoru) => void;
  now: number;
  colors: Palette;
}

/** A prize that this phone has won: its delivery code while it waits, and afterwards what became of it. */
export function OdulKarti({ kazandi, magazaAc, now, colors }: Props) {
  const { form, deadline } = prizeForm(kazandi, now);
  const waiting = form === 'waiting';
  const tone = ({ waiting: fixed.bordo, delivered: 'up', expired: 'down' } as const)[form];
  const strong = waiting ? fixed.bordo : colors.accent;
  return (
    <Card style={waiting && styles.waiting}>
      <View style={[shared.row, styles.close]}>
        <Icon name={HEADINGS[form].icon} size={20} color={paint(colors, tone)} />
        <Caption role="heading" tone={tone}>
          {HEADINGS[form].text}
        </Caption>
      </View>
      <View style={styles.names}>
        <Text style={[styles.prize, kazandi.odul.length > LONG_PRIZE && styles.longPrize, { color: strong }]}>
          {tied(kazandi.odul)}
        </Text>
        <Text style={[shared.note, { color: waiting ? fixed.bordo : colors.inkDim }]}>{kazandi.baslik}</Text>
      </View>
      {waiting && <HowToFetch kazandi={kazandi} deadline={deadline} />}
      {form === 'expired' && (
        <Text style={[shared.body, { color: colors.inkDim }]}>{tied(expiredText(deadline))}</Text>
      )}
      {kazandi.sponsor.id > 0 && (
        <Theme colors={waiting ? ON_GOLD : colors}>
          <Button
            look="outlined"
            icon="storefront-outline"
            label="Mağazaya git"
            onPress={() => magazaAc(kazandi.sponsor)}
          />
        </Theme>
      )}
    </Card>
  );
}

function HowToFetch({ kazandi, deadline }: { kazandi: KazanilanOdul; deadline: SonTeslim | null }) {
  return (
    <>
      {kazandi.pin !== '' && (
        <View style={styles.pin}>
          <Caption role="heading" tone={fixed.goldBright}>
            TESLİM KODU
          </Caption>
          <BigCode name="Teslim kodu" code={kazandi.pin} />
        </View>
      )}
      {deadline && (
        <View style={[shared.row, styles.close]}>
          <Icon name="calendar-outline" size={17} color={fixed.bordo} />
          <Text style={[shared.fill, shared.body, shared.bold, shared.figures, styles.ink]}>
            {tied(sonTeslimYaz(deadline, 'Son teslim:') ?? '')}
          </Text>
        </View>
      )}
      <Text style={[shared.body, styles.ink]}>{pinInstruction(kazandi.sponsor.name)}</Text>
      <Text style={[shared.note, styles.ink]}>{pinWarning(deadline)}</Text>
    </>
  );
}

const styles = StyleSheet.create({
  waiting: { backgroundColor: fixed.goldBright, borderColor: fixed.gold },
  close: { gap: 7 },
  names: { gap: 2 },
  prize: { fontFamily: serif, fontSize: 25, fontWeight: '700' },
  longPrize: { fontSize: 19 },
  pin: { alignItems: 'center', gap: 2, paddingVertical: 14, borderRadius: 14, backgroundColor: fixed.bordo },
  ink: { color: fixed.bordo },
});
