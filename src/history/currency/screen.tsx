import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { dovizAlarmKodu } from '@/core/alarms/record';
import { quietly } from '@/core/base/async';
import { positiveNumber, readText } from '@/core/base/readers';
import { type DovizTanimi, dovizTanimi } from '@/core/rates/currencies';
import { dovizDipnot, trGunu, yuzdeYaz } from '@/core/rates/document';
import { tied } from '@/core/text/tied';
import { Grafik } from '@/history/chart/charts';
import { degisimYaz } from '@/history/chart/series';
import { tarihAdi } from '@/history/days';
import { EmptySheet, PriceSheet, useChartWidth } from '@/history/sheet/frame';
import { ChartBox, NoChart, RangeTabs, SheetRetry, SheetText, yonRengi } from '@/history/sheet/pieces';
import { KapaliTabela } from '@/prices/signs/signs';
import { dovizAlarmlariAyikla } from '@/shell/alarms/currency-alarms';
import { dovizHatasi, useDoviz, useDovizDunku, useDovizFarkDamgasi } from '@/shell/live/rates-store';
import { useFreshRates } from '@/shell/live/use-fresh-rates';
import { useApp } from '@/shell/state/use-app';
import { useLoad } from '@/ui/use-load';
import { useNow } from '@/ui/use-now';
import { useOnChange } from '@/ui/use-on-change';
import { useStore } from '@/ui/use-store';
import { AlarmKarti } from '../alarm-card/alarm-card';
import type { AlarmCardProps } from '../alarm-card/use-alarm-card';
import { gecmisGetir } from './closings';
import { CurrencyTitle, CurrentRate } from './rate';
import { gecmisSatiri, guncelKur, kurGrafigi } from './rules';
import { fiyatOkunan, fiyatYaz } from './texts';

const RANGES = [7, 30, 90];

export function DovizGecmisi() {
  const { kod, esik, yon, taraf } = useLocalSearchParams();
  const tanim = dovizTanimi(readText(kod));
  // The rate store fetches as soon as it is used: an unknown code never gets that far.
  if (!tanim) {
    return (
      <EmptySheet
        title="Bu kur listede yok"
        text="Döviz listesindeki bir satıra uzun basarak geçmişini görebilirsin."
      />
    );
  }
  return <CurrencySheet tanim={tanim} onDeger={{ esik, yon, taraf }} />;
}

function CurrencySheet({ tanim, onDeger }: { tanim: DovizTanimi; onDeger: AlarmCardProps['onDeger'] }) {
  const { yayin } = useApp();
  const doviz = useDoviz();
  const now = useNow();
  const failed = useStore(dovizHatasi);
  useFreshRates();
  const guncel = guncelKur(tanim.k, doviz, useDovizDunku(), now);
  const { kur } = guncel;

  const { kurlar, eski } = doviz;
  const durdu = yayin.durum === 'durduruldu' && yayin.alarmDurdur !== false;
  useEffect(() => quietly(dovizAlarmlariAyikla(kurlar, { eski, durdu })), [kurlar, eski, durdu]);

  return (
    <PriceSheet>
      <CurrencyTitle tanim={tanim} />
      {yayin.durum === 'kapali' && yayin.tabela && <KapaliTabela yayin={yayin} />}
      <CurrentRate kod={tanim.k} loading={!kurlar} {...guncel} />
      <RateHistory
        tanim={tanim}
        satis={kur?.satis ?? null}
        old={eski || failed || guncel.durum?.bayat === true}
        now={now}
      />
      {kur && dovizAlarmKodu(tanim.k) && (
        <AlarmKarti
          key={tanim.k}
          kod={tanim.k}
          ad={tanim.ad}
          satis={kur.satis}
          alis={positiveNumber(kur.alis)}
          onDeger={onDeger}
        />
      )}
      <SheetText size={11.5} style={styles.footnote}>
        {`Günlük kapanış, o günün son kaydıdır. ${dovizDipnot(doviz.duzenlendi)} Fiyatlar bilgilendirme amaçlıdır; yatırım tavsiyesi değildir.`}
      </SheetText>
    </PriceSheet>
  );
}

interface HistoryProps {
  tanim: DovizTanimi;
  satis: number | null;
  old: boolean;
  now: number;
}

function RateHistory({ tanim, satis, old, now }: HistoryProps) {
  const kod = tanim.k;
  const width = useChartWidth();
  const [days, setDays] = useState(30);
  const [retries, setRetries] = useState(0);
  const { value: gecmis, error, reload } = useLoad(`${kod}:${days}:${retries}`, () => gecmisGetir(kod, days));
  // Other spreads make other closings, and midnight one more; the chart stays until they are there.
  useOnChange(`${useDovizFarkDamgasi()} ${trGunu(now)}`, reload);

  const grafik = kurGrafigi(gecmis, satis);
  const degisim = grafik?.donemDegisim;
  const line = tied(gecmisSatiri({ gecmis, failed: error !== null, days, satis, old }, now));
  const retry = () => setRetries(retries + 1);
  return (
    <>
      {grafik && <SheetText>{line}</SheetText>}
      {grafik && error && <SheetRetry onPress={retry} />}
      <RangeTabs ranges={RANGES} selected={days} onSelect={setDays} />
      {grafik ? (
        <ChartBox
          spoken={`${tanim.ad} satış grafiği: en düşük ${fiyatOkunan(grafik.uclar.min, kod)}, en yüksek ${fiyatOkunan(grafik.uclar.max, kod)}`}
        >
          <Grafik values={grafik.seri} width={width} uclar={grafik.uclar} kod={kod} />
        </ChartBox>
      ) : (
        <NoChart text={line} onRetry={error ? retry : undefined} />
      )}
      {degisim && (
        <SheetText>
          <Text style={[styles.change, { color: yonRengi(degisim.fark) }]}>
            {degisimYaz(degisim, (fark) => fiyatYaz(fark, kod), yuzdeYaz)}
          </Text>
          {`  ${tarihAdi(degisim.ilkTarih, now)} kapanışından bu yana`}
        </SheetText>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  change: { fontWeight: '700' },
  footnote: { paddingHorizontal: 8, textAlign: 'center', opacity: 0.85 },
});
