import { useEffect } from 'react';
import { DeviceEventEmitter, StyleSheet, View } from 'react-native';
import { getUpcomingRenewals } from '@/core/api/admin/accounts';
import { ADMIN_OZET_OLAY } from '@/panel/kit/changes/summary-events';
import { Bold, Note, starColor } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { whatsappAc } from '@/platform/links/links';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Chip } from '@/ui/controls/chip';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';
import { hatirlatmaMetni, type YaklasanYenileme, yenilemeDurumu } from './rules';

const load = async (token: string) =>
  (await getUpcomingRenewals(token, 30, true)).map((item) => ({ name: '', ...item })) as YaklasanYenileme[];

/** The memberships that end within 30 days, each with a ready reminder. */
export function YaklasanYenilemeler() {
  const { adminToken } = useApp();
  const { value: items = [], reload } = useLoad(adminToken, load);
  useEffect(() => {
    const subscription = DeviceEventEmitter.addListener(ADMIN_OZET_OLAY, reload);
    return () => subscription.remove();
  }, [reload]);
  useInSight(reload, false);

  if (items.length === 0) return null;
  return (
    <Card title={`⏳ Yaklaşan Yenilemeler (${items.length})`}>
      {items.map((item) => (
        <View key={item.id} style={panelStyles.row}>
          <View style={panelStyles.grow}>
            <PanelText numberOfLines={1} style={styles.name}>
              <Bold color={starColor(item.membership !== 'standart')}>★ </Bold>
              {item.name}
            </PanelText>
            <Note tone="down" amber={item.daysLeft > 7}>
              {yenilemeDurumu(item)}
            </Note>
          </View>
          <Chip
            label="📲 Hatırlat"
            spoken={`Hatırlat: ${item.name}`}
            onPress={() => whatsappAc(item.whatsapp, item.phone, hatirlatmaMetni(item))}
          />
        </View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({ name: { fontSize: 14, fontWeight: '600' } });
