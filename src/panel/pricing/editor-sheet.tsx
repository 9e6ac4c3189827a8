import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Muted, PanelText } from '@/panel/kit/text';
import { Announced } from '@/ui/accessibility/announced';
import { Button } from '@/ui/controls/button';
import { useKeyboard } from '@/ui/screen/use-keyboard';
import { SheetHeader } from '@/ui/sheet/header';
import { SheetFrame } from '@/ui/sheet/sheet-frame';
import { useTheme } from '@/ui/theme';

export interface Sonuc {
  tur: 'iyi' | 'kotu';
  metin: string;
}

interface Props {
  caption: string;
  title: string;
  onClose: () => void;
  result: Sonuc | null;
  /** Null for a sheet that only shows. */
  save: { busy: boolean; changed: boolean; faulty: boolean; run: () => void } | null;
  /** Small lines under the button. */
  notes: (string | null)[];
  children: ReactNode;
}

/**
 * A setting that is edited on the whole screen. Result and button stay above the keyboard, and a tap beside it never drops
 * the draft. It can't be left while it saves, or nobody would hear of a failure.
 */
export function EditorSheet({ caption, title, onClose, result, save, notes, children }: Props) {
  const { colors } = useTheme();
  const typing = useKeyboard();
  const locked = save?.busy ?? false;
  const footer = (
    <View style={[styles.footer, { borderColor: colors.hair }]}>
      <Announced text={result?.metin ?? ''}>
        {result && (
          <Muted tone={result.tur === 'iyi' ? 'up' : 'down'} style={styles.result}>
            {result.metin}
          </Muted>
        )}
      </Announced>
      {save && (
        <Button
          label={save.faulty ? 'Hatalı değer var' : save.changed ? 'Kaydet' : 'Değişiklik yok'}
          busy={save.busy}
          busyLabel="Kaydediliyor…"
          disabled={save.faulty || !save.changed}
          dim={{ disabled: 0.5 }}
          onPress={save.run}
        />
      )}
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
      locked={locked}
      onClose={onClose}
      background={colors.appBg}
      header={
        <View style={[styles.header, { borderColor: colors.hair }]}>
          <SheetHeader caption={caption} title={title} locked={locked} onClose={onClose} />
        </View>
      }
      footer={footer}
      contentStyle={styles.content}
    >
      {children}
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  header: { borderBottomWidth: 1 },
  content: { paddingHorizontal: 14, paddingVertical: 14, gap: 12 },
  footer: { paddingHorizontal: 14, paddingTop: 6, gap: 4, borderTopWidth: 1 },
  result: { fontWeight: '600', textAlign: 'center', paddingBottom: 4 },
  note: { fontSize: 11.5, textAlign: 'center' },
});
