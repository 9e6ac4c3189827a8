import { router, useIsFocused, useLocalSearchParams } from 'expo-router';
import { useNavigationState } from 'expo-router/react-navigation';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { readText } from '@/core/base/readers';
import { grupKimligiMi } from '@/core/goldday/group';
import { altinGunuPencereMi } from '@/shell/navigation/gold-day-route';
import { useLeave } from '@/ui/screen/use-leave';
import { useTheme } from '@/ui/theme';
import { AltinGunuEkrani } from './gold-day-screen';

/**
 * Where links and notifications about gold days arrive. Over the tabs it moves on to the gold-day tab; over any other
 * screen it shows the gold days itself, so that the user comes back to where he was.
 */
export function AltinGunuYonlendirme() {
  const routes = useNavigationState((state) => state.routes);
  const [pencere] = useState(() => altinGunuPencereMi(routes));
  const kapat = useLeave('/');
  return pencere ? <AltinGunuEkrani kapat={kapat} /> : <IntoTheTab />;
}

function IntoTheTab() {
  const { colors } = useTheme();
  const focused = useIsFocused();
  const params = useLocalSearchParams();
  const katil = readText(params.katil);
  const grup = readText(params.grup);

  // Only in front: from under the intro it would close the intro too.
  useEffect(() => {
    if (!focused) return;
    router.dismissTo({
      pathname: '/gunler',
      params: { ...(katil && { katil }), ...(grupKimligiMi(grup) && { grup }) },
    });
  }, [focused, katil, grup]);

  return <View style={{ flex: 1, backgroundColor: colors.appBg }} />;
}
