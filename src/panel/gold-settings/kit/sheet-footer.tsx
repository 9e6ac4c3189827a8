import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useFR } from './colors';
import { OLCEK } from './type';

interface FooterProps {
  /** The word on the button that leaves. */
  back: string;
  locked: boolean;
  onBack: () => void;
  children: ReactNode;
}

/** The way back, and beside it the sheet's `MainButton`. */
export function SheetFooter({ back, locked, onBack, children }: FooterProps) {
  const fr = useFR();
  return (
    <View style={[styles.footer, { borderTopColor: fr.cizgi }]}>
      <Pressable
        role="button"
        disabled={locked}
        onPress={() => onBack()}
        style={({ pressed }) => [
          styles.button,
          styles.back,
          { borderColor: fr.cizgi, backgroundColor: fr.zemin },
          (pressed || locked) && styles.faint,
        ]}
      >
        <Text maxFontSizeMultiplier={OLCEK} style={[styles.backText, { color: fr.ad }]}>
          {back}
        </Text>
      </Pressable>
      {children}
    </View>
  );
}

interface MainProps {
  spoken: string;
  off: boolean;
  busy: boolean;
  /** In place of the house colour. */
  fill?: string;
  onPress: () => void;
  children: ReactNode;
}

export function MainButton({ spoken, off, busy, fill, onPress, children }: MainProps) {
  const fr = useFR();
  return (
    <Pressable
      role="button"
      aria-label={spoken}
      aria-busy={busy}
      disabled={off}
      onPress={() => onPress()}
      style={({ pressed }) => [
        styles.button,
        styles.main,
        { backgroundColor: off ? fr.kapaliZemin : (fill ?? fr.bordo) },
        pressed && styles.pressed,
      ]}
    >
      {children}
    </Pressable>
  );
}

export function MainLabel({ color, children }: { color: string; children: string }) {
  return (
    <Text maxFontSizeMultiplier={OLCEK} style={[styles.mainText, { color }]}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  footer: { flexDirection: 'row', gap: 10, paddingHorizontal: 16, paddingTop: 12, borderTopWidth: 1 },
  button: {
    minHeight: 56,
    borderRadius: 14,
    paddingVertical: 7,
    alignItems: 'center',
    justifyContent: 'center',
  },
  back: { borderWidth: 1, paddingHorizontal: 16 },
  backText: { fontSize: 15, fontWeight: '700' },
  main: { flex: 1, gap: 1, paddingHorizontal: 10 },
  mainText: { flexShrink: 1, fontSize: 17, fontWeight: '700', textAlign: 'center' },
  pressed: { opacity: 0.85 },
  faint: { opacity: 0.5 },
});
