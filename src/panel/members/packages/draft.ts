// The admin's edits are kept limit by limit, so that an untouched one follows what somebody else has saved meanwhile.
import {
  ALAN_ADI,
  ALANLAR,
  PAKETLER,
  type Paket,
  type PaketAyari,
  type Sinirlar,
  sinirSayi,
} from '@/core/members/packages';
import { trKucuk } from '@/core/text/turkish';

export type Degisim = Partial<Record<Paket, Partial<Sinirlar>>>;

export const taslakOf = (kayitli: PaketAyari, edits: Degisim): PaketAyari => ({
  standart: { ...kayitli.standart, ...edits.standart },
  premium: { ...kayitli.premium, ...edits.premium },
});

/** The edits that differ from what is saved: the body of a save. */
export function degisim(kayitli: PaketAyari, edits: Degisim): Degisim {
  const taslak = taslakOf(kayitli, edits);
  const body: Degisim = {};
  for (const paket of PAKETLER)
    for (const alan of ALANLAR)
      if (taslak[paket][alan] !== kayitli[paket][alan])
        body[paket] = { ...body[paket], [alan]: taslak[paket][alan] };
  return body;
}

export const ayarAyni = (a: PaketAyari, b: PaketAyari): boolean => Object.keys(degisim(a, b)).length === 0;

export function premiumDusukUyarisi({ standart, premium }: PaketAyari): string | null {
  const adlar = ALANLAR.filter((alan) => sinirSayi(premium[alan]) < sinirSayi(standart[alan])).map((alan) =>
    trKucuk(ALAN_ADI[alan]),
  );
  if (adlar.length === 0) return null;
  return `⚠ Premium’un ${adlar.join(', ')} değeri ÜYE’ninkinden düşük. Tanıtım metinleri (“ÜYE’deki her şey, ayrıca …”) çelişir; premium üye ÜYE’den az hak alır.`;
}
