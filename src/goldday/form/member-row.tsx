import { Pressable, StyleSheet, View } from 'react-native';
import type { AltinGunuUyesi } from '@/core/goldday/group';
import { UYE_ADI_SINIRI } from '@/core/goldday/shared-copy';
import { fixed } from '@/core/theme';
import { Badge, Field, Metin, Note, shared } from '@/goldday/kit';
import { useApp } from '@/shell/state/use-app';
import { Icon } from '@/ui/icon';
import { type SectionProps, yerDegistir } from './draft';

interface Props {
  uye: AltinGunuUyesi;
  /** From 0. */
  place: number;
  last: boolean;
  numbered: boolean;
  movable: boolean;
  change: SectionProps['change'];
}

export function MemberRow({ uye, place, last, numbered, movable, change }: Props) {
  const { colors } = useApp();
  const name = uye.ad.trim() ? uye.ad : 'Kişi';
  const edit = (apply: (uyeler: AltinGunuUyesi[]) => AltinGunuUyesi[]) =>
    change(({ uyeler }) => ({ uyeler: apply(uyeler) }));
  const rename = (text: string) =>
    edit((all) =>
      all.map((each) => (each.id === uye.id ? { ...each, ad: text.slice(0, UYE_ADI_SINIRI) } : each)),
    );
  const move = (step: number) => edit((all) => yerDegistir(all, uye.id, step));
  const remove = () => edit((all) => all.filter(({ id }) => id !== uye.id));
  return (
    <View style={[styles.row, place > 0 && { borderTopWidth: 1, borderTopColor: colors.hair }]}>
      <View style={styles.signs}>
        {numbered && (
          <Note bold maxFontSizeMultiplier={1.15} style={styles.place}>
            {place + 1}
          </Note>
        )}
        {Boolean(uye.tel) && <Icon name="call-outline" size={15} color={colors.goldDim} />}
        {uye.ben && <Badge text="SEN" ground={fixed.goldBright} color={fixed.bordo2} />}
      </View>
      <Field
        aria-label={`${place + 1}. kişinin adı`}
        value={uye.ad}
        onChangeText={rename}
        maxFontSizeMultiplier={1.1}
        style={styles.name}
      />
      {movable && (
        <>
          <Sign
            sign="↑"
            label={`${name} sırasını yukarı al`}
            disabled={place === 0}
            onPress={() => move(-1)}
          />
          <Sign sign="↓" label={`${name} sırasını aşağı al`} disabled={last} onPress={() => move(1)} />
        </>
      )}
      <Sign sign="✕" label={`${name} kişisini listeden çıkar`} onPress={remove} />
    </View>
  );
}

interface SignProps {
  sign: string;
  label: string;
  disabled?: boolean;
  onPress: () => void;
}

function Sign({ sign, label, disabled, onPress }: SignProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.sign, pressed && shared.pressed, disabled && styles.off]}
    >
      <Metin size={18} color="inkDim" allowFontScaling={false}>
        {sign}
      </Metin>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: 12, paddingRight: 4 },
  signs: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  place: { minWidth: 18 },
  name: { flex: 1, borderWidth: 0, backgroundColor: 'transparent', paddingHorizontal: 8 },
  sign: { width: 38, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.25 },
});
