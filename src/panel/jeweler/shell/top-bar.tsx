import { useIsFocused } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fixed } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { Chip } from '@/ui/controls/chip';
import { Close } from '@/ui/controls/close';
import { Icon } from '@/ui/icon';
import { StatusBar } from '@/ui/screen/status-bar';
import { useTheme } from '@/ui/theme';

interface Props {
  baslik?: string;
  altBaslik?: string;
  kartGoster?: () => void;
  hesapDegistir?: () => void;
  kapat: () => void;
}

export function PanelUstCubuk({ baslik, altBaslik, kartGoster, hesapDegistir, kapat }: Props) {
  const { colors, isDark } = useTheme();
  const paddingTop = useSafeAreaInsets().top + 4;
  const focused = useIsFocused();
  return (
    <View style={{ paddingTop }}>
      {focused && <StatusBar style={isDark ? 'light' : 'dark'} />}
      <View style={styles.bar}>
        <View style={styles.titles}>
          {!!baslik && (
            <PanelText role="heading" tone="accent" numberOfLines={1} style={panelStyles.pageTitle}>
              {baslik}
            </PanelText>
          )}
          {!!altBaslik && (
            <PanelText tone="inkDim" numberOfLines={1} style={styles.subtitle}>
              {altBaslik}
            </PanelText>
          )}
        </View>
        {kartGoster && (
          <Chip
            oneLine
            label="Kartı göster"
            spoken="Dijital üye kartını tam ekran göster"
            tone="goldDim"
            before={<Icon name="expand-outline" size={15} color={colors.goldDim} />}
            onPress={kartGoster}
            style={[styles.pill, { borderColor: fixed.gold }]}
          />
        )}
        {hesapDegistir && (
          <Chip
            oneLine
            label="Hesap"
            spoken="Hesap değiştir: bu telefondaki öbür hesaba şifresiz geç"
            tone="accent"
            before={<Icon name="swap-horizontal" size={15} color={colors.accent} />}
            onPress={hesapDegistir}
            style={styles.pill}
          />
        )}
        <Close framed spoken="Paneli kapat" onPress={kapat} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 4,
  },
  titles: { flex: 1 },
  subtitle: { fontSize: 11.5, marginBottom: 4 },
  pill: { flexShrink: 1 },
});
