import { type ReactNode, useRef } from 'react';
import {
  type LayoutChangeEvent,
  ScrollView,
  type StyleProp,
  TextInput,
  View,
  type ViewStyle,
} from 'react-native';
import { useKeyboard } from '@/ui/screen/use-keyboard';

/** Kept free under the field that is being typed in. */
const MARGIN = 16;

/** A sheet's content. When the keyboard takes its room, the field that called the keyboard stays in sight. */
export function SheetScroll({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) {
  const scroller = useRef<ScrollView>(null);
  const content = useRef<View>(null);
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
        {children}
      </View>
    </ScrollView>
  );
}
