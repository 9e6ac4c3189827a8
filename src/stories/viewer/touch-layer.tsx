import { type ReactNode, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { NATIVE_DRIVER } from '@/platform/screen/native-driver';
import type { Player } from './player';
import { createTouches } from './touches';

interface Props {
  player: Player;
  /** Read once. */
  onClose: () => void;
  /** Lies under the tap zones; the children lie above them. */
  page: ReactNode;
  children: ReactNode;
}

/** The whole screen, as the finger moves it, with the two tap zones. */
export function TouchLayer({ player, onClose, page, children }: Props) {
  const [offset] = useState(() => new Animated.Value(0));
  const [touches] = useState(() =>
    createTouches(player, {
      follow: (distance) => offset.setValue(distance),
      springBack: () =>
        Animated.spring(offset, {
          toValue: 0,
          overshootClamping: true,
          useNativeDriver: NATIVE_DRIVER,
        }).start(),
      close: onClose,
    }),
  );
  const opacity = offset.interpolate({
    inputRange: [0, 300, 500],
    outputRange: [1, 0.4, 0],
    extrapolate: 'clamp',
  });

  const zone = (flex: number, label: string, turn: () => void) => (
    <View
      accessible
      role="button"
      aria-label={label}
      accessibilityActions={[{ name: 'activate' }]}
      onAccessibilityAction={turn}
      onStartShouldSetResponder={() => true}
      onResponderGrant={touches.zonePressed}
      onResponderRelease={({ nativeEvent }) => touches.zoneLifted(nativeEvent, turn)}
      onResponderTerminate={touches.zoneLost}
      style={{ flex }}
    />
  );

  return (
    <View
      testID="story-viewer"
      style={styles.screen}
      onAccessibilityEscape={onClose}
      onStartShouldSetResponderCapture={({ nativeEvent }) => {
        // A second finger begins nothing.
        if (nativeEvent.touches.length < 2) touches.began(nativeEvent);
        return false;
      }}
      onMoveShouldSetResponderCapture={({ nativeEvent }) => touches.isDrag(nativeEvent)}
      onResponderGrant={touches.dragStarted}
      onResponderMove={({ nativeEvent }) => touches.dragged(nativeEvent)}
      onResponderRelease={({ nativeEvent }) => touches.dragReleased(nativeEvent)}
      onResponderTerminate={touches.dragCancelled}
    >
      <Animated.View style={{ flex: 1, opacity, transform: [{ translateY: offset }] }}>
        {page}
        <View style={styles.zones}>
          {zone(1, 'Önceki hikâye', player.oncekiSayfa)}
          {zone(2, 'Sonraki hikâye', player.sonrakiSayfa)}
        </View>
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: '#000', userSelect: 'none' },
  zones: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
});
