import { useIsFocused } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fixed } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText, type Tone } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Icon, type IconName } from '@/ui/icon';

interface Props {
  baslik?: string;
  altBaslik?: string;
  kartGoster?: () => void;
  hesapDegistir?: () => void;
  kapat: () => void;
}

export function PanelUstCubuk({ baslik, altBaslik, kartGoster, hesapDegistir, kapat }: Props) {
  const { colors, isDark } = useApp();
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
          <Pill
            icon="expand-outline"
            label="Kartı göster"
            spoken="Dijital üye kartını tam ekran göster"
            tone="goldDim"
            frame={fixed.gold}
            onPress={kartGoster}
          />
        )}
        {hesapDegistir && (
          <Pill
            icon="swap-horizontal"
            label="Hesap"
            spoken="Hesap değiştir: bu telefondaki öbür hesaba şifresiz geç"
            tone="accent"
            frame={colors.accent}
            onPress={hesapDegistir}
          />
        )}
        <Pressable
          role="button"
          aria-label="Paneli kapat"
          hitSlop={6}
          onPress={kapat}
          style={({ pressed }) => [
            styles.close,
            { backgroundColor: colors.card, borderColor: colors.hair },
            pressed && panelStyles.dimmed,
          ]}
        >
          <Icon name="close" size={20} color={colors.inkDim} />
        </Pressable>
      </View>
    </View>
  );
}

interface PillProps {
  icon: IconName;
  label: string;
  spoken: string;
  tone: Tone;
  frame: string;
  onPress: () => void;
}

function Pill({ icon, label, spoken, tone, frame, onPress }: PillProps) {
  const { colors } = useApp();
  return (
    <Pressable
      role="button"
      aria-label={spoken}
      hitSlop={4}
      onPress={onPress}
      style={({ pressed }) => [styles.pill, { borderColor: frame }, pressed && panelStyles.dimmed]}
    >
      <Icon name={icon} size={15} color={colors[tone]} />
      <PanelText tone={tone} numberOfLines={1} style={styles.pillLabel}>
        {label}
      </PanelText>
    </Pressable>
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
  pill: {
    flexShrink: 1,
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    borderWidth: 1,
    borderRadius: 18,
    paddingHorizontal: 11,
  },
  pillLabel: { flexShrink: 1, fontSize: 12.5, fontWeight: '700' },
  close: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 18,
  },
});
