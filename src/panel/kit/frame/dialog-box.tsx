import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { useKeyboardHeight } from '@/ui/screen/use-keyboard';
import { useWindowInsets } from '@/ui/screen/use-window-insets';
import { Window } from '@/ui/sheet/window';
import { useTheme } from '@/ui/theme';

interface Props {
  open: boolean;
  title: string;
  /** The back button. A tap beside the box does nothing: it may hold what is shown only once. */
  onClose: () => void;
  onShow?: () => void;
  /** Stays in view below what scrolls. */
  buttons?: ReactNode;
  children: ReactNode;
}

/** A box that fades in over the middle of the dimmed screen, and scrolls where the screen is too low for it. */
export function DialogBox({ open, title, onClose, onShow, buttons, children }: Props) {
  const { colors } = useTheme();
  const insets = useWindowInsets();
  const bottom = Math.max(insets.bottom, useKeyboardHeight());
  return (
    <Window open={open} onClose={onClose} onShow={onShow}>
      <View style={[panelStyles.veil, { paddingTop: insets.top + 16, paddingBottom: bottom + 16 }]}>
        <View style={[panelStyles.dialog, { backgroundColor: colors.card, borderColor: colors.hair }]}>
          <ScrollView
            bounces={false}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={[styles.content, buttons !== undefined && styles.overButtons]}
          >
            <PanelText role="heading" tone="accent" style={panelStyles.dialogTitle}>
              {title}
            </PanelText>
            {children}
          </ScrollView>
          {buttons}
        </View>
      </View>
    </Window>
  );
}

const styles = StyleSheet.create({
  content: { padding: 18, gap: 12 },
  overButtons: { paddingBottom: 4 },
});
