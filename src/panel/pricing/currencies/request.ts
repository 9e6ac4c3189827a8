// What a save sends, and the question that says so first.
import { kurYaz } from '@/core/rates/format';
import { yayindanUzak } from '@/core/rates/manual';
import type { DovizFarkKaydi } from '@/core/rates/record';
import { adimYazi, ayniKur, ciftYaz, farkVar, type KurCifti, type KurYaDaYok } from '@/core/rates/spreads';
import { paragraphs } from '@/core/text/joined';
import { SITE } from '@/ui/picture/canvas';
import { adimi, degisenKodlar, type Editing, gorunenKodlar, kipDestegi, kipi, kodlarYaz } from './checks';
import {
  bazYap,
  elleDegisti,
  elleTaslakDegeri,
  type Kod,
  kodlaraSuz,
  satirFarki,
  taslaktanFark,
} from './draft';

export const GOSTERENLER = `Döviz listesi, hesaplar, paylaşım kartı, widget'lar ve ${SITE} bu fiyatı gösterir.`;

export function kayitIstegi(editing: Editing) {
  const { kayit, taslak } = editing;
  const { baz } = taslak;
  const kodlar = gorunenKodlar(kayit);
  const elleKodlari = degisenKodlar(editing).filter((kod) => kipi(editing, kod) === 'elle');
  const yazilan = elleKodlari.filter((kod) => elleDegisti(taslak.elle[kod], baz.elle[kod]));
  const elleTazele = elleKodlari.filter((kod) => !yazilan.includes(kod) && taslak.tazele[kod]);
  const touched = [...yazilan, ...elleTazele];
  return {
    fark: kodlaraSuz(taslaktanFark(taslak.fark), kodlar),
    yuvarla: kayit.yuvarla && kodlaraSuz(taslak.yuv, kodlar),
    elle: Object.fromEntries(yazilan.map((kod) => [kod, elleTaslakDegeri(taslak.elle[kod]).kur ?? null])),
    elleTazele,
    baz: {
      fark: kodlaraSuz(baz.fark, kodlar),
      ...(kayit.yuvarla && { yuvarla: kodlaraSuz(baz.yuvarla, kodlar) }),
      ...(kipDestegi(kayit) && { kip: kodlaraSuz(baz.kip, kodlar) }),
      ...(touched.length > 0 && { elle: kodlaraSuz(baz.elle, touched) }),
    },
  };
}

export type KayitIstegi = ReturnType<typeof kayitIstegi>;

/**
 * Whether the record that stands now says what was changed; the rest may be a colleague's. `before` is the record that the
 * request was made from.
 */
export function kayittaMi(now: DovizFarkKaydi, istek: KayitIstegi, before: DovizFarkKaydi): boolean {
  const { fark, yuvarla, elle } = bazYap(now);
  const { baz } = istek;
  const each = <T>(asked: object | null | undefined | false, holds: (kod: Kod, value: T) => boolean) =>
    Object.entries(asked || {}).every(([kod, value]) => holds(kod as Kod, value));
  return (
    each<KurCifti>(istek.fark, (kod, value) => ayniKur(fark[kod], value) || ayniKur(baz.fark[kod], value)) &&
    each<number>(istek.yuvarla, (kod, step) => yuvarla[kod] === step || baz.yuvarla?.[kod] === step) &&
    each<KurCifti | null>(istek.elle, (kod, value) => ayniKur(elle[kod], value)) &&
    istek.elleTazele.every(
      (kod) => ayniKur(elle[kod], baz.elle?.[kod]) && now.elle?.[kod]?.at !== before.elle?.[kod]?.at,
    )
  );
}

const isaretli = (tutar: number) => `${tutar < 0 ? '−' : tutar > 0 ? '+' : ''}${kurYaz(Math.abs(tutar))}`;

function satirOzeti(editing: Editing, { elle, elleTazele }: KayitIstegi, kod: Kod): string {
  const { kayit, taslak } = editing;
  const yeni = elle[kod];
  if (yeni !== undefined)
    return yeni ? `elle ${ciftYaz(yeni)}` : 'elle fiyat kaldırılıyor — listede görünmez';
  const eski = taslak.baz.elle[kod];
  if (elleTazele.includes(kod)) return `fiyat aynen onaylanıyor${eski ? ` (${ciftYaz(eski)})` : ''}`;
  const [fark, adim] = [satirFarki(taslak.fark[kod]), adimi(editing, kod)];
  if (!farkVar(fark) && adim === 0)
    return kayit.yuvarla
      ? 'fark ve yuvarlama kaldırılıyor (piyasa fiyatı)'
      : 'fark kaldırılıyor (piyasa fiyatı)';
  const farkYazi = farkVar(fark)
    ? `alış ${isaretli(fark.alis)} · satış ${isaretli(fark.satis)} ₺`
    : 'fark yok';
  return kayit.yuvarla ? `${farkYazi} · yuvarlama ${adim > 0 ? adimYazi(adim) : 'yok'}` : farkYazi;
}

/** What a person should look at twice before it goes out, or null. */
export function uzakFiyatMetni({ yayinda }: DovizFarkKaydi, yazilan: [Kod, KurYaDaYok][]): string | null {
  const satirlar = yazilan.flatMap(([kod, kur]) =>
    kur ? yayindanUzak(kur, yayinda[kod]).map((satir) => `${kodlarYaz([kod])} ${satir}`) : [],
  );
  return satirlar.length > 0
    ? `Yayındaki fiyatla arasında %5'ten fazla fark var, rakamları kontrol edin:\n${satirlar.join('\n')}`
    : null;
}

interface KayitSorusu {
  baslik: string;
  metin: string;
  /** A typed rate lies far from the one on air. */
  uzak: boolean;
}

export function kayitSorusu(editing: Editing, istek: KayitIstegi): KayitSorusu {
  const uyari = uzakFiyatMetni(editing.kayit, Object.entries(istek.elle) as [Kod, KurYaDaYok][]);
  const kodlar = degisenKodlar(editing);
  const satirlar = kodlar.map((kod) => `${kodlarYaz([kod])}: ${satirOzeti(editing, istek, kod)}`);
  const only = `Yalnız bu ${kodlar.length > 1 ? 'kurlar' : 'kur'} değişir; diğerlerine dokunulmaz. `;
  const admin = editing.kapsam === 'admin';
  return {
    baslik: admin ? 'Döviz fiyatları kaydedilsin mi?' : 'Döviz kurları kaydedilsin mi?',
    metin: paragraphs(
      uyari,
      satirlar.join('\n'),
      `${editing.kayit.kodlar ? only : ''}Uygulamadaki ${GOSTERENLER}`,
      !admin && 'Kayıt hemen yayına girer ve yönetimin işlem günlüğüne düşer.',
    ),
    uzak: uyari !== null,
  };
}
