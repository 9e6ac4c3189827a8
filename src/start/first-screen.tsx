import { StyleSheet, View } from 'react-native';
import { PricesPage } from '@/prices/prices-screen';
import { AppHeader } from '@/shell/frame/app-header';
import { PlaceholderRow, StripFrame } from '@/stories/strip/frame';
import { StatusBar } from '@/ui/screen/status-bar';
import { useTheme } from '@/ui/theme';

/**
 * A picture of the first tab's gold prices: touches go through to the tab that comes beneath, and a screen reader waits
 * for that one, or it would meet everything twice. It is drawn before there is a router, so nothing in it may ask for one.
 */
export function FirstScreen() {
  const { colors } = useTheme();
  return (
    <View aria-hidden style={[styles.ekran, { backgroundColor: colors.appBg }]}>
      <StatusBar style="light" />
      <AppHeader />
      <StripFrame>
        <PlaceholderRow />
      </StripFrame>
      <PricesPage sayfa="altin" piyasaAcik={false} sec={() => undefined} />
    </View>
  );
}

const styles = StyleSheet.create({
  ekran: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
});
