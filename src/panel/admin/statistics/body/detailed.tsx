import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type IstatistikV2Verisi, istatistikV2Al } from '@/core/api/admin/operations';
import { DAY_MS, trTakvimGunu } from '@/core/base/clock';
import { isRecord, type PlainRecord } from '@/core/base/readers';
import { serif } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { Chip } from '@/ui/controls/chip';
import { Press } from '@/ui/controls/press';
import { useTheme } from '@/ui/theme';
import { useNow } from '@/ui/use-now';
import type { TrendAlani } from '../charts/geometry';
import { AltinGunuSatirlari } from '../charts/gold-days';
import { YeniCihazGrafigi } from '../charts/new-devices';
import { TrendGrafigi } from '../charts/trend';
import { SurumDagilimi } from '../charts/versions';
import { eskiOlcumGunu, type IstatistikOlcumu, olcumZamani } from '../history';
import { istSayi, istYuzde } from '../numbers';
import { Bold, IstatistikSatir, IstEtiket, IstKutular, IstOran, Note, Ruled } from '../pieces';
import { Hero, HeroLine, Measured } from './hero';
import { RecentDetailed } from './recent';

interface Props {
  veri: IstatistikOlcumu;
  v2: IstatistikV2Verisi;
  onceki?: IstatistikOlcumu;
  gecmis: IstatistikOlcumu[];
}

const NOTES = [
  'Sayılan şey cihaz, kişi değil: yeniden kurulum yeni cihaz sayılır.',
  'Web önizlemesi sayılmaz.',
  'Cihaz kaydı açılışta en çok 20 saatte bir yazılır; “24 saat” sayısı o gün açanları bir miktar eksik sayar (7 ve 30 gün neredeyse etkilenmez).',
  'Mağaza indirme sayıları (Play Console / App Store Connect) farklıdır — bunlar uygulamayı açan cihazlar.',
];

export function IstatistikV2Govde({ veri, v2, onceki, gecmis }: Props) {
  const { colors } = useTheme();
  const now = useNow();
  const { cihaz, hesaplama } = v2;
  const eskiGun = eskiOlcumGunu(veri.guncellendi, now);
  const dayLabel = eskiGun ?? 'bugün';
  const day = trTakvimGunu(veri.guncellendi);
  const trendEnd = v2.gecmis.some(({ gun }) => gun === day) ? day : trTakvimGunu(veri.guncellendi - DAY_MS);

  const before = istatistikV2Al(onceki);
  const change = before && cihaz.aktif30g - before.cihaz.aktif30g;
  const since = onceki && olcumZamani(onceki.guncellendi, now);

  return (
    <View style={styles.body}>
      {hesaplama.kesik && (
        <Muted tone="down">
          Okuma sınırına ulaşıldı (<Bold>{istSayi(hesaplama.okunanCihaz)}</Bold> kayıt) — aktiflik, yeni cihaz
          ve sürüm sayıları eksik olabilir.
        </Muted>
      )}
      <Hero label="AKTİF CİHAZ · SON 30 GÜN" count={cihaz.aktif30g} change={change} write={istSayi}>
        <HeroLine>
          bugüne kadar <Bold>{istSayi(cihaz.toplam)}</Bold> cihazda açıldı
        </HeroLine>
        {cihaz.aktif30g > 0 && (
          <HeroLine>
            aktiflerde iPhone <Bold>%{istYuzde(cihaz.aktif30gIos, cihaz.aktif30g)}</Bold> · Android{' '}
            <Bold>%{istYuzde(cihaz.aktif30gAndroid, cihaz.aktif30g)}</Bold>
          </HeroLine>
        )}
        <Measured at={veri.guncellendi} now={now}>
          {change === 0 && ` · ${since} ölçümünden beri değişmedi`}
          {!!change && ` · fark ${since} ölçümüne göre`}
        </Measured>
      </Hero>

      <IstEtiket ilk>YENİ CİHAZ</IstEtiket>
      <IstKutular
        kutular={[
          { s: cihaz.yeniBugun, l: dayLabel },
          { s: cihaz.yeni7g, l: 'son 7 gün' },
          { s: cihaz.yeni30g, l: 'son 30 gün' },
        ]}
      />
      <YeniCihazGrafigi gunler={cihaz.yeniGunluk} sonEtiket={dayLabel} />

      <IstEtiket>KULLANIM</IstEtiket>
      <IstKutular
        kutular={[
          { s: cihaz.aktif24s, l: 'son 24 saatte' },
          { s: cihaz.aktif7g, l: 'son 7 günde' },
          { s: cihaz.aktif30g, l: 'son 30 günde' },
        ]}
      />
      <IstOran
        etiket="Yapışkanlık (günlük / aylık)"
        yuzde={istYuzde(cihaz.aktif24s, cihaz.aktif30g)}
        aciklama="Son 30 günde açanların son 24 saatte de açan payı."
      />

      <IstEtiket>GERİ DÖNÜŞ</IstEtiket>
      <Returning {...cihaz.geriDonus} />
      <Trend gecmis={v2.gecmis} bitis={trendEnd} />
      <Permissions {...v2} />
      <SurumDagilimi surumler={veri.surumler} etiketRengi={colors.ink} vurgu />
      {isRecord(veri.altinGunu) && <GoldDays ag={veri.altinGunu} />}
      <RecentDetailed gecmis={gecmis} now={now} />

      <View style={styles.notes}>
        {NOTES.map((note) => (
          <Note key={note}>• {note}</Note>
        ))}
        <Note>
          • Bu ölçüm son 32 günde görülen {istSayi(hesaplama.okunanCihaz)} kaydı okudu ·{' '}
          {istSayi(hesaplama.sureMs)} ms.
        </Note>
      </View>
    </View>
  );
}

function Returning({ kohort, donen }: { kohort: number; donen: number }) {
  if (kohort < 5)
    return (
      <Muted>
        Henüz az veri — 8–30 gün önce gelen <Bold>{kohort}</Bold> cihaz var; en az 5 olunca oran gösterilir.
      </Muted>
    );
  const percent = istYuzde(donen, kohort);
  return (
    <View
      accessible
      aria-label={`Geri dönüş yüzde ${percent}: 8 ila 30 gün önce gelen ${kohort} cihazdan ${donen} tanesi son 7 günde de açtı.`}
      style={panelStyles.row}
    >
      <PanelText tone="accent" style={styles.percent}>
        %{percent}
      </PanelText>
      <Muted style={panelStyles.grow}>
        8–30 gün önce gelen <Bold>{istSayi(kohort)}</Bold> cihazdan <Bold>{istSayi(donen)}</Bold> tanesi son 7
        günde de açtı.
      </Muted>
    </View>
  );
}

function Trend({ gecmis, bitis }: { gecmis: IstatistikV2Verisi['gecmis']; bitis: string }) {
  const [alan, setAlan] = useState<TrendAlani>('aktif30g');
  const chip = (own: TrendAlani, label: string, spoken: string) => (
    <Chip label={label} spoken={spoken} selected={alan === own} onPress={() => setAlan(own)} />
  );
  return (
    <>
      <View style={[styles.head, styles.trendHead]}>
        <IstEtiket ilk>TREND · SON 30 GÜN</IstEtiket>
        {gecmis.length >= 2 && (
          <View style={styles.chips}>
            {chip('aktif30g', '30 gün', 'Son 30 günde açanlar')}
            {chip('aktif24s', '24 saat', 'Son 24 saatte açanlar')}
          </View>
        )}
      </View>
      <TrendGrafigi gecmis={gecmis} alan={alan} bitis={bitis} />
    </>
  );
}

function Permissions({ cihaz, bildirim }: IstatistikV2Verisi) {
  return (
    <>
      <IstEtiket>BİLDİRİM İZNİ</IstEtiket>
      <IstOran
        etiket="Aktif cihazlarda izin"
        yuzde={istYuzde(bildirim.izinliAktif30g, cihaz.aktif30g)}
        aciklama={`Son 30 günde: açan ${istSayi(cihaz.aktif30g)} cihaz, bildirim izni olan ${istSayi(bildirim.izinliAktif30g)} cihaz (iki ayrı kayıt — oran yaklaşık).`}
      />
      <IstatistikSatir etiket="📣 Genel bildirim açık" deger={istSayi(bildirim.duyuruAcik)} />
      <IstatistikSatir etiket="📈 Fiyat bildirimi açık" deger={istSayi(bildirim.fiyatAcik)} />
      <Note>
        Bugüne kadar izin veren kayıt: <Bold>{istSayi(bildirim.izinli)}</Bold> (iPhone{' '}
        <Bold>{istSayi(bildirim.ios)}</Bold> · Android <Bold>{istSayi(bildirim.android)}</Bold>). Uygulamayı
        silenlerin kaydı, onlara giden ilk bildirim geri dönene kadar bu sayıda kalır (bildirimleri kapalıysa
        hiç silinmez); genel/fiyat sayıları tüm kayıtları kapsar.
      </Note>
    </>
  );
}

function GoldDays({ ag }: { ag: PlainRecord }) {
  const [open, setOpen] = useState(false);
  return (
    <Ruled>
      <Press aria-expanded={open} hitSlop={12} onPress={() => setOpen(!open)} style={styles.head}>
        <IstEtiket ilk>ALTIN GÜNÜ · SON 30 GÜN</IstEtiket>
        <Muted>
          <Bold>{istSayi(ag.cihaz)}</Bold>
          {` cihaz  ${open ? '▲' : '▼'}`}
        </Muted>
      </Press>
      {open && <AltinGunuSatirlari ag={ag} />}
    </Ruled>
  );
}

const styles = StyleSheet.create({
  body: { gap: 8 },
  percent: { fontFamily: serif, fontSize: 30, fontWeight: '700' },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 6,
  },
  trendHead: { marginTop: 6 },
  chips: { flexDirection: 'row', gap: 6 },
  notes: { gap: 3, marginTop: 6 },
});
