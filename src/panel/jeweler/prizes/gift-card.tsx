import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { Card } from '@/ui/card';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';

export function GiftCard({ title, children }: { title: string; children: ReactNode }) {
  const { colors } = useTheme();
  return (
    <Card look="gold">
      <View style={styles.head}>
        <Icon name="gift-outline" size={18} color={colors.accent} />
        <PanelText role="heading" tone="accent" style={[panelStyles.cardTitle, panelStyles.grow]}>
          {title}
        </PanelText>
      </View>
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({ head: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
