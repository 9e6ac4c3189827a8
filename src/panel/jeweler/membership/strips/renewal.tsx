import { StyleSheet, View } from 'react-native';
import type { PaketBilgisi } from '@/core/members/packages';
import { GELISTIRICI_TEL, UYGULAMA_ADI } from '@/core/settings';
import { fixed } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { whatsappAc } from '@/platform/links/links';
import { useApp } from '@/shell/state/use-app';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { type UyelikDurumu, yenileMetni } from '../status';

/** The membership ends soon, or has ended. */
export function RenewalStrip({
  durum,
  paketBilgi,
}: {
  durum: UyelikDurumu;
  paketBilgi: PaketBilgisi | null;
}) {
  const { jeweler } = useApp();
  const { colors } = useTheme();
  const { baslik, alt } = yenileMetni(durum, paketBilgi);
  const critical = durum.seviye === 'kritik';
  const tone = critical ? 'down' : 'goldDim';
  const edge = critical ? colors.down : fixed.gold;
  const kind = durum.tur === 'premium' ? 'premium ' : '';
  const as = jeweler?.name ? `${jeweler.name} olarak ` : '';
  const message = `Merhaba, ${as}${UYGULAMA_ADI} ${kind}üyeliğimi yenilemek istiyorum.`;
  return (
    <Press
      spoken={`${baslik}. ${alt}. Yenilemek için WhatsApp'tan yaz`}
      onPress={() => whatsappAc(GELISTIRICI_TEL, GELISTIRICI_TEL, message)}
      style={[styles.strip, { borderColor: edge, backgroundColor: `${edge}14` }]}
    >
      <Icon name="time-outline" size={22} color={colors[tone]} />
      <View style={panelStyles.grow}>
        <PanelText style={styles.title}>{baslik}</PanelText>
        <PanelText tone={tone} style={panelStyles.rowDetail}>
          {alt}
        </PanelText>
      </View>
      <View style={styles.pill}>
        <Icon name="logo-whatsapp" size={15} color="#fff" />
        <PanelText style={styles.action}>Yenile</PanelText>
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderWidth: 1,
    borderRadius: 16,
    padding: 12,
  },
  title: { fontSize: 14, fontWeight: '700' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    borderRadius: 999,
    paddingHorizontal: 11,
    paddingVertical: 7,
    backgroundColor: fixed.whatsapp,
  },
  action: { fontSize: 13, fontWeight: '700', color: '#fff' },
});
