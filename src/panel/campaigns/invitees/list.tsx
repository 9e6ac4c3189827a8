import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { adminDavetGecersiz, adminDavetliler } from '@/core/api/invites';
import type { Kimlik } from '@/core/api/records';
import { sayi } from '@/core/invites/campaigns/display';
import type { Davetli } from '@/core/invites/campaigns/records';
import { fixed } from '@/core/theme';
import { Spinner } from '@/panel/kit/frame/page';
import { Box, Heading, Note } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, TextLink } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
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
  degisti: () => void;
}

/** The phones on which a code was entered. */
export function DavetliListesi({ kod, kampanyaId, token, degisti }: Props) {
  const { colors } = useApp();
  const { value, error, reload } = useLoad(`${kod} ${kampanyaId} ${token}`, () =>
    adminDavetliler(token, kod, kampanyaId),
  );
  const [onlyMarked, setOnlyMarked] = useState(false);
  const [shown, setShown] = useState(PAGE);
  const [changingId, setChangingId] = useState<string | null>(null);
  const { busy, write } = useWrites();

  function flip({ cihazId, gecersiz }: Davetli) {
    const send = () => {
      setChangingId(cihazId);
      return adminDavetGecersiz(token, cihazId, !gecersiz);
    };
    const act = () =>
      write(send, () => {
        reload();
        degisti();
      });
    if (gecersiz) act();
    else ask(INVALIDATE, act);
  }

  const passing = (value?.davetliler ?? []).filter((davetli) => !onlyMarked || marksOf(davetli).length > 0);
  return (
    <Box>
      <View style={[panelStyles.wrap, styles.head]}>
        <Heading>{inviteesHeading(value)}</Heading>
        <Pressable
          role="switch"
          aria-checked={onlyMarked}
          hitSlop={8}
          onPress={() => setOnlyMarked(!onlyMarked)}
          style={[styles.filter, onlyMarked ? styles.on : { borderColor: colors.hair }]}
        >
          <Note bold amber={onlyMarked}>
            Yalnız şüpheli
          </Note>
        </Pressable>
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
          changing={busy && davetli.cihazId === changingId}
          disabled={busy}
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
  filter: {
    minHeight: 30,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 15,
    paddingHorizontal: 10,
  },
  on: { borderColor: fixed.amber, backgroundColor: `${fixed.amber}22` },
  more: { alignSelf: 'center' },
});
