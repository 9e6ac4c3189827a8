import type * as open from '@/core/api/public';
import { trTakvimGunu } from '@/core/base/clock';
import { fetchPrices } from '@/core/feed/feed';
import { magazaSayfasiBul } from '@/directory/business-card/page-finder';
import { gecmisGetir } from '@/history/currency/closings';
import * as goldDays from '@/shell/goldday/requests';
import { cek, dunkuCek } from '@/shell/live/rates-store';
import { dovizGetir, fiyatlariGetir } from '@/widget/prices';
import { DEMO_CODE, demoGroup } from '../../chamber/goldday/demo';
import { bare, type Calls, productId, stage, storyId } from './stage';

/** Those that live with their screens, outside the client's folder. */
export const customerWrappers = {
  ...goldDays,
  fetchPrices,
  cek,
  dunkuCek,
  gecmisGetir,
  fiyatlariGetir,
  dovizGetir,
  magazaSayfasiBul,
};

const group = () => demoGroup(new Date(stage.world.now()));

async function ownGroup(): Promise<[kod: string, anahtar: string]> {
  const { kod, anahtar } = await goldDays.gunOlustur(group());
  return [kod, anahtar];
}

export const customerCalls: Calls<typeof open & typeof customerWrappers> = {
  kuyumculariDonustur: null,
  sakliKuyumculariOku: null,
  urunCanliFiyat: null,

  fetchPrices: bare,
  cek: bare,
  dunkuCek: bare,
  fiyatlariGetir: bare,
  dovizGetir: bare,
  gecmisGetir: () => ['USDTRY', 30],
  getDayEntries: () => [trTakvimGunu(stage.world.now())],
  getHistory: () => ['CEYREK', 30],
  getGunlukKapanislar: () => [7],
  getDunkuKapanis: bare,

  getJewelers: bare,
  trackJeweler: () => [1, 'urun', productId()],
  urunBegen: () => [1, productId()],
  magazaSayfasiBul: () => [{ id: '1', name: 'Işıklar Kuyumculuk', tier: 'premium' }],
  sendContact: () => [{ name: 'Şule', message: 'Üye olmak istiyorum.' }],

  getHikayeler: bare,
  hikayeOlay: () => [storyId(), 'gor', 'telefon'],
  hikayeBildir: () => [storyId(), 'telefon', 'Yanıltıcı'],

  gunOlustur: () => [group()],
  gunGetir: () => [DEMO_CODE],
  gunGuncelle: async () => [...(await ownGroup()), group()],
  gunGuncelleTam: async () => [...(await ownGroup()), group()],
  gunIsaret: async () => [...(await ownGroup()), 'u3', 'u2', true],
  gunUzakSil: ownGroup,
};
