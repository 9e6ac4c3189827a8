import { StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { PricesPage } from '@/prices/prices-screen';
import { AppHeader } from '@/shell/frame/app-header';
import { PlaceholderRow, StripFrame } from '@/stories/strip/frame';
import { StatusBar } from '@/ui/screen/status-bar';
import { useTheme } from '@/ui/theme';

const KENARSIZ = { top: 0, right: 0, bottom: 0, left: 0 };

/**
 * A picture of the first tab's gold prices: touches go through to the tab that comes beneath, and a screen reader waits
 * for that one, or it would meet everything twice. It is drawn before there is a router, so nothing in it may ask for one.
 */
export function FirstScreen() {
  const { colors } = useTheme();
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
