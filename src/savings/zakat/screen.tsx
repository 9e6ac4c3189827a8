import { useState } from 'react';
import { positiveNumber } from '@/core/base/readers';
import { fiyatNiteleyici } from '@/core/text/times';
import { cek } from '@/shell/live/rates-store';
import { usePriceLabel } from '@/shell/live/use-price-label';
import { useApp } from '@/shell/state/use-app';
import { useLoad } from '@/ui/use-load';
import { useToday } from '@/ui/use-now';
import { layout, Words } from '../kit/texts';
import { ToolPage } from '../kit/tool-page';
import { useFiyatlar } from '../kit/use-prices';
import { useRemembered } from '../kit/use-remembered';
import { useSaved } from '../kit/use-saved';
import { birikimDeposu, zekatGirdiDeposu } from '../stores';
import { kalemleriOku } from '../valuation';
import { birikimHesabi, dovizHesabi, fiyatsizlar, girdiIzi, hesapGirdisi, sayilanBirikim } from './figures';
import { CoinSection } from './form/coins';
import { GoldSection } from './form/gold';
import { MoneySections } from './form/money';
import { SavingsSection } from './form/savings';
import { BOS_GIRDI, girdiyiGeriYukle } from './inputs';
import { ClosingNote } from './result/notes';
import { Result } from './result/result';
import { SavedResults } from './result/saved-results';
import { NisabStrip, Summary } from './result/summary';
import { useZakatRecords } from './result/use-records';
import { hesapla, NISAP_VARSAYILAN } from './rules';

const INPUTS = { store: zekatGirdiDeposu, initial: BOS_GIRDI, restore: girdiyiGeriYukle };

export function ZekatEkrani() {
  const { odaInfo } = useApp();
  const [openedAt] = useState(Date.now);
  const today = useToday();
  const fiyatlar = useFiyatlar(openedAt);
  const niteleyici = fiyatNiteleyici(usePriceLabel()) ?? 'güncel';
  const records = useZakatRecords();
  const holdings = useSaved(birikimDeposu);
  const [girdi, change, remembered] = useRemembered(INPUTS);
  const [secim, setSecim] = useState({ dahil: true, hamlarHaric: false });

  // With a nisab of 0 everybody would owe zakat.
  const nisapGram = positiveNumber(odaInfo?.mobil?.nisapGram) ?? NISAP_VARSAYILAN;
  const kalemler = kalemleriOku(holdings.value ?? []);
  const birikim = birikimHesabi(kalemler, fiyatlar, today);
  const doviz = dovizHesabi(girdi.dovizMiktar, fiyatlar);
  const figures = hesapGirdisi(girdi, sayilanBirikim(birikim, secim), doviz.toplam);
  const sonuc = hesapla(figures, fiyatlar.products, nisapGram);
  const fiyatsiz = fiyatsizlar(girdi, birikim, secim, doviz, fiyatlar.products);
  // A phone that remembers no rates yet: what waits for them is not missing.
  const firstRates = useLoad(fiyatlar.kurlar === null ? 'rates' : null, () => cek());
  const waits = fiyatsiz.length > 0 && firstRates.loading;
  return (
    <ToolPage title="Zekat Hesabı">
      <NisabStrip sonuc={sonuc} />
      <GoldSection
        altinlar={girdi.altinlar}
        ziynetDahil={girdi.ziynetDahil}
        haricZiynetDeger={sonuc.haricZiynetDeger}
        change={change}
      />
      <CoinSection
        adetler={girdi.adetler}
        products={fiyatlar.products}
        niteleyici={niteleyici}
        change={change}
      />
      <SavingsSection
        saved={holdings}
        birikim={birikim}
        fiyatlar={fiyatlar}
        niteleyici={niteleyici}
        secim={secim}
        onChange={setSecim}
      />
      <MoneySections girdi={girdi} doviz={doviz} change={change} />
      <Summary girdi={figures} sonuc={sonuc} />
      {/* Without the holdings or the remembered inputs the zakat would come out too low. A read that failed says so in their place. */}
      {(holdings.value || holdings.failed) && remembered && !waits ? (
        <Result
          sonuc={sonuc}
          fiyatsiz={fiyatsiz}
          iz={girdiIzi(girdi, kalemler, secim, fiyatsiz)}
          records={records}
          today={today}
        />
      ) : (
        <Words style={layout.center}>Yükleniyor…</Words>
      )}
      <SavedResults records={records} />
      <ClosingNote />
    </ToolPage>
  );
}
