import { useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import { createStore } from '@/core/base/store';
import { uyariTitresimi } from '@/platform/haptics';
import { Announced } from '@/ui/accessibility/announced';
import { useTheme } from '@/ui/theme';
import { useStore } from '@/ui/use-store';

const SHOWN_MS = 2000;

export function createMessages() {
  // A record, so that the same words said again are a new message.
  const shown = createStore<{ text: string } | null>(null);
  const uyariGoster = (text: string) => {
    shown.set({ text });
    uyariTitresimi();
  };
  return { shown, uyariGoster };
}

/** The line under the keypad. It keeps its height, so that nothing jumps. */
export function MessageLine({ shown }: Pick<ReturnType<typeof createMessages>, 'shown'>) {
  const { colors } = useTheme();
  const message = useStore(shown);
  useEffect(() => {
    if (!message) return;
    const timer = setTimeout(() => shown.set(null), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [message, shown]);
  return (
    <Announced text={message?.text ?? ''} style={styles.line}>
      <Text style={[styles.text, { color: colors.down }]}>{message?.text}</Text>
    </Announced>
  );
}

const styles = StyleSheet.create({
  line: { minHeight: 26, justifyContent: 'center' },
  text: { fontSize: 13, fontWeight: '700', textAlign: 'center' },
});
