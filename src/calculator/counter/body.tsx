import { type ReactNode, type Ref, type RefObject, useEffect, useImperativeHandle, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View, type ViewInstance } from 'react-native';
import { useHareketAzalt } from '@/platform/accessibility/reduce-motion';
import { useAltBarPayi } from '@/shell/frame/tab-bar';
import { TouchRest } from '@/ui/touch-rest';

export const SIDE_SPACE = 14;

/** What has just gone from the page has let the rest move by then. */
const SETTLED_MS = 60;

export interface BodyHandle {
  /** Brings the keypad's wide button clear of the tab bar. Never scrolls up. */
  ekleyiGoster(): void;
  /** Tells when that part of the page can't be seen. */
  whenHidden(part: RefObject<ViewInstance | null>, tell: () => void): void;
}

interface Props {
  ref: Ref<BodyHandle>;
  keypad: RefObject<ViewInstance | null>;
  /** Changes whenever a part of the page has gone. */
  moved: number;
  children: ReactNode;
}

export function Body({ ref, keypad, moved, children }: Props) {
  const bar = useAltBarPayi();
  const still = useHareketAzalt();
  const scroller = useRef<ScrollViewInstance>(null);
  const content = useRef<ViewInstance>(null);
  const viewport = useRef(0);
  const offset = useRef(0);
  const cancel = useRef<() => void>(null);

  const scroll = () => {
    if (!content.current || viewport.current === 0) return;
    keypad.current?.measureLayout(content.current, (_x, top, _width, height) => {
      const y = top + height - (viewport.current - bar - 8);
      if (y > offset.current + 0.5) scroller.current?.scrollTo({ y, animated: !still });
    });
  };
  useImperativeHandle(ref, () => ({
    // Twice: a note that comes with the choice may move the keypad after the first look.
    ekleyiGoster() {
      cancel.current?.();
      const timers = [setTimeout(scroll, 320)];
      const frame = requestAnimationFrame(() => timers.push(setTimeout(scroll, 30)));
      cancel.current = () => {
        cancelAnimationFrame(frame);
        timers.forEach(clearTimeout);
      };
    },
    whenHidden(part, tell) {
      setTimeout(() => {
        if (!content.current || viewport.current === 0) return;
        part.current?.measureLayout(content.current, (_x, top, _width, height) => {
          const y = top - offset.current;
          if (y < 0 || y + height > viewport.current - bar) tell();
        });
      }, SETTLED_MS);
    },
  }));
  useEffect(() => () => cancel.current?.(), []);

  return (
    <ScrollView
      ref={scroller}
      onLayout={({ nativeEvent }) => {
        viewport.current = nativeEvent.layout.height;
      }}
      onScroll={({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.y;
      }}
      scrollEventThrottle={32}
    >
      <View ref={content} collapsable={false} style={[styles.content, { paddingBottom: bar + 30 }]}>
        <TouchRest since={moved}>{children}</TouchRest>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { paddingTop: 6, paddingHorizontal: SIDE_SPACE } });
