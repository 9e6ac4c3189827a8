import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { adminDavetGecersiz, adminDavetliler } from '@/core/api/invites';
import type { Kimlik } from '@/core/api/records';
import { sayi } from '@/core/invites/campaigns/display';
import type { Davetli } from '@/core/invites/campaigns/records';
import { fixed } from '@/core/theme';
import { Spinner } from '@/panel/kit/frame/page';
import { Box, Heading } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, TextLink } from '@/panel/kit/text';
import { Chip } from '@/ui/controls/chip';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';
import { RetryLine } from '../pieces';
import { ask, useWrites } from '../writes';
import { InviteeRow } from './row';
import { INVALIDATE, inviteesHeading, marksOf } from './texts';

const PAGE = 30;

interface Props {
  kod: string;
  kampanyaId: Kimlik;
  token: string;
  /** An invite has changed, or may have: so have the points. */
  degisti: () => unknown;
}

/** The phones on which a code was entered. */
export function DavetliListesi({ kod, kampanyaId, token, degisti }: Props) {
  const { value, error, reload } = useLoad(`${kod} ${kampanyaId} ${token}`, () =>
    adminDavetliler(token, kod, kampanyaId),
  );
  useInSight(reload, false);
  const [onlyMarked, setOnlyMarked] = useState(false);
  const [shown, setShown] = useState(PAGE);
  const { control, write } = useWrites();

  function flip({ cihazId, gecersiz }: Davetli) {
    const act = () =>
      write(cihazId, {
        send: () => adminDavetGecersiz(token, cihazId, !gecersiz),
        reload: () => {
          degisti();
          return reload();
        },
        holds: ({ davetliler }) =>
          davetliler.some((each) => each.cihazId === cihazId && each.gecersiz === !gecersiz),
      });
    if (gecersiz) act();
    else ask(INVALIDATE, act);
  }

  const passing = (value?.davetliler ?? []).filter((davetli) => !onlyMarked || marksOf(davetli).length > 0);
  return (
    <Box>
      <View style={[panelStyles.wrap, styles.head]}>
        <Heading>{inviteesHeading(value)}</Heading>
        <Chip
          role="switch"
          label="Yalnız şüpheli"
          tone={fixed.amber}
          selected={onlyMarked}
          onPress={() => setOnlyMarked(!onlyMarked)}
        />
      </View>
      {error && <RetryLine error={error} retry={reload} />}
      {!value && !error && <Spinner />}
      {value && passing.length === 0 && (
        <Muted>{onlyMarked ? 'Şüpheli davet yok.' : 'Bu kodla gelen davet yok.'}</Muted>
      )}
      {passing.slice(0, shown).map((davetli) => (
        <InviteeRow
          key={davetli.cihazId}
          davetli={davetli}
          {...control(davetli.cihazId)}
          onFlip={() => flip(davetli)}
        />
      ))}
      {passing.length > shown && (
        <TextLink
          label={`Daha fazla göster (${sayi(passing.length - shown)})`}
          onPress={() => setShown(shown + PAGE)}
          style={styles.more}
        />
      )}
    </Box>
  );
}

const styles = StyleSheet.create({
  head: { justifyContent: 'space-between' },
  more: { alignSelf: 'center' },
});
