import * as prices from '@/core/api/admin/prices';
import * as publication from '@/core/api/admin/publication';
import { admin, asAdmin, type Calls, stage } from './stage';

const rules = () => stage.world.goldRules.book.kural!;
const seen = () => ({ _surum: stage.world.goldRules.book.surum, beklenenMod: stage.world.source.mod });

/** The published rules with one spread a little wider. */
function draft() {
  const kural = rules();
  const wider = { ...kural, sabit: { ...kural.sabit, s24: kural.sabit.s24 + 5 } };
  return { ...seen(), kural: wider, ham: stage.world.source.hasFor(wider), buyukOnay: [] };
}

export const priceCalls: Calls<typeof prices & typeof publication> = {
  onayUyarilari: null,
  fiyatYayiniCoz: null,

  altinAyarDurum: asAdmin,
  altinAyarGecmis: asAdmin,
  altinAyarOnizle: () => [admin(), draft()],
  altinAyarKaydet: () => [admin(), draft()],
  async altinAyarGeriAl() {
    const { kayit } = await prices.altinAyarKaydet(admin(), draft());
    return [admin(), { ...seen(), id: kayit?.id }];
  },
  async altinAyarGecis() {
    stage.world.source.putOnAir('oda');
    await prices.altinAyarGecis(admin(), 'geri-al');
    return [admin(), 'yap'];
  },
  hasEsikKaydet: () => [admin(), 0.75],

  fiyatKaynakKaydi: asAdmin,
  fiyatKaynakDurum: asAdmin,
  fiyatKaynakGec: () => [admin(), { mod: 'oda', buyukOnay: true }],
  fiyatKaynakKaydet: () => [admin(), { mod: 'oda', buyukOnay: true }],
  fiyatOnizle: () => [admin(), 5000, rules()],

  getFiyatSaatleri: asAdmin,
  setFiyatSaatleri: async () => [admin(), await publication.getFiyatSaatleri(admin())],
  getFiyatYayini: asAdmin,
  setFiyatYayini: () => [admin(), { kapaliTabela: false }],

  getDovizFark: asAdmin,
  async setDovizFark() {
    const { fark } = await prices.getDovizFark(admin());
    return [admin(), { ...fark, EURTRY: { alis: -0.12, satis: 0.12 } }, null, { fark }];
  },
  setDovizKip: () => [admin(), 'GBPTRY', 'elle', 'canli'],

  getAdminHesapAyarlari: asAdmin,
  async setAdminHesapAyarlari() {
    const _surum = (await prices.getAdminHesapAyarlari(admin()))?.surum;
    return [admin(), { ikram: {}, ondortAlisMilyem: 0.55, _surum }];
  },
};
