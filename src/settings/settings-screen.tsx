import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { quietly } from '@/core/base/async';
import { DavetGirisKarti } from '@/referrals/cards/entry-card';
import { useAltBarPayi } from '@/shell/frame/tab-bar';
import { davetKayit } from '@/shell/invites/invites';
import { useBildirimIzni } from '@/shell/notifications/use-permission';
import { useApp } from '@/shell/state/use-app';
import { useTheme } from '@/ui/theme';
import { useInSight } from '@/ui/use-in-sight';
import { useOnChange } from '@/ui/use-on-change';
import { shared } from './kit';
import { AlarmGecmisi } from './notifications/alarm-history';
import { Alarmlar } from './notifications/alarms';
import { Bildirimler } from './notifications/switches';
import { useAlarmLists } from './notifications/use-alarm-lists';
import { useChoices } from './notifications/use-choices';
import { FiyatlarHakkinda, Hakkinda } from './tab/about';
import { Uygulama } from './tab/app-links';
import { Gorunum } from './tab/appearance';
import { BizeUlasin } from './tab/contact-card';
import { Verilerim } from './tab/my-data';
import { WidgetSheet } from './tab/widget-sheet';

export function AyarlarScreen() {
  const { kuyumcuMu } = useApp();
  const { colors } = useTheme();
  const tabBar = useAltBarPayi();
  const choices = useChoices();
  const permission = useBildirimIzni();
  const lists = useAlarmLists();
  const [widgetOpen, setWidgetOpen] = useState(false);

  const look = () => {
    quietly(choices.read());
    quietly(permission.oku());
    lists.check();
    quietly(davetKayit());
  };
  useInSight(look);
  useOnChange(kuyumcuMu, look);

  return (
    <View style={[styles.fill, { backgroundColor: colors.appBg }]}>
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: tabBar + 40 }]}>
        <BizeUlasin />
        <DavetGirisKarti />
        <Gorunum />
        <Bildirimler choices={choices} permission={permission} />
        <Alarmlar alarmlar={lists.alarmlar} failed={lists.failed} remove={lists.remove} />
        <AlarmGecmisi gecmis={lists.gecmis} />
        <Verilerim />
        <Uygulama openWidgetSheet={() => setWidgetOpen(true)} />
        <Hakkinda />
        <FiyatlarHakkinda />
        <Text style={[shared.small, styles.footNote, { color: colors.inkFaint }]}>
          Fiyatlar bilgilendirme amaçlıdır; yatırım tavsiyesi değildir.
        </Text>
      </ScrollView>
      <WidgetSheet open={widgetOpen} onClose={() => setWidgetOpen(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { width: '100%', maxWidth: 640, alignSelf: 'center', padding: 16, gap: 20 },
  footNote: { textAlign: 'center' },
});
