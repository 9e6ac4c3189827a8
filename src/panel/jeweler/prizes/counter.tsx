import { ActivityIndicator, Pressable, StyleSheet, TextInput, View } from 'react-native';
import type { SponsorKampanyasi } from '@/core/invites/campaigns/records';
import { fixed } from '@/core/theme';
import { MAX_FONT_SCALE, panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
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
  const { colors } = useApp();
  const { code, outcome, busy, edit, check, askToHandOver } = useCounter(token, reload);
  const disabled = busy || code.length !== PIN_LENGTH;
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
        <TextInput
          aria-label="Teslim kodu"
          value={code}
          onChangeText={edit}
          onSubmitEditing={check}
          editable={!busy}
          placeholder="••••••"
          placeholderTextColor={colors.inkFaint}
          keyboardType="number-pad"
          returnKeyType="done"
          autoComplete="off"
          maxFontSizeMultiplier={MAX_FONT_SCALE}
          style={[
            styles.field,
            {
              backgroundColor: colors.appBg,
              borderColor: outcome?.kind === 'error' ? colors.down : fixed.gold,
              color: colors.num,
            },
          ]}
        />
        <Pressable
          role="button"
          aria-label="Doğrula"
          aria-busy={busy}
          disabled={disabled}
          onPress={check}
          style={({ pressed }) => [styles.button, pressed && styles.pressed, disabled && panelStyles.dimmed]}
        >
          <PanelText style={[styles.label, busy && styles.hidden]}>Doğrula</PanelText>
          {busy && <ActivityIndicator color={fixed.cream} style={StyleSheet.absoluteFill} />}
        </Pressable>
      </View>
      {outcome && <Result outcome={outcome} now={now} busy={busy} onHandOver={askToHandOver} />}
    </GiftCard>
  );
}

const styles = StyleSheet.create({
  campaigns: { gap: 6 },
  entry: { flexDirection: 'row', gap: 8 },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: 54,
    borderWidth: 1.5,
    borderRadius: 14,
    paddingHorizontal: 4,
    fontSize: 22,
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    letterSpacing: 4,
    textAlign: 'center',
  },
  button: { borderRadius: 14, paddingHorizontal: 14, justifyContent: 'center', backgroundColor: fixed.bordo },
  pressed: { backgroundColor: fixed.bordo2 },
  label: { fontSize: 15, fontWeight: '600', color: fixed.cream },
  /** Keeps its room, so that the field doesn't jump. */
  hidden: { opacity: 0 },
});
