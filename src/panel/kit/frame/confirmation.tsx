import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Button } from '@/ui/controls/button';
import { useKeyboardHeight } from '@/ui/screen/use-keyboard';
import { useWindowInsets } from '@/ui/screen/use-window-insets';
import { Window } from '@/ui/sheet/window';

interface Props {
  acik: boolean;
  baslik: string;
  onayYazi: string;
  /** A destructive step: the confirm button is red. */
  tehlikeli?: boolean;
  /** The confirm button waits for something in the content. */
  engelli?: boolean;
  /** What was confirmed is under way. Who must not be cancelled meanwhile ignores `onVazgec`. */
  mesgul?: boolean;
  mesgulYazi?: string;
  onVazgec: () => void;
  onOnay: () => void;
  children: ReactNode;
}

/** Asks before a far-reaching step. It never closes by itself, and its buttons stay in view while its content scrolls. */
export function OnayPenceresi(props: Props) {
  const { acik, baslik, onayYazi, tehlikeli, engelli, mesgul, mesgulYazi, onVazgec, onOnay, children } =
    props;
  const { colors } = useApp();
  const insets = useWindowInsets();
  const bottom = Math.max(insets.bottom, useKeyboardHeight());
  return (
    <Window open={acik} onClose={onVazgec}>
      <View style={[panelStyles.veil, { paddingTop: insets.top + 16, paddingBottom: bottom + 16 }]}>
        <View style={[panelStyles.dialog, { backgroundColor: colors.card, borderColor: colors.hair }]}>
          <ScrollView
            bounces={false}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.content}
          >
            <PanelText role="heading" tone="accent" style={panelStyles.dialogTitle}>
              {baslik}
            </PanelText>
            {children}
          </ScrollView>
          <View style={styles.buttons}>
            <Button look="outlined" tone="ink" label="Vazgeç" onPress={onVazgec} style={styles.button} />
            <Button
              look={tehlikeli ? 'danger' : 'main'}
              label={onayYazi}
              disabled={engelli}
              busy={mesgul}
              busyLabel={mesgulYazi}
              onPress={onOnay}
              style={styles.button}
            />
          </View>
        </View>
      </View>
    </Window>
  );
}

/** One line of the window's summary. */
export function OnaySatiri({ ad, renk, children }: { ad: string; renk?: string; children: ReactNode }) {
  const { colors } = useApp();
  return (
    <View accessible style={[styles.line, { borderTopColor: colors.hair }]}>
      <PanelText tone="inkFaint" style={styles.label}>
        {ad}
      </PanelText>
      <PanelText style={[styles.value, { color: renk ?? colors.ink }]}>{children}</PanelText>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { padding: 18, paddingBottom: 4, gap: 10 },
  buttons: { flexDirection: 'row', gap: 10, padding: 18, paddingTop: 12 },
  button: { flex: 1 },
  line: { flexDirection: 'row', gap: 8, borderTopWidth: 1, paddingTop: 10 },
  label: { width: 96, fontSize: 12 },
  value: { flex: 1, fontSize: 13, fontWeight: '600' },
});
