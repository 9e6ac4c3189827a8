import { gizliHesapMi } from '@/core/api/admin/accounts';
import type { AdminKuyumcuKaydi } from '@/core/api/records';
import { gecerliTarih } from '@/core/base/clock';
import { kendi } from '@/core/base/readers';
import { kisaTarih } from '@/core/invites/campaigns/display';
import type { DavetSistemiDurumu, Kampanya } from '@/core/invites/campaigns/records';
import { KAMPANYA_DURUM_SIRASI } from '@/core/invites/campaigns/tables';

/** Who may give a prize: visible members whose package in force is premium. */
export const sponsorAdaylari = (uyeler: readonly AdminKuyumcuKaydi[]): AdminKuyumcuKaydi[] =>
  uyeler.filter(
    (uye) =>
      uye.membership !== 'yok' &&
      uye.active !== false &&
      !gizliHesapMi(uye) &&
      (uye.paketDurum ? uye.paketDurum.ad : uye.membership) === 'premium',
  );

const rank = ({ durum }: Kampanya) => kendi(KAMPANYA_DURUM_SIRASI, durum) ?? 9;
const start = ({ baslangic }: Kampanya) => gecerliTarih(baslangic)?.getTime() ?? 0;

export const sortCampaigns = (kampanyalar: readonly Kampanya[]): Kampanya[] =>
  [...kampanyalar].sort((a, b) => rank(a) - rank(b) || start(b) - start(a));

export const dateSpan = (k: Kampanya): string => `${kisaTarih(k.baslangic)} – ${kisaTarih(k.bitis)}`;

export function termsLine(k: Kampanya): string {
  const line = `${dateSpan(k)} · ${k.kazananSayisi} kazanan`;
  const planned = gecerliTarih(k.bitis);
  const actual = gecerliTarih(k.etkinBitis);
  const early = k.bitirme && planned && actual && actual < planned;
  return early ? `${line} · ${kisaTarih(k.bitirme)} erken bitirildi` : line;
}

export function systemLine({ acik, guncelleme, guncelleyen }: DavetSistemiDurumu): string {
  const line = acik
    ? 'Davet kodu girilebilir, davet kartları uygulamada görünür.'
    : 'Yeni davet kodu girilemez; kazananların ödül teslimi sürer.';
  return guncelleme ? `${line} · ${kisaTarih(guncelleme)}${guncelleyen ? `, ${guncelleyen}` : ''}` : line;
}
