import { StyleSheet, View } from 'react-native';
import type { KampanyaKazanani } from '@/core/invites/campaigns/records';
import { type SonTeslim, sonTeslimDurumu } from '@/core/invites/prize';
import { fixed } from '@/core/theme';
import { Bold, Box, Note } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { sonTeslimYaz } from '@/referrals/cards/texts';
import { Badge } from '@/ui/badge';
import { Chip } from '@/ui/controls/chip';
import { useTheme } from '@/ui/theme';
import { Disc, Flow, KucukDugme } from '../pieces';
import type { ControlState } from '../writes';
import { winnerLine } from './rules';

interface PeriodProps {
  teslimGun: number;
  choices: number[];
  open: boolean;
  control: (name: string) => ControlState;
  onOpen: (open: boolean) => void;
  onExtend: (teslimGun: number) => void;
}

export function PeriodBox({ teslimGun, choices, open, control, onOpen, onExtend }: PeriodProps) {
  const { colors } = useTheme();
  const canExtend = choices.length > 0;
  return (
    <Box>
      <View style={panelStyles.wrap}>
        <Note style={styles.period}>
          Teslim süresi: seçimden itibaren <Bold color={colors.ink}>{`${teslimGun} gün`}</Bold> (son gün
          23:59). Süresi dolan kodu kuyumcu doğrulayamaz.
        </Note>
        {canExtend && (
          <KucukDugme
            ad={open ? 'Kapat' : 'Uzat'}
            ikon={open ? 'close' : 'add'}
            renk="accent"
            onPress={() => onOpen(!open)}
          />
        )}
      </View>
      {canExtend && open && (
        <Flow>
          {choices.map((gun) => (
            <Chip
              key={gun}
              label={`${gun} gün`}
              spoken={`Teslim süresini ${gun} güne uzat`}
              tone="accent"
              {...control(`extend ${gun}`)}
              onPress={() => onExtend(gun)}
            />
          ))}
        </Flow>
      )}
    </Box>
  );
}

interface WinnerProps {
  kazanan: KampanyaKazanani;
  place: number;
  now: number;
  disqualified: boolean;
  control: ControlState;
  onFlip: () => void;
}

export function WinnerRow({ kazanan, place, now, disqualified, control, onFlip }: WinnerProps) {
  const { kod, pin, teslimEdildi } = kazanan;
  const deadline = teslimEdildi ? null : sonTeslimDurumu(kazanan.sonTeslim, kazanan.suresiDoldu, now);
  const waiting = !teslimEdildi && !deadline?.doldu && !disqualified;
  return (
    <Box border={waiting && fixed.gold}>
      <View style={styles.top}>
        <Disc gold place={place} />
        <View style={panelStyles.grow}>
          <PanelText style={styles.code}>{kod}</PanelText>
          <Note>{winnerLine(kazanan)}</Note>
          {disqualified ? (
            <Flow>
              <Badge label="DİSKALİFİYE" tone="down" />
            </Flow>
          ) : (
            deadline && <Deadline deadline={deadline} />
          )}
        </View>
      </View>
      <View style={[panelStyles.wrap, styles.bottom]}>
        <View style={styles.pinLine}>
          <Note bold>PIN</Note>
          <PanelText selectable tone={waiting ? 'num' : 'inkFaint'} style={styles.pin}>
            {pin}
          </PanelText>
        </View>
        <KucukDugme
          ad={teslimEdildi ? 'Teslim edildi' : 'Teslim et'}
          ikon={teslimEdildi ? 'checkmark-circle' : 'ellipse-outline'}
          renk={teslimEdildi ? 'up' : 'accent'}
          {...control}
          onPress={onFlip}
        />
      </View>
    </Box>
  );
}

function Deadline({ deadline }: { deadline: SonTeslim }) {
  if (!deadline.doldu)
    return (
      <Note tone="inkFaint" amber={deadline.kalan <= 3}>
        {sonTeslimYaz(deadline)}
      </Note>
    );
  return (
    <Flow gap={6}>
      <Badge label="SÜRESİ DOLDU" tone="down" />
      <Note tone="down">{`Son teslim ${deadline.tarih}`}</Note>
    </Flow>
  );
}

const styles = StyleSheet.create({
  // On a narrow phone the button goes under it.
  period: { flexGrow: 1, flexBasis: 200 },
  top: { flexDirection: 'row', gap: 10 },
  code: { fontSize: 15, fontWeight: '800', letterSpacing: 1 },
  bottom: { justifyContent: 'space-between' },
  pinLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  pin: { fontSize: 22, fontWeight: '800', letterSpacing: 2, fontVariant: ['tabular-nums'] },
});
