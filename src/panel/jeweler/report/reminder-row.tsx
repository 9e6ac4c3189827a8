import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { quietly } from '@/core/base/async';
import { panelStyles } from '@/panel/kit/styles';
import type { NotificationPermission } from '@/platform/notifications/notifications';
import { bildirimIzniOku } from '@/shell/notifications/permission';
import { aylikRaporHatirlatmaAcik, aylikRaporHatirlatmaAyarla } from '@/shell/notifications/reminders';
import { SwitchRow } from '@/ui/controls/switch-row';
import { useTheme } from '@/ui/theme';

/** It says when notifications are not allowed, but never asks for them. */
export function ReminderRow() {
  const { colors } = useTheme();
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
    <View style={[panelStyles.ruled, { borderTopColor: colors.hair }]}>
      <SwitchRow
        title="Her ayın 1'inde hatırlat"
        label="Aylık raporu her ayın 1'inde hatırlat"
        detail={
          on && izin !== null && izin !== 'acik'
            ? 'Bildirim izni kapalı; hatırlatma gelmez. Ayarlar › Bildirimler’den açabilirsin.'
            : 'Saat 10:00’da “aylık raporun hazır” bildirimi'
        }
        value={on}
        onChange={turn}
      />
    </View>
  );
}
