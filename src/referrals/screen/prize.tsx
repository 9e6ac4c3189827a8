import { StyleSheet, Text, View } from 'react-native';
import type { SonTeslim } from '@/core/invites/prize';
import type { KampanyaSponsoru, KazanilanOdul } from '@/core/invites/state';
import { fixed, type Palette, serif } from '@/core/theme';
import { Icon } from '@/ui/icon';
import { sonTeslimYaz } from '../cards/texts';
import { BigCode, Button, Label, Section, shared } from './kit';
import { expiredText, pinInstruction, pinWarning, prizeForm } from './texts';

const HEADINGS = {
  waiting: { icon: 'trophy', text: 'TEBRİKLER, KAZANDIN' },
  delivered: { icon: 'checkmark-circle', text: 'ÖDÜLÜN TESLİM EDİLDİ' },
  expired: { icon: 'time-outline', text: 'TESLİM SÜRESİ DOLDU' },
} as const;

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
  const tone = { waiting: fixed.bordo, delivered: colors.up, expired: colors.down }[form];
  const strong = waiting ? fixed.bordo : colors.accent;
  return (
    <Section colors={colors} style={waiting && styles.waiting}>
      <View style={[shared.row, styles.close]}>
        <Icon name={HEADINGS[form].icon} size={20} color={tone} />
        <Label text={HEADINGS[form].text} color={tone} />
      </View>
      <View style={styles.names}>
        <Text style={[styles.prize, kazandi.odul.length > LONG_PRIZE && styles.longPrize, { color: strong }]}>
          {kazandi.odul}
        </Text>
        <Text style={[shared.note, { color: waiting ? fixed.bordo : colors.inkDim }]}>{kazandi.baslik}</Text>
      </View>
      {waiting && <HowToFetch kazandi={kazandi} deadline={deadline} />}
      {form === 'expired' && (
        <Text style={[shared.body, { color: colors.inkDim }]}>{expiredText(deadline)}</Text>
      )}
      {kazandi.sponsor.id > 0 && (
        <Button
          text="Mağazaya git"
          icon="storefront-outline"
          color={strong}
          outline={waiting ? fixed.bordo : colors.hair}
          onPress={() => magazaAc(kazandi.sponsor)}
        />
      )}
    </Section>
  );
}

function HowToFetch({ kazandi, deadline }: { kazandi: KazanilanOdul; deadline: SonTeslim | null }) {
  return (
    <>
      {kazandi.pin !== '' && (
        <View style={styles.pin}>
          <Label text="TESLİM KODU" color={fixed.goldBright} />
          <BigCode name="Teslim kodu" code={kazandi.pin} />
        </View>
      )}
      {deadline && (
        <View style={[shared.row, styles.close]}>
          <Icon name="calendar-outline" size={17} color={fixed.bordo} />
          <Text style={[shared.fill, shared.body, shared.bold, shared.figures, styles.ink]}>
            {sonTeslimYaz(deadline, 'Son teslim:')}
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
