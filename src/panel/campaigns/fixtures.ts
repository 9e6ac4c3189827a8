// For tests.
import type { Kampanya, KampanyaKazanani } from '@/core/invites/campaigns/records';

/** Its moments lie at noon, so that they name the same days wherever the tests run. */
export const kampanya = (fields: Partial<Kampanya> = {}): Kampanya => ({
  id: 7,
  baslik: 'Kasım yarışması',
  odul: 'Çeyrek altın',
  sponsorId: 1,
  baslangic: new Date(2026, 10, 1, 12).toISOString(),
  bitis: new Date(2026, 10, 14, 12).toISOString(),
  kazananSayisi: 2,
  teslimGun: 30,
  kurallar: '',
  kurallarEk: '',
  durum: 'aktif',
  kazananlar: [],
  ...fields,
});

export const kazanan = (fields: Partial<KampanyaKazanani> = {}): KampanyaKazanani => ({
  kod: 'AAA222',
  pin: '111111',
  teslimEdildi: false,
  suresiDoldu: false,
  ...fields,
});
