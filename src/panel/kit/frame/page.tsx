import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText, TextLink } from '@/panel/kit/text';
import { useKeyboardRoom } from '@/ui/screen/use-keyboard';
import { useTheme } from '@/ui/theme';
import { Waiting } from '@/ui/waiting';

/** A column of cards that fills the window and scrolls. */
export function Page({ children }: { children: ReactNode }) {
  const { colors } = useTheme();
  const insets = useSafeAreaInsets();
  const keyboardRoom = useKeyboardRoom();
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      {...keyboardRoom}
      style={[keyboardRoom.style, { backgroundColor: colors.appBg2 }]}
      contentContainerStyle={[
        panelStyles.content,
        { paddingTop: insets.top + 18, paddingBottom: insets.bottom + 24 },
      ]}
    >
      {children}
    </ScrollView>
  );
}

/** A page's title and its way out; `children` stand between them. */
export function PageHead(props: { title: string; onClose: () => void; children?: ReactNode }) {
  return (
    <View style={panelStyles.row}>
      <PanelText role="heading" tone="accent" style={[panelStyles.pageTitle, panelStyles.grow]}>
        {props.title}
      </PanelText>
      {props.children}
      <TextLink label="Kapat ✕" spoken="Kapat" tone="inkDim" onPress={props.onClose} />
    </View>
  );
}

export function Spinner() {
  const { colors } = useTheme();
  return <Waiting spoken="Yükleniyor" color={colors.accent} style={styles.spinner} />;
}

const styles = StyleSheet.create({ spinner: { paddingVertical: 24 } });
