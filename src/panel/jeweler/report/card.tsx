import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { kuyumcuHikayeleri } from '@/core/api/jeweler';
import { raporSayi } from '@/core/members/monthly-report';
import type { VitrinUrunu } from '@/core/members/showcase';
import type { MagazaIstatistigi } from '@/core/members/statistics';
import { Heading } from '@/panel/kit/pieces';
import { StatBox } from '@/panel/kit/stat-box';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { PUSH_DESTEKLI } from '@/shell/notifications/permission';
import { useApp } from '@/shell/state/use-app';
import { Badge } from '@/ui/badge';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { useLoad } from '@/ui/use-load';
import { strong } from '../statistics/lines';
import { Place, RowName, Sentence } from '../statistics/pieces';
import { ReminderRow } from './reminder-row';
import { PaylasModal } from './share-dialog';
import { type AylikRapor, aylikRaporOzeti, raporKutulari } from './summary';

interface Props {
  stats: MagazaIstatistigi;
  urunler: readonly VitrinUrunu[];
  anaHesap: boolean;
}

export function AylikRaporKarti({ stats, urunler, anaHesap }: Props) {
  const { jewelerToken, jeweler, vekil } = useApp();
  // When the stories can't be read, the report is complete without them.
  const hikayeler = useLoad(jewelerToken, (token) => kuyumcuHikayeleri(token));
  const [sharing, setSharing] = useState(false);
  const ozet = aylikRaporOzeti(stats, urunler, hikayeler.value?.istatistik);
  return (
    <Card>
      <View>
        <View style={panelStyles.row}>
          <PanelText role="heading" tone="accent" style={[panelStyles.cardTitle, panelStyles.grow]}>
            Aylık raporum
          </PanelText>
          <Badge label="Son 30 gün" />
        </View>
        <Muted>{ozet.donemYazi}</Muted>
      </View>
      {ozet.bos ? (
        <Muted>
          Son 30 günde henüz hareket yok. Mağazan görüntülendikçe ve müşteriler sana ulaştıkça rapor burada
          dolacak.
        </Muted>
      ) : (
        <>
          <Figures ozet={ozet} />
          <Button
            label="📤 Görsel olarak paylaş"
            spoken="Aylık raporu görsel olarak paylaş"
            busy={hikayeler.loading}
            busyLabel="Hazırlanıyor…"
            onPress={() => setSharing(true)}
          />
        </>
      )}
      {PUSH_DESTEKLI && anaHesap && !vekil && <ReminderRow />}
      {sharing && (
        <PaylasModal
          ozet={ozet}
          magaza={jeweler?.name ?? ''}
          logo={jeweler?.logo}
          kapat={() => setSharing(false)}
        />
      )}
    </Card>
  );
}

function Figures({ ozet }: { ozet: AylikRapor }) {
  const { gor, ulasan, enYogunGun, enCokBakilan } = ozet;
  return (
    <>
      <View>
        <View accessible style={styles.viewers}>
          <PanelText tone="accent" style={styles.big}>
            {raporSayi(gor)}
          </PanelText>
          <PanelText style={styles.text}>kişi mağazanı görüntüledi</PanelText>
        </View>
        {ulasan > 0 && <Sentence line={[strong(`${raporSayi(ulasan)} kişi`), ' seninle iletişime geçti']} />}
      </View>
      <View style={styles.grid}>
        {raporKutulari(ozet).map(({ ad, deger }) => (
          <View key={ad} style={styles.cell}>
            <StatBox value={raporSayi(deger)} label={ad} />
          </View>
        ))}
      </View>
      {enYogunGun && (
        <View style={[styles.row, styles.apart]}>
          <Heading>EN YOĞUN GÜN</Heading>
          <PanelText tone="accent" style={panelStyles.rowTitle}>
            {enYogunGun}
          </PanelText>
        </View>
      )}
      {enCokBakilan.length > 0 && (
        <View style={styles.products}>
          <Heading>EN ÇOK BAKILAN ÜRÜNLER</Heading>
          {enCokBakilan.map(({ id, ad, n, gizli }, i) => (
            <View key={id} accessible style={styles.row}>
              <Place n={i + 1} />
              <RowName name={ad} hidden={gizli} />
              <PanelText style={styles.count}>{raporSayi(n)}</PanelText>
            </View>
          ))}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  viewers: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  big: { fontSize: 34, fontWeight: '800', fontVariant: ['tabular-nums'] },
  text: { fontSize: 14 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  cell: { flexDirection: 'row', flexBasis: '30%', flexGrow: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  apart: { justifyContent: 'space-between' },
  products: { gap: 6 },
  count: { fontSize: 13.5, fontWeight: '700', fontVariant: ['tabular-nums'] },
});
