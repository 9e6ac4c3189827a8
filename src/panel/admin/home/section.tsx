import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Caption } from '@/ui/text/caption';

export function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Caption role="heading" tone="inkFaint">
        {title}
      </Caption>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 8 } });
