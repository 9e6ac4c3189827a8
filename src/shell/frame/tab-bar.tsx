import type { BottomTabBarProps } from 'expo-router/js-tabs';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { faded, fixed } from '@/core/theme';
import { hapticSelect } from '@/platform/haptics';
import { NATIVE_DRIVER } from '@/platform/screen/native-driver';
import { Press } from '@/ui/controls/press';
import { useKeyboard } from '@/ui/screen/use-keyboard';
import { useTheme } from '@/ui/theme';

const HEIGHT = 58;
const BELOW = 8;
const DOT = 5;

const COLORS = {
  light: {
    ground: '#fffdf9',
    edge: '#e3cf9a',
    inactive: '#a3938b',
    active: fixed.bordo,
    dot: fixed.gold,
    shadow: `0 6px 20px ${faded(fixed.bordo2, 0.16)}`,
  },
  dark: {
    ground: '#1f181b',
    edge: faded(fixed.goldBright, 0.35),
    inactive: '#8d7d7a',
    active: fixed.goldBright,
    dot: fixed.goldBright,
    shadow: '0 6px 20px rgba(0, 0, 0, 0.5)',
  },
};

/** The space that a tab screen keeps free at its bottom for the floating bar. */
export const useKremBarPayi = (): number => useSafeAreaInsets().bottom + BELOW + HEIGHT;
export const useAltBarPayi = useKremBarPayi;

export function AltBar(props: BottomTabBarProps) {
  return <KremBar {...props} />;
}

const gizliSekme = (options: BottomTabBarProps['descriptors'][string]['options']) =>
  StyleSheet.flatten(options.tabBarItemStyle)?.display === 'none';

export function KremBar({ state, descriptors, emitter, navigateToTab }: BottomTabBarProps) {
  const { isDark } = useTheme();
  const insets = useSafeAreaInsets();
  const paint = isDark ? COLORS.dark : COLORS.light;
  const [width, setWidth] = useState(0);
  const keyboard = useKeyboard();

  const tabs = state.routes.filter((route) => !gizliSekme(descriptors[route.key]!.options));
  const selected = state.routes[state.index]!.key;
  const index = tabs.findIndex((route) => route.key === selected);

  if (keyboard) return null;
  return (
    <View
      role="tablist"
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
      style={[
        styles.bar,
        {
          bottom: insets.bottom + BELOW,
          backgroundColor: paint.ground,
          borderColor: paint.edge,
          boxShadow: paint.shadow,
        },
      ]}
    >
      {tabs.map((route) => {
        const { options } = descriptors[route.key]!;
        const focused = route.key === selected;
        const title = typeof options.title === 'string' ? options.title : route.name;
        const color = focused ? paint.active : paint.inactive;
        const press = () => {
          const event = emitter.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
          if (focused || event.defaultPrevented) return;
          hapticSelect();
          navigateToTab(route.key);
        };
        return (
          <Press
            key={route.key}
            role="tab"
            aria-selected={focused}
            spoken={title}
            onPress={press}
            onLongPress={() => emitter.emit({ type: 'tabLongPress', target: route.key })}
            style={styles.tab}
          >
            {options.tabBarIcon?.({ focused, color, size: 21 })}
            <Text
              numberOfLines={1}
              maxFontSizeMultiplier={1.15}
              style={[styles.label, { color, fontWeight: focused ? '700' : '500' }]}
            >
              {title}
            </Text>
          </Press>
        );
      })}
      {width > 0 && (
        <Dot
          color={paint.dot}
          visible={index >= 0}
          left={(Math.max(index, 0) + 0.5) * (width / tabs.length) - DOT / 2}
        />
      )}
    </View>
  );
}

/** The mark under the selected tab. It appears in its place and glides from there on. */
function Dot({ left, visible, color }: { left: number; visible: boolean; color: string }) {
  const [place] = useState(() => new Animated.Value(left));
  useEffect(() => {
    const motion = Animated.timing(place, {
      toValue: left,
      duration: 320,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: NATIVE_DRIVER,
    });
    motion.start();
    return () => motion.stop();
  }, [left, place]);
  return (
    <Animated.View
      style={[
        styles.dot,
        { backgroundColor: color, opacity: visible ? 1 : 0, transform: [{ translateX: place }] },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 12,
    right: 12,
    height: HEIGHT,
    borderRadius: 22,
    borderWidth: 1,
    flexDirection: 'row',
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 6 },
  label: { fontSize: 10.5, marginTop: 2 },
  dot: {
    position: 'absolute',
    left: -1, // measured from the bar's outer edge
    bottom: 6,
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    pointerEvents: 'none',
  },
});
