import { Tabs } from 'expo-router/js-tabs';
import type { ColorValue } from 'react-native';
import { useApp } from '@/shell/state/use-app';
import { Icon, type IconName } from '@/ui/icon';
import { TabScene } from '@/ui/screen/tab-scene';
import { CoverableTab } from '@/ui/sheet/covered';
import { useTheme } from '@/ui/theme';
import { AppHeader } from './app-header';
import { AltBar } from './tab-bar';

const tab = (title: string, focusedIcon: IconName, icon: IconName = focusedIcon) => ({
  title,
  tabBarIcon: ({ focused, color, size }: { focused: boolean; color: ColorValue; size: number }) => (
    <Icon name={focused ? focusedIcon : icon} size={size} color={color as string} />
  ),
});

const FIYATLAR = tab('Fiyatlar', 'trending-up');
const KUYUMCULAR = tab('Kuyumcular', 'diamond', 'diamond-outline');
const ALTIN_GUNU = tab('Altın Günü', 'people', 'people-outline');
const HIZLI_HESAP = tab('Hızlı Hesap', 'calculator', 'calculator-outline');
const BIRIKIMIM = tab('Birikimim', 'wallet', 'wallet-outline');
const AYARLAR = tab('Ayarlar', 'settings', 'settings-outline');

const header = () => (
  <TabScene>
    <AppHeader />
  </TabScene>
);

export function TabsLayout() {
  const { kuyumcuMu } = useApp();
  const { colors } = useTheme();
  return (
    <Tabs
      tabBar={(props) => <AltBar {...props} />}
      screenLayout={({ children }) => (
        <CoverableTab>
          <TabScene fill>{children}</TabScene>
        </CoverableTab>
      )}
      screenOptions={{ header, sceneStyle: { backgroundColor: colors.appBg } }}
    >
      <Tabs.Screen name="index" options={FIYATLAR} />
      <Tabs.Screen name="rehber" options={KUYUMCULAR} />
      <Tabs.Screen name="gunler" options={kuyumcuMu ? { ...ALTIN_GUNU, href: null } : ALTIN_GUNU} />
      <Tabs.Screen name="hesapla" options={kuyumcuMu ? HIZLI_HESAP : BIRIKIMIM} />
      <Tabs.Screen name="ayarlar" options={AYARLAR} />
    </Tabs>
  );
}
