import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { quietly } from '@/core/base/async';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import type { NotificationPermission } from '@/platform/notifications/notifications';
import { bildirimIzniOku } from '@/shell/notifications/permission';
import { aylikRaporHatirlatmaAcik, aylikRaporHatirlatmaAyarla } from '@/shell/notifications/reminders';
import { useApp } from '@/shell/state/use-app';
import { Toggle } from '@/ui/controls/toggle';

/** It says when notifications are not allowed, but never asks for them. */
export function ReminderRow() {
  const { colors } = useApp();
  /** Null until it is read or chosen: a slow read must not undo a choice. */
  const [setting, setSetting] = useState<boolean | null>(null);
  const [izin, setIzin] = useState<NotificationPermission | null>(null);
  const on = setting ?? true;

  useEffect(() => {
    quietly(aylikRaporHatirlatmaAcik().then((stored) => setSetting((chosen) => chosen ?? stored)));
    quietly(bildirimIzniOku().then(setIzin));
  }, []);

  function turn(next: boolean) {
    setSetting(next);
    quietly(aylikRaporHatirlatmaAyarla(next));
  }

  return (
    <View style={[panelStyles.row, panelStyles.ruled, { borderTopColor: colors.hair }]}>
      <View style={panelStyles.grow}>
        <PanelText style={styles.title}>Her ayın 1'inde hatırlat</PanelText>
        <PanelText tone="inkDim" style={panelStyles.rowDetail}>
          {on && izin !== null && izin !== 'acik'
            ? 'Bildirim izni kapalı; hatırlatma gelmez. Ayarlar › Bildirimler’den açabilirsin.'
            : 'Saat 10:00’da “aylık raporun hazır” bildirimi'}
        </PanelText>
      </View>
      <Toggle label="Aylık raporu her ayın 1'inde hatırlat" value={on} onChange={turn} />
    </View>
  );
}

const styles = StyleSheet.create({ title: { fontSize: 14, fontWeight: '700' } });
