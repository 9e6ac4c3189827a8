import { router } from 'expo-router';
import { StyleSheet, Text, View } from 'react-native';
import { ZEKAT_ACIK } from '@/core/settings';
import { fixed } from '@/core/theme';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { layout } from '../kit/texts';

const TILES = [
  {
    key: 'ekle',
    name: 'Ekle',
    subtitle: 'Altın, döviz, gümüş',
    icon: 'add-circle-outline',
    kind: 'ana',
    route: null,
  },
  {
    key: 'ne',
    name: 'Ne alırım',
    subtitle: 'Param / altınım var',
    icon: 'swap-horizontal-outline',
    kind: 'normal',
    route: '/ne-alirim',
  },
  {
    key: 'taki',
    name: 'Takı hesabı',
    subtitle: 'Söz, nişan, düğün',
    icon: 'diamond-outline',
    kind: 'normal',
    route: '/taki',
  },
  {
    key: 'zekat',
    name: 'Zekât',
    subtitle: 'Yıllık hesap',
    icon: 'moon-outline',
    kind: 'zekat',
    route: '/zekat',
  },
] as const;

export function BirikimAraclari({ varlikEkle }: { varlikEkle: () => void }) {
  const { colors } = useTheme();
  const tiles = TILES.filter(({ key }) => key !== 'zekat' || ZEKAT_ACIK);
  const looks = {
    ana: { ground: fixed.goldBright, name: fixed.bordo, subtitle: '#6b4a12', icon: fixed.bordo },
    zekat: { ground: fixed.bordo, name: fixed.goldBright, subtitle: fixed.creamDim, icon: fixed.goldBright },
    normal: { ground: colors.card, name: colors.ink, subtitle: colors.inkFaint, icon: colors.accent },
  };
  return (
    <View style={layout.wrap}>
      {tiles.map(({ key, name, subtitle, icon, kind, route }) => {
        const look = looks[kind];
        const bar = kind === 'ana' && tiles.length % 2 === 1;
        return (
          <Press
            key={key}
            spoken={`${name}, ${subtitle}`}
            // Not `push`: a double tap would stack two calculators, and the lower one would store its old inputs.
            onPress={() => (route ? router.navigate(route) : varlikEkle())}
            dim={{ pressed: 0.85 }}
            style={[
              styles.tile,
              { backgroundColor: look.ground },
              kind === 'normal' && { borderWidth: StyleSheet.hairlineWidth, borderColor: colors.hair },
              bar && styles.bar,
            ]}
          >
            <Icon name={icon} size={bar ? 24 : 20} color={look.icon} />
            <View style={bar && layout.fill}>
              <Text numberOfLines={1} style={[styles.name, { color: look.name }]}>
                {name}
              </Text>
              <Text numberOfLines={1} style={[styles.subtitle, { color: look.subtitle }]}>
                {subtitle}
              </Text>
            </View>
          </Press>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    flexBasis: '40%',
    minWidth: 0,
    borderRadius: 16,
    paddingHorizontal: 13,
    paddingVertical: 10,
    gap: 4,
  },
  bar: { flexBasis: '100%', flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { fontSize: 15, fontWeight: '800' },
  subtitle: { fontSize: 12, marginTop: 1 },
});
