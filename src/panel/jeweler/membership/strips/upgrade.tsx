import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { davetMaddeleri } from '@/core/members/packages';
import { UYGULAMA_ADI } from '@/core/settings';
import { fixed } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Badge } from '@/ui/badge';
import { Button } from '@/ui/controls/button';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { useBizeYaz } from '../../offers/contact';

/** Offers premium to a member (`uye`), or to a shop that is only listed. */
export function UpgradeStrip({ uye }: { uye: boolean }) {
  const { colors } = useTheme();
  const [open, setOpen] = useState(false);
  return (
    <View style={[styles.strip, { backgroundColor: colors.card }]}>
      <Press
        spoken="Premium üyeliğe geç: İstatistik sekmesi ve aylık rapor. Premium paketinde neler var"
        aria-expanded={open}
        onPress={() => setOpen(!open)}
        style={styles.head}
      >
        <Icon name="stats-chart" size={18} color={colors.goldDim} />
        <View style={panelStyles.grow}>
          <PanelText style={styles.title}>Premium üyeliğe geç</PanelText>
          <PanelText tone="inkDim" style={panelStyles.rowDetail}>
            İstatistik sekmesi ve aylık rapor
          </PanelText>
        </View>
        <Badge solid label="★ PREMIUM" />
        <View style={open && styles.turned}>
          <Icon name="chevron-forward" size={16} color={colors.inkFaint} />
        </View>
      </Press>
      {open && <Offer uye={uye} />}
    </View>
  );
}

/** Reading matter: it follows the phone's font size all the way. */
function Offer({ uye }: { uye: boolean }) {
  const { odaInfo } = useApp();
  const { colors } = useTheme();
  const yaz = useBizeYaz();
  const message = `Merhaba, ${UYGULAMA_ADI} üyeliğimi Premium'a geçirmek istiyorum. Bilgi alabilir miyim?`;
  return (
    <View style={[panelStyles.ruled, styles.body, { borderTopColor: colors.hair }]}>
      <Text style={[styles.text, styles.bold, { color: colors.ink }]}>
        {uye ? 'Premium paketinde ÜYE’deki her şey, ayrıca:' : 'Premium paketinde:'}
      </Text>
      {davetMaddeleri(odaInfo?.paketOzet).premium.map(({ bas, metin }) => (
        <View key={bas} style={styles.bullet}>
          <Text aria-hidden style={[styles.text, { color: fixed.starGold }]}>
            ★
          </Text>
          <Text style={[styles.text, panelStyles.grow, { color: colors.inkDim }]}>
            <Text style={[styles.bold, { color: colors.ink }]}>{bas}</Text> {metin}
          </Text>
        </View>
      ))}
      <Button
        look="whatsapp"
        icon="logo-whatsapp"
        label="Premium’a geçmek için bize yaz"
        spoken="Premium üyeliğe geçmek için WhatsApp'tan bize yaz"
        onPress={() => yaz(message)}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { borderWidth: 1, borderColor: fixed.gold, borderRadius: 16 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12, paddingRight: 8 },
  title: { fontSize: 14, fontWeight: '700' },
  turned: { transform: [{ rotate: '90deg' }] },
  body: { gap: 7, marginHorizontal: 12, paddingBottom: 12 },
  bullet: { flexDirection: 'row', gap: 8 },
  text: { fontSize: 13, lineHeight: 19 },
  bold: { fontWeight: '700' },
  button: { marginTop: 6 },
});
