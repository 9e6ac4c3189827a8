import { StyleSheet, View } from 'react-native';
import { premiumSiraCoz } from '@/core/members/directory-order';
import { premiumRehberMaddesi } from '@/core/members/packages';
import { fixed } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { ContactChips, YENILEME_MESAJI } from './contact';

const BILGI_MESAJI = 'Merhaba, üyelik paketleri (Premium) hakkında bilgi almak istiyorum.';

const ACILANLAR = [
  'Sınırsız ürün vitrini — fotoğraf, gram ve canlı fiyatla; tam mağaza sayfası',
  'Sınırsız hikâye — seni takip eden müşterilere bildirimle duyurulur, halkada önce',
  'Web sitesi ve Instagram bağlantın müşterilere açılır',
  'Ayrıntılı istatistik, ürün başına bakılma ve aylık rapor',
];

/** Stands in for the showcase where the package has none. `doldu`: a premium has run out. */
export function PremiumTanitimKarti({ paket, doldu = false }: { paket?: string | null; doldu?: boolean }) {
  const { odaInfo } = useApp();
  if (paket === 'premium' && !doldu)
    return (
      <Card title="★ Premium Üyelik">
        <Muted>
          Premium paketindesin. Ürün vitrini şu an bu pakette kapalı; ayrıntısı için bize yazman yeterli.
        </Muted>
        <ContactChips mesaj={BILGI_MESAJI} />
      </Card>
    );
  const rehber = premiumRehberMaddesi(premiumSiraCoz(odaInfo?.paketOzet));
  return (
    <Card title="★ Premium Üyelik">
      {doldu ? (
        <Muted tone="down" style={panelStyles.bold}>
          Premium süren doldu — vitrinin, hikâyelerin ve web sitesi / Instagram bağlantın şu an yayında değil;
          rehber kaydın ve iletişim bilgilerin açık. Yenilemek için bize yazman yeterli; ürünlerin silinmedi,
          yenileyince yeniden yayına girer.
        </Muted>
      ) : paket === 'yok' ? (
        <Muted>Şu an rehberde yalnız işletme adın görünüyor.</Muted>
      ) : (
        <Muted>
          Şu an <PanelText style={panelStyles.bold}>ÜYE</PanelText> paketindesin. Rehberde adın, adresin,
          telefonun ve çalışma saatlerin görünüyor; müşteri tek dokunuşla arar, WhatsApp’tan yazar ve yol
          tarifi alır. Takipçi sayını ve haftalık özetini panelde görürsün.
        </Muted>
      )}
      <PanelText style={styles.heading}>
        {doldu
          ? 'Yenileyince yeniden açılanlar:'
          : paket === 'yok'
            ? 'Premium’a geçince açılanlar:'
            : 'Premium’a geçince bunlara ek olarak:'}
      </PanelText>
      {[...ACILANLAR, `${rehber.bas} ${rehber.metin}`].map((line) => (
        <View key={line} style={styles.line}>
          <Muted aria-hidden style={styles.star}>
            ★
          </Muted>
          <Muted tone="ink" style={panelStyles.grow}>
            {line}
          </Muted>
        </View>
      ))}
      <ContactChips mesaj={doldu ? YENILEME_MESAJI : BILGI_MESAJI} />
    </Card>
  );
}

const styles = StyleSheet.create({
  heading: { fontSize: 14, fontWeight: '700' },
  line: { flexDirection: 'row', gap: 8 },
  star: { color: fixed.starGold },
});
