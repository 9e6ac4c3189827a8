// A setting that is summed up on a card and edited in a sheet as high as the screen.

import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { hataMetni as messageOr } from '@/core/feed/feed';
import { fixed } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, TextLink } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Announced } from '@/ui/accessibility/announced';
import { Button } from '@/ui/controls/button';
import { Icon, type IconName } from '@/ui/icon';
import { useKeyboard } from '@/ui/screen/use-keyboard';
import { SheetFrame } from '@/ui/sheet/sheet-frame';

export const hataMetni = (error: unknown): string =>
  messageOr(error, 'Bağlantı kurulamadı — internetini kontrol edip tekrar dene.');

interface SummaryProps {
  icon: IconName;
  title: string;
  spoken: string;
  hint: string;
  gold: boolean;
  loading: boolean;
  error: string | null;
  retry: () => void;
  /** Given once there is something to edit. */
  open?: () => void;
  children: ReactNode;
}

export function SummaryCard({
  icon,
  title,
  spoken,
  hint,
  gold,
  loading,
  error,
  retry,
  open,
  children,
}: SummaryProps) {
  const { colors } = useApp();
  return (
    <View
      style={[styles.card, { backgroundColor: colors.card, borderColor: gold ? fixed.gold : colors.hair }]}
    >
      <Pressable
        role="button"
        aria-label={spoken}
        accessibilityHint={hint}
        disabled={!open}
        onPress={open}
        style={({ pressed }) => [panelStyles.row, styles.summary, pressed && panelStyles.dimmed]}
      >
        <View style={styles.circle}>
          <Icon name={icon} size={20} color={colors.goldDim} />
        </View>
        <View style={panelStyles.grow}>
          <PanelText tone="accent" style={panelStyles.cardTitle}>
            {title}
          </PanelText>
          {loading ? (
            <ActivityIndicator color={colors.accent} style={styles.spinner} />
          ) : error !== null ? (
            <Muted tone="down">{error}</Muted>
          ) : (
            children
          )}
        </View>
        {open && <Icon name="chevron-forward" size={18} color={colors.inkFaint} />}
      </Pressable>
      {/* Beside the button, not in it: a screen reader does not look into a disabled one. */}
      {error !== null && <TextLink label="Tekrar dene" onPress={retry} style={styles.retry} />}
    </View>
  );
}

export interface Sonuc {
  tur: 'iyi' | 'kotu';
  metin: string;
}

interface SheetProps {
  eyebrow: string;
  title: string;
  onClose: () => void;
  result: Sonuc | null;
  /** Null for a sheet that only shows. */
  save: { busy: boolean; changed: boolean; faulty: boolean; run: () => void } | null;
  /** Small lines under the button. */
  notes: (string | null)[];
  children: ReactNode;
}

/** The result and the button stay above the keyboard. A tap beside it never drops the draft. */
export function EditorSheet({ eyebrow, title, onClose, result, save, notes, children }: SheetProps) {
  const { colors } = useApp();
  const typing = useKeyboard();
  const header = (
    <View style={[panelStyles.row, styles.header, { borderColor: colors.hair }]}>
      <View style={panelStyles.grow}>
        <Eyebrow text={eyebrow} />
        <PanelText role="heading" tone="accent" style={panelStyles.pageTitle}>
          {title}
        </PanelText>
      </View>
      <Pressable role="button" aria-label="Kapat" onPress={onClose} style={styles.close}>
        <Icon name="close" size={24} color={colors.inkDim} />
      </Pressable>
    </View>
  );
  const footer = (
    <View style={[styles.footer, { borderColor: colors.hair }]}>
      <Announced text={result?.metin ?? ''}>
        {result && (
          <Muted tone={result.tur === 'iyi' ? 'up' : 'down'} style={styles.result}>
            {result.metin}
          </Muted>
        )}
      </Announced>
      {save && <SaveButton {...save} />}
      {!typing &&
        notes.map(
          (note) =>
            note && (
              <PanelText key={note} tone="inkDim" style={styles.note}>
                {note}
              </PanelText>
            ),
        )}
    </View>
  );
  return (
    <SheetFrame
      open
      fill
      maxHeight={1}
      tapBeside="keyboard"
      bottomSpace={10}
      label={title}
      onClose={onClose}
      background={colors.appBg}
      header={header}
      footer={footer}
      contentStyle={styles.content}
    >
      {children}
    </SheetFrame>
  );
}

function SaveButton({ busy, changed, faulty, run }: NonNullable<SheetProps['save']>) {
  const label = busy ? 'Kaydediliyor…' : faulty ? 'Hatalı değer var' : changed ? 'Kaydet' : 'Değişiklik yok';
  const disabled = busy || faulty || !changed;
  return (
    <View style={disabled && styles.halved}>
      <Button label={label} disabled={disabled} onPress={run} />
    </View>
  );
}

export function Eyebrow({ text }: { text: string }) {
  return (
    <PanelText tone="goldDim" style={styles.eyebrow}>
      {text}
    </PanelText>
  );
}

/** A framed part of a sheet. */
export function Box({ gold, children }: { gold?: boolean; children: ReactNode }) {
  const { colors } = useApp();
  return (
    <View
      style={[styles.box, { backgroundColor: colors.card, borderColor: gold ? fixed.gold : colors.hair }]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', borderWidth: 1, borderRadius: 18 },
  summary: { flex: 1, padding: 14 },
  circle: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: `${fixed.gold}26`,
  },
  spinner: { alignSelf: 'flex-start' },
  retry: { marginRight: 14 },
  header: { paddingLeft: 16, paddingRight: 6, paddingTop: 14, paddingBottom: 10, borderBottomWidth: 1 },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  eyebrow: { fontSize: 10.5, fontWeight: '800', letterSpacing: 0.8 },
  content: { paddingHorizontal: 14, paddingVertical: 14, gap: 12 },
  footer: { paddingHorizontal: 14, paddingTop: 6, gap: 4, borderTopWidth: 1 },
  result: { fontWeight: '600', textAlign: 'center', paddingBottom: 4 },
  note: { fontSize: 11.5, textAlign: 'center' },
  /** With the button's own dimming, half. */
  halved: { opacity: 0.83 },
  box: { borderWidth: 1, borderRadius: 14, padding: 12, gap: 8 },
});
