import type { BottomTabBarProps } from 'expo-router/js-tabs';
import { useEffect, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fixed } from '@/core/theme';
import { hafifTitresim } from '@/platform/haptics';
import { NATIVE_DRIVER } from '@/platform/screen/native-driver';
import { useApp } from '@/shell/state/use-app';
import { useKeyboard } from '@/ui/screen/use-keyboard';

const YUKSEKLIK = 58;
const ALT_BOSLUK = 8;
const NOKTA = 5;

const RENKLER = {
  acik: {
    zemin: '#fffdf9',
    kenar: '#e3cf9a',
    pasif: '#a3938b',
    aktif: fixed.bordo,
    nokta: fixed.gold,
    golge: '0 6px 20px rgba(66, 15, 24, 0.16)',
  },
  koyu: {
    zemin: '#1f181b',
    kenar: 'rgba(227,194,104,0.35)',
    pasif: '#8d7d7a',
    aktif: fixed.goldBright,
    nokta: fixed.goldBright,
    golge: '0 6px 20px rgba(0, 0, 0, 0.5)',
  },
};

/** The space that a tab screen keeps free at its bottom for the floating bar. */
export const useKremBarPayi = (): number => useSafeAreaInsets().bottom + ALT_BOSLUK + YUKSEKLIK;
export const useAltBarPayi = useKremBarPayi;

export function AltBar(props: BottomTabBarProps) {
  return <KremBar {...props} />;
}

const gizliSekme = (options: BottomTabBarProps['descriptors'][string]['options']) =>
  StyleSheet.flatten(options.tabBarItemStyle)?.display === 'none';

export function KremBar({ state, descriptors, navigation }: BottomTabBarProps) {
  const { isDark } = useApp();
  const kenar = useSafeAreaInsets();
  const renk = isDark ? RENKLER.koyu : RENKLER.acik;
  const [genislik, setGenislik] = useState(0);
  const klavye = useKeyboard();

  const sekmeler = state.routes.filter((route) => !gizliSekme(descriptors[route.key]!.options));
  const secili = state.routes[state.index]!.key;
  const sira = sekmeler.findIndex((route) => route.key === secili);

  if (klavye) return null;
  return (
    <View
      role="tablist"
      onLayout={(olay) => setGenislik(olay.nativeEvent.layout.width)}
      style={[
        styles.bar,
        {
          bottom: kenar.bottom + ALT_BOSLUK,
          backgroundColor: renk.zemin,
          borderColor: renk.kenar,
          boxShadow: renk.golge,
        },
      ]}
    >
      {sekmeler.map((route) => {
        const { options } = descriptors[route.key]!;
        const odakta = route.key === secili;
        const ad = typeof options.title === 'string' ? options.title : route.name;
        const color = odakta ? renk.aktif : renk.pasif;
        const bas = () => {
          const olay = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
          if (odakta || olay.defaultPrevented) return;
          hafifTitresim();
          navigation.navigate(route.name, route.params);
        };
        return (
          <Pressable
            key={route.key}
            role="tab"
            aria-selected={odakta}
            aria-label={ad}
            onPress={bas}
            onLongPress={() => navigation.emit({ type: 'tabLongPress', target: route.key })}
            style={styles.sekme}
          >
            {options.tabBarIcon?.({ focused: odakta, color, size: 21 })}
            <Text
              numberOfLines={1}
              maxFontSizeMultiplier={1.15}
              style={[styles.yazi, { color, fontWeight: odakta ? '700' : '500' }]}
            >
              {ad}
            </Text>
          </Pressable>
        );
      })}
      {genislik > 0 && (
        <Nokta
          renk={renk.nokta}
          gorunur={sira >= 0}
          sol={(Math.max(sira, 0) + 0.5) * (genislik / sekmeler.length) - NOKTA / 2}
        />
      )}
    </View>
  );
}

/** The mark under the selected tab. It appears in its place and glides from there on. */
function Nokta({ sol, gorunur, renk }: { sol: number; gorunur: boolean; renk: string }) {
  const [yer] = useState(() => new Animated.Value(sol));
  useEffect(() => {
    const hareket = Animated.timing(yer, {
      toValue: sol,
      duration: 320,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: NATIVE_DRIVER,
    });
    hareket.start();
    return () => hareket.stop();
  }, [sol, yer]);
  return (
    <Animated.View
      style={[
        styles.nokta,
        { backgroundColor: renk, opacity: gorunur ? 1 : 0, transform: [{ translateX: yer }] },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 12,
    right: 12,
    height: YUKSEKLIK,
    borderRadius: 22,
    borderWidth: 1,
    flexDirection: 'row',
  },
  sekme: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 6 },
  yazi: { fontSize: 10.5, marginTop: 2 },
  nokta: {
    position: 'absolute',
    left: -1, // measured from the bar's outer edge
    bottom: 6,
    width: NOKTA,
    height: NOKTA,
    borderRadius: NOKTA / 2,
    pointerEvents: 'none',
  },
});
