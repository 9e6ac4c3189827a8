import { StatusBar } from 'expo-status-bar';
import { StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { PricesPage } from '@/prices/prices-screen';
import { AppHeader } from '@/shell/frame/app-header';
import { useApp } from '@/shell/state/use-app';
import { PlaceholderRow, StripFrame } from '@/stories/strip/frame';

const KENARSIZ = { top: 0, right: 0, bottom: 0, left: 0 };

/**
 * The gold prices as the first tab shows them, to be read and not yet to be touched. The router and the other screens
 * load behind them. A screen reader waits for the tab itself, or it would meet everything twice.
 */
export function FirstScreen() {
  const { colors } = useApp();
  return (
    <SafeAreaInsetsContext value={initialWindowMetrics?.insets ?? KENARSIZ}>
      <View aria-hidden style={[styles.ekran, { backgroundColor: colors.appBg }]}>
        <StatusBar style="light" />
        <AppHeader />
        <StripFrame>
          <PlaceholderRow />
        </StripFrame>
        <PricesPage sayfa="altin" piyasaAcik={false} sec={() => undefined} />
      </View>
    </SafeAreaInsetsContext>
  );
}

const styles = StyleSheet.create({
  ekran: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
});
