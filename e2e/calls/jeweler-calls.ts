import * as jeweler from '@/core/api/jeweler';
import type * as market from '@/core/api/market';
import { trTakvimGunu } from '@/core/base/clock';
import { uploadImage } from '@/platform/media/upload';
import { isaretiDegistir, kuyumcuOlayAnahtari } from '@/shell/notifications/jeweler-mark';
import { asOwner, type Calls, owner, PASSWORDS, picture, productId, stage, storyId, token } from './stage';

/** Those that live with their screens, outside the client's folder. */
export const jewelerWrappers = { uploadImage, kuyumcuOlayAnahtari };

const today = () => trTakvimGunu(stage.world.now());
const draft = () => ({
  baslik: 'Sayım',
  metin: 'Öğlen açığız.',
  baslangic: today(),
  bitis: today(),
  aktif: false,
});
const tvId = async () => (await jeweler.tvDuyuruEkle(owner(), draft()))!.id;

function employeeId() {
  const { accounts } = stage.world;
  const { id: _, ...colleague } = accounts.jewelerUsers.find(({ username }) => username === 'isiklarayse')!;
  return accounts.jewelerUsers.add({ ...colleague, username: accounts.freeUsername('isiklar') }).id;
}

export const jewelerCalls: Calls<typeof jeweler & typeof market & typeof jewelerWrappers> = {
  yetkilerOku: null,
  onayKonusu: null,
  sozlesmeTutar: null,
  dovizGovdesi: null,
  varsayilanOndalik: null,
  kalemCoz: null,
  piyasaCoz: null,
  piyasaBekleSn: null,

  jewelerLogin: () => ['isiklar', PASSWORDS.kuyumcu],
  getMe: asOwner,
  getShop: asOwner,
  completeSetup: () => [token('ustaoglu'), 'yeni-sifre'],
  changePassword: () => [token('oztasli'), PASSWORDS.kuyumcu, 'yeni-sifre'],
  jewelerLogoutAll: asOwner,
  async kuyumcuOlayAnahtari() {
    await isaretiDegistir(true, owner());
    return [];
  },

  updateProfile: () => [owner(), { address: 'Saathane' }],
  geciciKapaliKaydet: () => [owner(), { bas: today(), bit: today(), not: 'Sayım' }],
  async uploadImage() {
    const bytes = Buffer.from(await (await fetch(picture())).arrayBuffer());
    return [owner(), `data:image/jpeg;base64,${bytes.toString('base64')}`];
  },
  getMyProducts: asOwner,
  addProduct: () => [owner(), { name: 'Yüzük', images: [picture()] }],
  updateProduct: () => [owner(), productId(), { active: true }],
  urunSiraKaydet: () => [owner(), [productId()]],
  deleteProduct: () => [owner(), productId()],
  getJewelerStats: asOwner,

  getJewelerUsers: asOwner,
  addJewelerUser: () => [token('cinaralti')],
  deleteJewelerUser: () => [owner(), employeeId()],
  resetJewelerUserPassword: () => [owner(), employeeId()],
  setCalisanIzinleri: () => [owner(), employeeId(), { magaza: true }],

  sozlesmeMetni: asOwner,
  sozlesmeOnayla: async () => [owner(), await jeweler.sozlesmeMetni(owner())],
  sozlesmeBelgesi: asOwner,

  getJewelerAnnouncements: asOwner,
  tvDuyurulariAl: asOwner,
  tvDuyuruEkle: () => [owner(), draft()],
  tvDuyuruGuncelle: async () => [owner(), await tvId(), draft()],
  tvDuyuruAktif: async () => [owner(), await tvId(), true],
  tvDuyuruSil: async () => [owner(), await tvId()],
  kuyumcuHikayeleri: asOwner,
  kuyumcuHikayePaylas: () => [
    owner(),
    { baslik: 'Yeni', aciklama: '', gorsel: picture(), dugmeler: ['wa'], etiket: null, kampanya: '' },
  ],
  kuyumcuHikayeSil: () => [owner(), storyId()],

  piyasaGetir: asOwner,
  getHesapAyarlari: asOwner,
  getKuyumcuDovizFark: asOwner,
  async setKuyumcuDovizFark() {
    const { fark } = await jeweler.getKuyumcuDovizFark(owner());
    return [owner(), { ...fark, USDTRY: { alis: -0.11, satis: 0.11 } }, null, { fark }];
  },
  getKapaliMakas: asOwner,
  async setKapaliMakas() {
    const _surum = (await jeweler.getKapaliMakas(owner()))?.surum;
    return [owner(), { acik: true, kurallar: { CEYREK: { alis: -50, satis: 50 } }, _surum }];
  },
};
