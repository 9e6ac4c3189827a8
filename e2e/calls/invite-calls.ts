import * as invites from '@/core/api/invites';
import { demoFields } from '../../chamber/invites/demo';
import { admin, asAdmin, asOwner, bare, type Calls, owner, stage } from './stage';

/** The demo campaigns: one runs, one is a draft, and one has winners whose prizes wait. */
const [RUNNING, DRAFT, FINISHED] = [1, 2, 3];

const winners = () => stage.world.invites.campaigns.get(FINISHED)!.winners;
const invitee = () => stage.world.invites.phones.find(({ invite }) => invite?.kod === 'UXZ845')!.cihazId;

function waitingPrize(): [token: string, pin: string] {
  const winner = winners()[0]!;
  winner.delivery = null;
  return [owner(), winner.pin];
}

export const inviteCalls: Calls<typeof invites> = {
  kampanyaGetir: bare,
  davetKayitIstek: () => ['telefon', 'android'],
  davetTakmaAdIstek: () => ['telefon', 'Şule'],
  async davetKullanIstek() {
    await invites.davetKayitIstek('dost', 'android');
    return ['dost', 'ARK234'];
  },

  jewelerKampanyalar: asOwner,
  jewelerTeslimDogrula: waitingPrize,
  jewelerTeslimEt: waitingPrize,

  adminKampanyalar: asAdmin,
  adminDavetSistemi: () => [admin(), true],
  adminKampanyaKaydet() {
    const { baslangic, bitis, ...fields } = demoFields(stage.world.now());
    const dates = { baslangic: new Date(baslangic).toISOString(), bitis: new Date(bitis).toISOString() };
    return [admin(), { ...fields, ...dates }];
  },
  adminTeslimSuresi: () => [admin(), DRAFT, 45],
  adminKampanyaDurum: () => [admin(), RUNNING, 'durduruldu'],
  adminKampanyaSiralama: () => [admin(), RUNNING],
  adminKampanyaDiskalifiye: () => [admin(), RUNNING, 'PRT6W2', true],
  adminKazananlar: () => [admin(), FINISHED, winners().map(({ kod }) => kod)],
  adminTeslim: () => [admin(), FINISHED, winners()[0]!.kod, true],
  adminDavetGecersiz: () => [admin(), invitee(), true],
  adminDavetliler: () => [admin(), 'ARK234', RUNNING],
  adminTakmaAdGizle: () => [admin(), 'DST567', true],
};
