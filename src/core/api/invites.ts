// Invites and campaigns: a feature that the server may lack or have switched off, and that may break no screen.
import {
  davetlilerCoz,
  davetSistemiCoz,
  kampanyaListesiCoz,
  kazananlarCoz,
  siralamaCoz,
  sponsorKampanyalariCoz,
  teslimCoz,
} from '@/core/invites/campaigns/readers';
import type { KampanyaGovdesi, OdulTeslimi, SponsorKampanyasi } from '@/core/invites/campaigns/records';
import { type DavetYaniti, davetAdmin, davetIstek, yol } from './client';
import type { Kimlik } from './records';

/** HTTP status of a prize delivery that comes after its period. */
export const TESLIM_SURESI_DOLDU = 410;

const gonder = (body: object, token?: string) => ({ method: 'POST', body, token }) as const;

// ---- The phone's own calls

/** `iz`: an install trace; a field of the protocol that is left out when there is none. */
export const davetKayitIstek = (cihazId: string, platform: string, iz?: string | null) =>
  davetIstek('/api/davet/kayit', gonder({ cihazId, platform, ...(iz && { iz }) }));

export const davetKullanIstek = (cihazId: string, kod: string, iz?: string | null) =>
  davetIstek('/api/davet/kullan', gonder({ cihazId, kod, ...(iz && { iz }) }));

/** Null removes the nickname. */
export const davetTakmaAdIstek = (cihazId: string, takmaAd: string | null) =>
  davetIstek('/api/davet/takma-ad', gonder({ cihazId, takmaAd }));

export const kampanyaGetir = () => davetIstek('/api/kampanya');

// ---- The sponsoring jeweler

export async function jewelerKampanyalar(
  token: string,
): Promise<DavetYaniti<{ kampanyalar: SponsorKampanyasi[] }>> {
  const reply = await davetIstek('/api/jeweler/kampanyalar', { token });
  if (reply.tur !== 'tamam') return reply;
  return { tur: 'tamam', veri: { kampanyalar: sponsorKampanyalariCoz(reply.veri.kampanyalar) } };
}

/** A success that names no prize vouches for nothing: it is no usable reply. */
function teslimYaniti(reply: DavetYaniti): DavetYaniti<{ teslim: OdulTeslimi }> {
  if (reply.tur !== 'tamam') return reply;
  const teslim = teslimCoz(reply.veri.teslim);
  return teslim ? { tur: 'tamam', veri: { teslim } } : { tur: 'ag' };
}

/** Looks up the prize that a winner's code belongs to. */
export const jewelerTeslimDogrula = (token: string, pin: string) =>
  davetIstek('/api/jeweler/kampanya/teslim-dogrula', gonder({ pin }, token)).then(teslimYaniti);

export const jewelerTeslimEt = (token: string, pin: string) =>
  davetIstek('/api/jeweler/kampanya/teslim', gonder({ pin }, token)).then(teslimYaniti);

// ---- The admin's campaign tools. `deger` sets (true) or clears (false) a mark.

export const adminKampanyalar = (token: string) =>
  davetAdmin('/api/admin/kampanyalar', 'Kampanyalar alınamadı', { token }).then(kampanyaListesiCoz);

export const adminDavetSistemi = (token: string, acik: boolean) =>
  davetAdmin('/api/admin/davet/sistem', 'Davet sistemi değiştirilemedi', gonder({ acik }, token)).then(
    (reply) => ({ davetSistemi: davetSistemiCoz(reply.davetSistemi) }),
  );

/** With an `id` it changes a campaign, without one it makes a new one. */
export const adminKampanyaKaydet = (token: string, kampanya: KampanyaGovdesi) =>
  davetAdmin('/api/admin/kampanya', 'Kampanya kaydedilemedi', gonder(kampanya, token));

export const adminTeslimSuresi = (token: string, id: Kimlik, teslimGun: number) =>
  davetAdmin('/api/admin/kampanya', 'Teslim süresi kaydedilemedi', gonder({ id, teslimGun }, token));

export const adminKampanyaDurum = async (token: string, id: Kimlik, durum: string) =>
  davetAdmin(yol`/api/admin/kampanya/${id}/durum`, 'Durum değiştirilemedi', gonder({ durum }, token));

export const adminKampanyaSiralama = async (token: string, id: Kimlik) =>
  davetAdmin(yol`/api/admin/kampanya/${id}/siralama`, 'Sıralama alınamadı', { token }).then((reply) => ({
    satirlar: siralamaCoz(reply.satirlar),
  }));

export const adminKampanyaDiskalifiye = async (token: string, id: Kimlik, kod: string, deger: boolean) =>
  davetAdmin(yol`/api/admin/kampanya/${id}/diskalifiye`, 'Kaydedilemedi', gonder({ kod, deger }, token));

export const adminKazananlar = async (token: string, id: Kimlik, kodlar: readonly string[]) =>
  davetAdmin(
    yol`/api/admin/kampanya/${id}/kazananlar`,
    'Kazananlar kaydedilemedi',
    gonder({ kodlar }, token),
  ).then((reply) => ({ kazananlar: kazananlarCoz(reply.kazananlar) }));

export const adminTeslim = async (token: string, id: Kimlik, kod: string, deger: boolean) =>
  davetAdmin(yol`/api/admin/kampanya/${id}/teslim`, 'Kaydedilemedi', gonder({ kod, deger }, token));

export const adminDavetGecersiz = (token: string, davetliCihazId: string, deger: boolean) =>
  davetAdmin('/api/admin/davet/gecersiz', 'Kaydedilemedi', gonder({ davetliCihazId, deger }, token));

export const adminDavetliler = async (token: string, kod: string, kampanyaId?: Kimlik | null) => {
  const sorgu = (kampanyaId ?? '') === '' ? '' : `?kampanya=${encodeURIComponent(String(kampanyaId))}`;
  return davetAdmin(yol`/api/admin/davet/${kod}/davetliler` + sorgu, 'Davetliler alınamadı', { token }).then(
    davetlilerCoz,
  );
};

export const adminTakmaAdGizle = (token: string, kod: string, deger: boolean) =>
  davetAdmin('/api/admin/davet/takma-ad-gizle', 'Kaydedilemedi', gonder({ kod, deger }, token));
