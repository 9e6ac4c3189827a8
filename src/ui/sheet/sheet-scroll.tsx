import { createContext, type ReactNode, useContext, useRef } from 'react';
import {
  type LayoutChangeEvent,
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  TextInput,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { useKeyboard } from '@/ui/screen/use-keyboard';

/** Kept free under the field that is being typed in. */
const MARGIN = 16;

const Reveal = createContext<(part: ViewInstance | null) => void>(() => undefined);

/** A part of a sheet's content that is scrolled into sight when it appears or changes its size. */
export function InSight({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const reveal = useContext(Reveal);
  const part = useRef<ViewInstance>(null);
  const height = useRef(0);
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (Math.abs(layout.height - height.current) > 1) reveal(part.current);
    height.current = layout.height;
  };
  return (
    <View ref={part} collapsable={false} onLayout={onLayout} style={style}>
      {children}
    </View>
  );
}

/** A sheet's content. When the keyboard takes its room, the field that called the keyboard stays in sight. */
export function SheetScroll({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) {
  const scroller = useRef<ScrollViewInstance>(null);
  const content = useRef<ViewInstance>(null);
  const offset = useRef(0);
  const typing = useKeyboard();
  const showField = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (!content.current || !typing) return;
    TextInput.State.currentlyFocusedInput()?.measureLayout(
      content.current,
      (_x, top, _width, height) => {
        const y = Math.min(top, top + height + MARGIN - layout.height);
        if (y > offset.current) scroller.current?.scrollTo({ y, animated: false });
      },
      () => undefined, // a field of the header or the footer is in sight anyway
    );
  };
  // Measured anew: the sheet may have grown with the part.
  const reveal = (part: ViewInstance | null) =>
    scroller.current?.getNativeScrollRef()?.measure((_x, _y, _width, room) => {
      if (!content.current) return;
      part?.measureLayout(content.current, (_left, top, _partWidth, height) => {
        const y = Math.min(Math.max(0, top - MARGIN), Math.max(offset.current, top + height + MARGIN - room));
        if (y !== offset.current) scroller.current?.scrollTo({ y });
      });
    });
  return (
    <ScrollView
      ref={scroller}
      bounces={false}
      overScrollMode="never"
      keyboardShouldPersistTaps="handled"
      onLayout={showField}
      onScroll={({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.y;
      }}
      scrollEventThrottle={50}
    >
      <View ref={content} collapsable={false} style={style}>
        <Reveal value={reveal}>{children}</Reveal>
      </View>
    </ScrollView>
  );
}
