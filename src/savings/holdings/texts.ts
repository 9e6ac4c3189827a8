// What the band and the rows say, to the eye and to a screen reader.
import { dayAtNoon, daysBetween } from '@/core/base/calendar';
import { kurus } from '@/core/bill/amounts';
import { dovizKuruMu, kurTL } from '@/core/rates/format';
import { formatTL } from '@/core/text/numbers';
import { tlOkunan } from '@/core/text/spoken';
import { miktarYazisi, ondalikYaz } from '../numbers';
import { type Fiyatlar, kurNotu } from '../prices';
import { kalemAdi, type PortfoyKalemi, varlikFiyati } from '../valuation';
import type { PortfoyOzeti } from './summary';

interface TrendLine {
  text: string;
  spoken: string;
  trend: 'up' | 'down' | 'flat';
}

function changeLine({ gunlukFark, gunlukYuzde, gunlukKismi }: PortfoyOzeti): TrendLine | null {
  if (gunlukFark === null || gunlukYuzde === null) return null;
  const fark = Math.abs(gunlukFark);
  if (fark < 1) {
    return gunlukKismi
      ? {
          text: 'Altınlarda düne göre değişim yok',
          spoken: 'altınlarda düne göre değişim yok',
          trend: 'flat',
        }
      : { text: 'Düne göre değişim yok', spoken: 'düne göre değişim yok', trend: 'flat' };
  }
  const up = gunlukFark >= 0;
  const yuzde = ondalikYaz(Math.abs(gunlukYuzde), 2);
  const figures = `${up ? '▲' : '▼'} ${formatTL(fark)} · %${yuzde}`;
  const spoken = `bugün ${tlOkunan(fark)} ${up ? 'arttı' : 'azaldı'}, yüzde ${yuzde}`;
  return {
    text: gunlukKismi ? `Altınların bugün ${figures}` : `${figures} bugün`,
    spoken: gunlukKismi ? `altınların değeri ${spoken}` : spoken,
    trend: up ? 'up' : 'down',
  };
}

const karOkunan = (kar: number) => `${kar >= 0 ? 'kâr' : 'zarar'} ${tlOkunan(Math.abs(kar))}`;

function profitLine({ kar, karYuzde }: PortfoyOzeti): TrendLine | null {
  if (kar === null || karYuzde === null) return null;
  return {
    text: `${kar >= 0 ? 'Kâr' : 'Zarar'}: ${formatTL(Math.abs(kar))} (%${ondalikYaz(Math.abs(karYuzde), 1)})`,
    spoken: karOkunan(kar),
    trend: kar >= 0 ? 'up' : 'down',
  };
}

/** Null stands for an empty list. */
export function bandTexts(ozet: PortfoyOzeti | null): { total: string; lines: TrendLine[]; spoken: string } {
  if (!ozet) return { total: '—', lines: [], spoken: 'Birikimimin değeri: henüz yok' };
  const lines = [changeLine(ozet), profitLine(ozet)].filter((line) => line !== null);
  const worth = ozet.deger === null ? 'şu an hesaplanamıyor' : tlOkunan(ozet.deger);
  const spoken = [`Birikimimin değeri: ${worth}`, ...lines.map((line) => line.spoken)];
  return { total: formatTL(ozet.deger), lines, spoken: spoken.join(', ') };
}

/** How long ago something was bought. A month is 30 days, and a year twelve of those. */
export function sureYaz(tarih: string | undefined, now: Date | number = Date.now()): string | null {
  const noon = dayAtNoon(tarih);
  const gun = noon ? daysBetween(noon, now) : -1;
  if (gun < 0) return null;
  if (gun === 0) return 'bugün alındı';
  if (gun < 30) return `${gun} gün önce`;
  const ay = Math.floor(gun / 30);
  if (ay < 12) return `${ay} ay önce`;
  return `${Math.floor(ay / 12)} yıl ${ay % 12 > 0 ? `${ay % 12} ay ` : ''}önce`;
}

export function rowTexts(kalem: PortfoyKalemi, fiyatlar: Fiyatlar) {
  const { code, miktar, maliyet } = kalem;
  const fiyat = varlikFiyati(code, fiyatlar.products, fiyatlar.kurlar);
  const deger = fiyat && fiyat.deger !== null ? fiyat.deger * miktar : null;
  const yaklasik = deger !== null && fiyat?.yaklasik === true;
  const kar = deger !== null && maliyet !== null ? kurus(deger - maliyet * miktar) : null;
  const not = deger === null ? null : kurNotu(code, fiyatlar);
  const name = kalemAdi(kalem, fiyatlar.products);
  const amount = `${miktarYazisi(miktar)} ${fiyat?.birim ?? kalem.birim ?? 'adet'}`;
  const age = sureYaz(kalem.tarih, fiyatlar.now);
  const worth = yaklasik ? `yaklaşık ${tlOkunan(deger)}, has karşılığı` : tlOkunan(deger);
  const spoken = [
    `${name}: ${amount}`,
    `değeri ${deger === null ? 'şu an hesaplanamıyor' : worth}`,
    not?.okunan,
    kar !== null && karOkunan(kar),
    age,
  ];
  return {
    name,
    detail:
      maliyet === null ? amount : `${amount} · maliyet ${(dovizKuruMu(code) ? kurTL : formatTL)(maliyet)}`,
    age,
    value: formatTL(deger),
    yaklasik,
    rateNote: not?.metin ?? null,
    profit: kar === null ? null : { text: `${kar >= 0 ? '+' : '−'}${formatTL(Math.abs(kar))}`, up: kar >= 0 },
    spoken: spoken.filter(Boolean).join(', '),
  };
}
