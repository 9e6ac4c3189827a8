import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Animated,
  Easing,
  Keyboard,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useHareketAzalt } from '@/platform/accessibility/reduce-motion';
import { NATIVE_DRIVER } from '@/platform/screen/native-driver';
import { WINDOW_MOVES_MS } from '@/platform/screen/window-motion';
import { useKeyboardHeight } from '@/ui/screen/use-keyboard';
import { useWindowInsets } from '@/ui/screen/use-window-insets';
import { SheetScroll } from './sheet-scroll';
import { Window } from './window';

export interface SheetLayerProps {
  /** The user asks to leave. The sheet stays until its owner takes it away. */
  onClose: () => void;
  /** Refuses every way of leaving, as while something is being saved. */
  locked?: boolean;
  /** What a tap on the veil does. "keyboard-first" hides a keyboard that shows, and closes otherwise. */
  tapBeside?: 'close' | 'keyboard-first' | 'keyboard' | 'nothing';
  /** The sheet's name for a screen reader. */
  label?: string;
  background: string;
  veil?: string;
  /** A share of the window's height. The sheet never reaches under the status bar or the keyboard. */
  maxHeight?: number;
  /** As high as it may be, whatever it holds. */
  fill?: boolean;
  radius?: number;
  /** The colour of a grab bar, which is only drawn. */
  grabBar?: string;
  /** Stay in place above and under the content, from edge to edge. */
  header?: ReactNode;
  footer?: ReactNode;
  /** False for content that scrolls, or gives way, by itself. */
  scroll?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  /** Free space at the lower end, above the safe area or the keyboard. */
  bottomSpace?: number;
  /** Drawn, and alive, only while the sheet is open. */
  children: ReactNode;
}

export interface SheetFrameProps extends SheetLayerProps {
  open: boolean;
  /** Lies over the sheet in the same window, most often a second `SheetLayer`. The back action still calls `onClose`. */
  overlay?: ReactNode;
  /** The sheet has left the screen, once for each closing: the moment for a question that must not go down with it. */
  onGone?: () => void;
}

/** Android takes the window away at once and says nothing. On an iPhone, whose window may still have had to come, this is only
 * for a report that never comes. */
const GONE_AFTER_MS = 1.5 * WINDOW_MOVES_MS;

/** The frame of every sheet that comes up from the bottom. */
export function SheetFrame({ open, overlay, onGone, ...layer }: SheetFrameProps) {
  const shown = useRef(false);
  const gone = () => {
    if (open || !shown.current) return;
    shown.current = false;
    onGone?.();
  };
  const goneUnreported = useEffectEvent(gone);
  const awaited = onGone !== undefined;
  useEffect(() => {
    if (open) shown.current = true;
    if (open || !shown.current || !awaited) return;
    const timer = setTimeout(() => goneUnreported(), GONE_AFTER_MS);
    return () => clearTimeout(timer);
  }, [open, awaited]);
  return (
    <Window
      open={open}
      onClose={() => layer.locked || layer.onClose()}
      onDismiss={gone}
      layers={overlay ? 2 : 1}
      aria-label={layer.label}
    >
      <View aria-hidden={Boolean(overlay)} style={styles.window}>
        <SheetLayer {...layer} />
      </View>
      {overlay}
    </Window>
  );
}

/** A veil and a sheet, without a window of their own. */
export function SheetLayer({
  onClose,
  locked = false,
  tapBeside = 'close',
  label,
  background,
  veil = 'rgba(20,10,12,0.45)',
  maxHeight = 0.88,
  fill = false,
  radius = 24,
  grabBar,
  header,
  footer,
  scroll = true,
  contentStyle,
  bottomSpace = 16,
  children,
}: SheetLayerProps) {
  const { height } = useWindowDimensions();
  const insets = useWindowInsets();
  const keyboard = useKeyboardHeight();
  const slide = useSlideIn(height * 0.6);
  const leave = () => {
    if (!locked) onClose();
  };
  const hidesKeyboard = tapBeside === 'keyboard' || (tapBeside === 'keyboard-first' && keyboard > 0);
  const onVeil = hidesKeyboard ? Keyboard.dismiss : leave;
  const veilStyle = [StyleSheet.absoluteFill, { backgroundColor: veil }];
  // The ground goes on under the keyboard, whose corners are round on some phones.
  const limit = Math.min(height * maxHeight + keyboard, height - insets.top - 8);
  return (
    <View accessibilityViewIsModal onAccessibilityEscape={leave} style={styles.layer}>
      {tapBeside === 'nothing' ? (
        <View style={veilStyle} />
      ) : tapBeside === 'keyboard' ? (
        <Pressable accessible={false} aria-hidden tabIndex={-1} onPress={onVeil} style={veilStyle} />
      ) : (
        <Pressable accessibilityRole="button" aria-label="Kapat" onPress={onVeil} style={veilStyle} />
      )}
      <Animated.View
        role={label ? 'group' : undefined}
        aria-label={label}
        style={[
          styles.sheet,
          fill && { height: limit },
          {
            maxHeight: limit,
            paddingBottom: Math.max(keyboard, insets.bottom) + bottomSpace,
            backgroundColor: background,
            borderTopLeftRadius: radius,
            borderTopRightRadius: radius,
            transform: [{ translateY: slide }],
          },
        ]}
      >
        {grabBar !== undefined && <View style={[styles.grabBar, { backgroundColor: grabBar }]} />}
        {header}
        {scroll ? (
          <SheetScroll style={[styles.content, !header && styles.first, contentStyle]}>
            {children}
          </SheetScroll>
        ) : (
          <View style={[styles.still, styles.content, !header && styles.first, contentStyle]}>
            {children}
          </View>
        )}
        {footer}
      </Animated.View>
    </View>
  );
}

/** Only the sheet slides; the veil, which the window fades in, stays where it is. */
function useSlideIn(from: number): Animated.Value {
  const still = useHareketAzalt();
  const [offset] = useState(() => new Animated.Value(still ? 0 : from));
  useEffect(() => {
    if (still) return offset.setValue(0);
    const motion = Animated.timing(offset, {
      toValue: 0,
      duration: 280,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: NATIVE_DRIVER,
    });
    motion.start();
    return () => motion.stop();
  }, [offset, still]);
  return offset;
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end' },
  sheet: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    flexShrink: 1,
    overflow: 'hidden',
    // In the dark a sheet is as black as the veil; this edge tells them apart, and is lost on a light sheet.
    borderTopWidth: 1,
    borderTopColor: 'rgba(255,255,255,0.18)',
  },
  grabBar: { alignSelf: 'center', width: 40, height: 4, borderRadius: 2, marginTop: 8 },
  content: { paddingHorizontal: 18, gap: 14 },
  first: { paddingTop: 18 },
  still: { flexGrow: 1, flexShrink: 1 },
});
