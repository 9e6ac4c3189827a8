import { type RefObject, useEffect, useRef } from 'react';
import { StyleSheet, Text, View, type ViewInstance } from 'react-native';
import { createStore } from '@/core/base/store';
import { hapticWarning } from '@/platform/haptics';
import { useAltBarPayi } from '@/shell/frame/tab-bar';
import { Announced } from '@/ui/accessibility/announced';
import { useTheme } from '@/ui/theme';
import { useStore } from '@/ui/use-store';
import { type BodyHandle, SIDE_SPACE } from './body';

const SHOWN_MS = 2000;

interface Message {
  text: string;
  /** Its line can't be seen: it stands at the screen's foot. */
  atFoot?: boolean;
}

export function createMessages() {
  // A record, so that the same words said again are a new message.
  const shown = createStore<Message | null>(null);
  const uyariGoster = (text: string) => {
    shown.set({ text });
    hapticWarning();
  };
  return { shown, uyariGoster };
}

type Shown = Pick<ReturnType<typeof createMessages>, 'shown'>;

/** The line under the keypad. It keeps its height, so that nothing jumps. */
export function MessageLine({ shown, body }: Shown & { body: RefObject<BodyHandle | null> }) {
  const { colors } = useTheme();
  const line = useRef<ViewInstance>(null);
  const message = useStore(shown);
  useEffect(() => {
    if (!message) return;
    if (!message.atFoot) body.current?.whenHidden(line, () => shown.set({ ...message, atFoot: true }));
    const timer = setTimeout(() => shown.set(null), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [message, shown, body]);
  return (
    <View ref={line} collapsable={false}>
      <Announced text={message?.text ?? ''} style={styles.line}>
        <Text style={[styles.text, { color: colors.down }]}>{message?.atFoot ? '' : message?.text}</Text>
      </Announced>
    </View>
  );
}

export function MessageAtFoot({ shown }: Shown) {
  const { colors } = useTheme();
  const bottom = useAltBarPayi() + 8;
  const message = useStore(shown);
  if (!message?.atFoot) return null;
  return (
    <View style={[styles.foot, { bottom, backgroundColor: colors.card, borderColor: colors.hair }]}>
      <Text style={[styles.text, { color: colors.down }]}>{message.text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { minHeight: 26, justifyContent: 'center' },
  text: { fontSize: 13, fontWeight: '700', textAlign: 'center' },
  foot: {
    position: 'absolute',
    alignSelf: 'center',
    maxWidth: '100%',
    paddingVertical: 10,
    paddingHorizontal: SIDE_SPACE,
    borderWidth: 1,
    borderRadius: 14,
    pointerEvents: 'none',
  },
});
