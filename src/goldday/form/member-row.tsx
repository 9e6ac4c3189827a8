import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { AltinGunuUyesi } from '@/core/goldday/group';
import { UYE_ADI_SINIRI } from '@/core/goldday/shared-copy';
import { Metin, Note, shared } from '@/goldday/text';
import { Badge } from '@/ui/badge';
import { Close } from '@/ui/controls/close';
import { Field } from '@/ui/controls/field';
import { Press, type PressProps } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { type SectionProps, yerDegistir } from './draft';

/** How a person's name is typed. */
export const NAME = { autoCapitalize: 'words', autoCorrect: false } as const;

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
  const { colors, large } = useTheme();
  const { fontScale } = useWindowDimensions();
  const name = uye.ad.trim() ? uye.ad : 'Kişi';
  const edit = (apply: (uyeler: AltinGunuUyesi[]) => AltinGunuUyesi[]) =>
    change(({ uyeler }) => ({ uyeler: apply(uyeler) }));
  const rename = (text: string) =>
    edit((all) =>
      all.map((each) => (each.id === uye.id ? { ...each, ad: text.slice(0, UYE_ADI_SINIRI) } : each)),
    );
  const move = (step: number) => edit((all) => yerDegistir(all, uye.id, step));
  const remove = () => edit((all) => all.filter(({ id }) => id !== uye.id));
  // A long name keeps the whole line, and the keys go under it: names may begin alike.
  const scale = Math.min(fontScale, 1.3);
  const room = 70 + uye.ad.length * (large ? 9.8 : 8.5) * scale;
  return (
    <View
      style={[
        styles.row,
        movable && styles.wrap,
        place > 0 && { borderTopWidth: 1, borderTopColor: colors.hair },
      ]}
    >
      <View style={[styles.person, movable && { flexBasis: room }]}>
        {numbered && (
          <Note bold maxFontSizeMultiplier={1.15} style={styles.place}>
            {place + 1}
          </Note>
        )}
        {Boolean(uye.tel) && <Icon name="call-outline" size={15} color={colors.goldDim} />}
        {uye.ben && <Badge solid label="SEN" />}
        <Field
          bare
          {...NAME}
          aria-label={`${place + 1}. kişinin adı`}
          value={uye.ad}
          onChangeText={rename}
          style={shared.fill}
        />
      </View>
      <View style={styles.keys}>
        {movable && (
          <>
            <Arrow
              sign="↑"
              spoken={`${name} sırasını yukarı al`}
              disabled={place === 0}
              onPress={() => move(-1)}
            />
            <Arrow sign="↓" spoken={`${name} sırasını aşağı al`} disabled={last} onPress={() => move(1)} />
          </>
        )}
        <Close
          spoken={uye.ad.trim() ? `${name} kişisini listeden çıkar` : 'Bu kişiyi listeden çıkar'}
          onPress={remove}
          style={styles.key}
        />
      </View>
    </View>
  );
}

function Arrow({ sign, ...press }: Omit<PressProps, 'children'> & { sign: '↑' | '↓' }) {
  return (
    <Press dim={{ disabled: 0.25 }} {...press} style={styles.key}>
      <Metin aria-hidden size={18} tone="inkDim" allowFontScaling={false}>
        {sign}
      </Metin>
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: 12, paddingRight: 4 },
  wrap: { flexWrap: 'wrap' },
  // Phones don't shrink it below its `flexBasis`.
  person: { flex: 1, minWidth: 0, maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 6 },
  place: { minWidth: 18 },
  keys: { flexDirection: 'row', marginLeft: 'auto' },
  key: { width: 38, height: 48, alignItems: 'center', justifyContent: 'center' },
});
