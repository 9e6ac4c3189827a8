import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DialogBox } from '@/panel/kit/frame/dialog-box';
import { PanelText } from '@/panel/kit/text';
import { Button } from '@/ui/controls/button';
import { useTheme } from '@/ui/theme';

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
  return (
    <DialogBox
      open={acik}
      title={baslik}
      onClose={onVazgec}
      buttons={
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
      }
    >
      {children}
    </DialogBox>
  );
}

/** One line of the window's summary. */
export function OnaySatiri({ ad, renk, children }: { ad: string; renk?: string; children: ReactNode }) {
  const { colors } = useTheme();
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
  buttons: { flexDirection: 'row', gap: 10, padding: 18, paddingTop: 12 },
  button: { flex: 1 },
  line: { flexDirection: 'row', gap: 8, borderTopWidth: 1, paddingTop: 10 },
  label: { width: 96, fontSize: 12 },
  value: { flex: 1, fontSize: 13, fontWeight: '600' },
});
