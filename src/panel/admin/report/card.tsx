import { StyleSheet, View } from 'react-native';
import { getAdminJewelers, getJewelersStats } from '@/core/api/admin/accounts';
import { bildir } from '@/panel/kit/dialogs';
import { hataMesaji } from '@/panel/kit/errors';
import { useGrowingCount } from '@/panel/kit/frame/use-growing-count';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { whatsappAc } from '@/platform/links/links';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Chip } from '@/ui/controls/chip';
import { useTheme } from '@/ui/theme';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';
import { type HaftalikRaporSatiri, haftalikRaporMetni, haftalikRaporSatirlari } from './report';

/** Rows of a few words: more of them than of cards. */
const FIRST = 30;

/** The figures are worth showing also without the member list, which has the telephone numbers. */
async function loadReport(token: string) {
  const [{ items }, kayitlar] = await Promise.all([
    getJewelersStats(token),
    getAdminJewelers(token).catch(() => null),
  ]);
  return { satirlar: haftalikRaporSatirlari(items, kayitlar ?? []), listFailed: kayitlar === null };
}

export function HaftalikRaporKarti() {
  const { adminToken } = useApp();
  const { colors } = useTheme();
  const { value: rapor, error, reload } = useLoad(adminToken, loadReport);
  useInSight(reload, false);

  const { drawn, end } = useGrowingCount('', rapor?.satirlar.length ?? 0, FIRST);

  function send(satir: HaftalikRaporSatiri) {
    if (rapor?.listFailed) bildir('Olmadı', 'Kuyumcu listesi alınamadı');
    else if (satir.tel || satir.wa) whatsappAc(satir.wa, satir.tel ?? '', haftalikRaporMetni(satir));
    else bildir('Telefon yok', `${satir.ad} için kayıtlı telefon bulunamadı.`);
  }

  return (
    <Card title="📊 Haftalık Kuyumcu Raporu">
      <Muted>
        Son 7 günün özeti. Her satırdaki düğme, o kuyumcuya özel raporu WhatsApp'ta hazır açar — göndermeden
        önce okuyabilirsin.
      </Muted>
      {error && <Muted tone="down">{hataMesaji(error)}</Muted>}
      {!rapor && !error && <Muted tone="inkFaint">Yükleniyor…</Muted>}
      {rapor?.satirlar.length === 0 && <Muted tone="inkFaint">Aktif üye kuyumcu yok.</Muted>}
      {rapor?.satirlar.slice(0, drawn).map((satir) => (
        <View
          key={satir.id}
          style={[panelStyles.row, panelStyles.ruled, styles.row, { borderTopColor: colors.hair }]}
        >
          <View style={styles.shop}>
            <PanelText numberOfLines={2} style={panelStyles.rowTitle}>
              {satir.ad}
            </PanelText>
            <PanelText tone={satir.view === 0 ? 'inkFaint' : 'inkDim'} style={panelStyles.rowDetail}>
              {satir.view === 0
                ? 'bu hafta görüntülenme yok'
                : `${satir.view} görüntülenme · ${satir.ulasan} ulaşan`}
            </PanelText>
          </View>
          <Chip
            label="Rapor gönder"
            spoken={`Rapor gönder: ${satir.ad}`}
            tone="accent"
            onPress={() => send(satir)}
          />
        </View>
      ))}
      {end}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexWrap: 'wrap' },
  /** Where a name would be cut, the button goes under it. */
  shop: { flexGrow: 1, flexShrink: 1, flexBasis: 120, gap: 2 },
});
