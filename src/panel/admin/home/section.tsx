import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PanelText } from '@/panel/kit/text';

export function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <PanelText role="heading" tone="inkFaint" style={styles.title}>
        {title}
      </PanelText>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 8 },
  title: { fontSize: 11, fontWeight: '800', letterSpacing: 1.4 },
});
