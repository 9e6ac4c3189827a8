import type { Campaign, InvitePhone } from './records';

const DAY_MS = 86_400_000;

/** A campaign that began five days ago and runs for nine more. */
export const demoCampaign = (id: number, now: number): Campaign => ({
  id,
  baslik: 'Arkadaşını Getir',
  odul: 'Çeyrek altın',
  sponsorId: 1,
  baslangic: new Date(now - 5 * DAY_MS).toISOString(),
  bitis: new Date(now + 9 * DAY_MS).toISOString(),
  kazananSayisi: 3,
  duzenleyen: '',
  teslimGun: 15,
  durum: 'aktif',
  kazananlarBelli: false,
  kurallar:
    'Davet kodunla uygulamayı kuran ve kullanmaya devam eden her arkadaşın bir puandır. En çok puanı toplayan üç kişi kazanır.',
});

const phone = (id: number, kod: string, takmaAd: string, earlier: number): InvitePhone => ({
  id,
  cihazId: `demo-${id}`,
  kod,
  takmaAd,
  takmaAdGizli: false,
  davetEden: null,
  onayli: false,
  earlier,
  odul: null,
});

/** People who take part already; their codes can be entered as a friend's. */
export const demoPhones = (): InvitePhone[] => [
  phone(1, 'ARK234', 'Işıl', 14),
  phone(2, 'DST567', 'Çağrı K.', 11),
  phone(3, 'GHN892', '', 9),
  phone(4, 'KMV3Y7', 'Gülşen Teyze', 6),
  phone(5, 'PRT6W2', '', 4),
  phone(6, 'UXZ845', 'Ömer-61', 1),
];
