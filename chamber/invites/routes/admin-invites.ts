import { DAY_MS, trTakvimGunu } from '@/core/base/clock';
import { adminCaller } from '../../accounts/callers';
import { logActivity } from '../../activity/activity';
import type { Call, Routes } from '../../http/call';
import { iso, refuse } from '../../http/reply';
import { counts } from '../campaigns/ranking';
import { counter, isInvitee } from '../phones';
import { InviteScheme } from '../scheme';
import { flagsOf, isLowUse } from '../suspicion';

/** Of a code's invitees only the newest are sent. */
const SENT_INVITEES = 200;

export const campaignOf = ({ use }: Call, id: unknown) =>
  use(InviteScheme).campaigns.get(id) ?? refuse(404, 'Kampanya bulunamadı.');

export const readMark = (value: unknown) =>
  typeof value === 'boolean' ? value : refuse(400, 'Geçersiz değer.');

export const systemState = ({ kapali, switched }: InviteScheme) => ({
  acik: !kapali,
  ...(switched && { guncelleme: iso(switched.at), guncelleyen: switched.by }),
});

export function summary({ phones }: InviteScheme, now: number) {
  const invitees = phones.all().filter(isInvitee);
  const { yukleyen, onayli } = counter(invitees);
  return {
    kodSayisi: phones.all().length,
    davetliToplam: yukleyen,
    onayliToplam: onayli,
    son7gunDavet: counter(invitees.filter(({ invite }) => now - invite.at <= 7 * DAY_MS)).yukleyen,
  };
}

export const adminInviteRoutes: Routes = {
  'GET /api/admin/davet/:kod/davetliler': (call) => {
    adminCaller(call);
    const davet = call.use(InviteScheme);
    const invitees = davet.inviteesOf(davet.owner(call.params.kod).kod);
    const campaign = call.query.has('kampanya') ? campaignOf(call, call.query.get('kampanya')) : undefined;
    const davetliler = [...invitees]
      .sort((a, b) => b.invite.at - a.invite.at || b.id - a.id)
      .slice(0, SENT_INVITEES)
      .map((invitee) => {
        const { cihazId, platform, days, lastSeen, invite } = invitee;
        const sayilir = campaign && counts(campaign, invite, call.now());
        return {
          cihazId,
          platform,
          davetZamani: iso(invite.at),
          onayZamani: iso(invite.approvedAt),
          gecersiz: invite.gecersiz,
          sayilir,
          gunSayisi: days,
          sonGun: trTakvimGunu(lastSeen),
          azKullanim: (sayilir ?? !invite.gecersiz) && isLowUse(invitee),
          supheli: flagsOf(invite, invitees),
        };
      });
    return { davetliler, toplam: invitees.length };
  },

  'POST /api/admin/davet/gecersiz': async (call) => {
    adminCaller(call);
    const { davetliCihazId, deger } = await call.json();
    const invite =
      call.use(InviteScheme).phones.find(({ cihazId }) => cihazId === davetliCihazId)?.invite ??
      refuse(404, 'Davet bulunamadı.');
    invite.gecersiz = readMark(deger);
    logActivity(
      call,
      'davet',
      `${invite.kod}: bir davet ${invite.gecersiz ? 'geçersiz' : 'geçerli'} sayıldı`,
    );
  },

  'POST /api/admin/davet/takma-ad-gizle': async (call) => {
    adminCaller(call);
    const { kod, deger } = await call.json();
    const owner = call.use(InviteScheme).owner(kod);
    owner.takmaAdGizli = readMark(deger);
    logActivity(call, 'davet', `${owner.kod}: takma ad ${owner.takmaAdGizli ? 'gizlendi' : 'gösterildi'}`);
  },

  'POST /api/admin/davet/sistem': async (call) => {
    const { username } = adminCaller(call);
    const { acik } = await call.json();
    const davet = call.use(InviteScheme);
    davet.kapali = !readMark(acik);
    davet.switched = { at: call.now(), by: username };
    logActivity(call, 'davet', `Davet sistemi ${davet.kapali ? 'kapatıldı' : 'açıldı'}`);
    return { davetSistemi: systemState(davet) };
  },
};
