import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { fixed, serif } from '@/core/theme';
import { useApp } from '@/shell/state/use-app';

// The few pieces that every card of the panels is built from.

export function Card({ title, children }: { title?: string; children: ReactNode }) {
  const { colors } = useApp();
  return (
    <View style={[styles.kart, { backgroundColor: colors.card, borderColor: colors.hair }]}>
      {!!title && (
        <Text role="heading" style={[styles.baslik, { color: colors.accent }]}>
          {title}
        </Text>
      )}
      {children}
    </View>
  );
}

/** The primary button. Callers change its label while they are busy. */
export function BordoBtn(props: { label: string; onPress: () => void; disabled?: boolean }) {
  const { label, onPress, disabled = false } = props;
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.dugme, pressed && styles.basili, disabled && styles.soluk]}
    >
      <Text style={styles.dugmeYazisi}>{label}</Text>
    </Pressable>
  );
}

export function Input(props: Omit<TextInputProps, 'style'>) {
  const { colors } = useApp();
  return (
    <TextInput
      aria-label={props.placeholder}
      placeholderTextColor={colors.inkFaint}
      {...props}
      style={[
        styles.alan,
        { backgroundColor: colors.appBg, borderColor: colors.hair, color: colors.ink },
        props.multiline && styles.cokSatir,
      ]}
    />
  );
}

interface StripProps {
  isaret: string;
  baslik: string;
  alt: string;
  eylem: string;
  onPress: () => void;
}

/** One line that leads somewhere else: a sign, what it is, and the word for going there. */
export function Strip({ isaret, baslik, alt, eylem, onPress }: StripProps) {
  const { colors } = useApp();
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [
        styles.serit,
        { backgroundColor: pressed ? colors.seciliZemin : colors.card, borderColor: fixed.gold },
      ]}
    >
      <Text aria-hidden style={[styles.isaret, { color: colors.goldDim }]}>
        {isaret}
      </Text>
      <View style={styles.seritMetni}>
        <Text style={[styles.seritBasligi, { color: colors.ink }]}>{baslik}</Text>
        <Text style={[styles.seritAlti, { color: colors.inkDim }]}>{alt}</Text>
      </View>
      <Text style={[styles.seritEylemi, { color: colors.accent }]}>{eylem}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  kart: { borderWidth: 1, borderRadius: 18, padding: 16, gap: 12 },
  baslik: { fontFamily: serif, fontSize: 16, fontWeight: '700' },
  dugme: {
    minHeight: 48,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: fixed.bordo,
  },
  basili: { backgroundColor: fixed.bordo2 },
  soluk: { opacity: 0.6 },
  dugmeYazisi: { fontSize: 15, fontWeight: '600', color: fixed.cream },
  alan: { minHeight: 48, borderWidth: 1, borderRadius: 12, paddingHorizontal: 14, fontSize: 16 },
  cokSatir: { minHeight: 90, paddingVertical: 12, textAlignVertical: 'top' },
  serit: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderWidth: 1,
    borderRadius: 16,
    paddingHorizontal: 14,
    paddingVertical: 12,
  },
  isaret: { fontSize: 20 },
  seritMetni: { flex: 1, gap: 2 },
  seritBasligi: { fontSize: 14.5, fontWeight: '700' },
  seritAlti: { fontSize: 12, lineHeight: 16 },
  seritEylemi: { fontSize: 14, fontWeight: '700' },
});
