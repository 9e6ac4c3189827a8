import { StyleSheet, View } from 'react-native';
import type { SponsorKampanyasi } from '@/core/invites/campaigns/records';
import { Muted } from '@/panel/kit/text';
import { Button } from '@/ui/controls/button';
import { Field } from '@/ui/controls/field';
import { GiftCard } from './gift-card';
import { Result } from './result';
import { PIN_LENGTH } from './texts';
import { useCounter } from './use-counter';

interface Props {
  token: string;
  /** Those with winners. */
  campaigns: SponsorKampanyasi[];
  now: number;
  reload: () => void;
}

/** Where a winner's code is checked and the handover recorded. */
export function Counter({ token, campaigns, now, reload }: Props) {
  const { code, outcome, busy, edit, check, askToHandOver } = useCounter(token, reload);
  return (
    <GiftCard title="Kampanya ödül teslimi">
      <View style={styles.campaigns}>
        {campaigns.map(({ id, baslik, odul, teslimEdilen, kazanan, suresiDolan }) => (
          <View key={String(id)}>
            {/* Never cut: the count stands at the end, behind up to 180 letters. */}
            <Muted tone="ink">{`${baslik} · ${odul} · ${teslimEdilen}/${kazanan} teslim edildi`}</Muted>
            {suresiDolan !== 0 && <Muted tone="down">{`${suresiDolan} kişinin teslim süresi doldu`}</Muted>}
          </View>
        ))}
      </View>
      <Muted>
        Kazanan, uygulamasındaki 6 haneli teslim kodunu söyler. Ödülü vermeden önce kodu buradan doğrula —
        ekran görüntüsü geçerli değildir.
      </Muted>
      <View style={styles.entry}>
        {/* No `maxLength`: it would cut a pasted "123-456" before its digits are picked out. */}
        <Field
          figures
          large
          spaced
          wrong={outcome?.kind === 'error'}
          aria-label="Teslim kodu"
          value={code}
          onChangeText={edit}
          onSubmitEditing={check}
          editable={!busy}
          placeholder="••••••"
          keyboardType="number-pad"
          returnKeyType="done"
          autoComplete="off"
          style={styles.field}
        />
        <Button
          label="Doğrula"
          busy={busy && !outcome}
          disabled={busy || code.length !== PIN_LENGTH}
          onPress={check}
        />
      </View>
      {outcome && <Result outcome={outcome} now={now} busy={busy} onHandOver={askToHandOver} />}
    </GiftCard>
  );
}

const styles = StyleSheet.create({
  campaigns: { gap: 6 },
  entry: { flexDirection: 'row', gap: 8 },
  field: { flex: 1 },
});
