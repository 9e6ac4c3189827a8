// The talk with the server about a switch: the request, the question after each refusal, and the result.

import { readRecord, readText } from '@/core/base/readers';
import type { KaynakModu } from '@/core/gold/replies/parts';
import {
  type GecisFarki,
  type GecisOnizlemesi,
  gecisOnizlemeOku,
  type KaynakGecisIstegi,
  type KaynakGecisYaniti,
} from '@/core/gold/replies/source';
import type { HasCifti } from '@/core/gold/types';
import { paragraphs } from '@/core/text/joined';
import { AT_THE_OPENING, ayniFarklar, bullets, gecisFarkSatiri, stepsTaken } from './preview';

export const GEREKCE_SINIRI = 200;

interface GecisSorusu {
  baslik: string;
  metin: string;
  dugme: string;
  /** What a yes sends. */
  govde: KaynakGecisIstegi;
  onizleme: GecisOnizlemesi | null;
  /** The admin has already said yes to these changes. */
  sormadan?: true;
}

export function kaynakGecGovdesi(mod: KaynakModu, gerekce: string, has: HasCifti | null): KaynakGecisIstegi {
  const reason = gerekce.trim().slice(0, GEREKCE_SINIRI);
  return {
    mod,
    ...(reason !== '' && { gerekce: reason }),
    ...(mod === 'manuel' && has && { bazFiyat: has.satis, hasAlis: has.alis }),
    ...(mod === 'kendi' && { gecisFarkDestek: true }),
  };
}

/** Null when the refusal is no question, or one that has been answered already. */
export function gecisSorusu(
  kod: string | null,
  mesaj: string,
  veri: unknown,
  gonderilen: KaynakGecisIstegi,
  gosterilen: GecisFarki[] | null,
  open = true,
): GecisSorusu | null {
  const ask = (baslik: string, dugme: string, answer: 'farkOnay' | 'buyukOnay') =>
    gonderilen[answer]
      ? null
      : { baslik, metin: mesaj, dugme, govde: { ...gonderilen, [answer]: true }, onizleme: null };
  if (kod === 'MANUEL_ONAY') return ask('Manuel fiyat doğru mu?', 'Evet, bu fiyatla geç', 'farkOnay');
  if (kod === 'BUYUK_FARK') return ask('Fiyatlar büyük değişecek', 'Evet, yine de geç', 'buyukOnay');
  return kod === 'GECIS_FARK' ? farkSorusu(mesaj, veri, gonderilen, gosterilen, open) : null;
}

function farkSorusu(
  mesaj: string,
  veri: unknown,
  { farkOnayImza: accepted, ...sent }: KaynakGecisIstegi,
  shown: GecisFarki[] | null,
  open: boolean,
): GecisSorusu | null {
  const signature = readText(readRecord(veri).farkImza);
  const first = !sent.farkOnayKendi;
  if (!first && (signature === '' || signature === accepted)) return null;

  const onizleme = gecisOnizlemeOku(veri);
  const farklar = onizleme?.farklar ?? [];
  const lead = first ? '' : 'Onayınızdan sonra farklar değişti. ';
  const changes = `${lead}Kendi kaynağımıza geçince müşterinin gördüğü fiyat değişecek:${bullets(farklar.map(gecisFarkSatiri))}`;
  const large = farklar.filter((fark) => fark.buyuk);
  const known =
    onizleme !== null &&
    ayniFarklar(farklar, shown && stepsTaken(shown, farklar)) &&
    // Only the question after a refusal has asked about the large ones.
    (first
      ? large.length === 0
      : large.every(({ id }) => shown?.some((fark) => fark.id === id && fark.buyuk)));
  return {
    baslik: first ? 'Geçince fiyatlar değişecek' : 'Farklar bu arada değişti',
    metin: paragraphs(
      farklar.length > 0 ? changes : mesaj,
      onizleme?.neden,
      `Şu an müşteri Oda'nın fiyatını görüyor; geçerseniz bu fiyatlar ${open ? '1 dk içinde' : 'piyasa açılınca'} herkese gider.`,
    ),
    dugme: 'Yine de geç',
    govde: { ...sent, farkOnayKendi: true, ...(signature !== '' && { farkOnayImza: signature }) },
    onizleme,
    ...(known && { sormadan: true }),
  };
}

/** `moved`: what differs from the list that the admin agreed to. */
export function gecisSonucMetni(
  reply: KaynakGecisYaniti | null,
  open = true,
  moved: GecisFarki[] = [],
): string {
  const when = open ? 'Değişiklik en geç 1 dakika içinde bütün kullanıcılara yansır.' : AT_THE_OPENING;
  const onizleme = reply?.gecisOnizleme;
  if (!onizleme) {
    const news = `"Geçince" listesi bu arada değişti:${bullets(moved.map(gecisFarkSatiri))}`;
    return paragraphs(reply?.uyari, moved.length > 0 && news, when);
  }
  const { esitleme, farklar, neden } = onizleme;
  const pulled = esitleme === 'yapilacak' ? " Listemiz geçerken Oda'nın son fiyatlarına çekildi." : '';
  if (farklar.length === 0)
    return paragraphs(reply.uyari, `Müşterinin gördüğü fiyatlar değişmedi.${pulled}`, neden);
  const changes = `Değişen: ${farklar.map(gecisFarkSatiri).join('; ')}.${pulled}`;
  return paragraphs(reply.uyari, changes, neden, when);
}
