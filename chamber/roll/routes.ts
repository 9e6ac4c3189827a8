import { yilSonra } from '@/core/base/calendar';
import { DAY_MS } from '@/core/base/clock';
import { type PlainRecord, readText, sayiOku } from '@/core/base/readers';
import { telKanonik } from '@/core/text/phone';
import { trKucuk } from '@/core/text/turkish';
import { Accounts } from '../accounts/accounts';
import { anyAdmin } from '../accounts/callers';
import type { AdminUser } from '../accounts/logins';
import { temporaryLogin } from '../accounts/temporary-passwords';
import { logActivity } from '../activity/activity';
import { inWords } from '../activity/in-words';
import { Directory } from '../directory/directory';
import type { Call, Routes } from '../http/call';
import { Repeats } from '../http/repeats';
import { refuse } from '../http/reply';
import { InviteScheme } from '../invites/scheme';
import { adminJeweler } from '../members/admin-view';
import { Members } from '../members/members';
import { blankJeweler, type JewelerRecord } from '../members/record';
import { applyChanges, type Changes, EXTRAS, readChanges } from './fields';
import { loginsOf, setOwnerLogin } from './logins';

const member = ({ use, params }: Call) =>
  use(Members).jewelers.get(params.id) ?? refuse(404, 'Kuyumcu bulunamadı');

function refuseDuplicate({ use }: Call, name: string, phone: string) {
  const eslesen = use(Members)
    .jewelers.all()
    .flatMap((other) => {
      const nedenler = [
        ...(phone && telKanonik(other.phone) === phone ? ['telefon'] : []),
        ...(trKucuk(other.name) === trKucuk(name) ? ['ad'] : []),
      ];
      return nedenler.length > 0 ? { id: other.id, name: other.name, phone: other.phone, nedenler } : [];
    });
  if (eslesen.length > 0) refuse(409, 'Bu bilgilerle kayıtlı kuyumcu var.', 'KUYUMCU_CIFT', { eslesen });
}

function sponsorsCampaign({ use, now }: Call, { id }: JewelerRecord): boolean {
  const campaign = use(InviteScheme).campaigns.active();
  return campaign?.sponsorId === id && campaign.bitis > now();
}

const codeOf = (field: string) => {
  if (field === 'yetkiler' || field === 'rehberdeGizli') return 'kuyumcu-yetki';
  if (EXTRAS.some((extra) => extra === field)) return 'kuyumcu-ekstra';
  return field === 'membership' ? 'paket-gecis' : 'ayar';
};

function change(call: Call, jeweler: JewelerRecord, changes: Changes) {
  applyChanges(jeweler, changes);
  call.use(Directory).publish();
  const fields = Object.entries(changes);
  for (const code of new Set(fields.map(([field]) => codeOf(field)))) {
    const told = inWords(Object.fromEntries(fields.filter(([field]) => codeOf(field) === code)));
    logActivity(call, code, `${jeweler.name}: ${told}`);
  }
}

async function add(call: Call, admin: AdminUser, body: PlainRecord) {
  const { name: givenName, phone: givenPhone, force, ...fields } = body;
  const changes = readChanges(fields, admin, ['membershipStartAt', 'membershipExpiresAt']);
  const name = readText(givenName, 120).trim() || refuse(400, 'Dükkân adı gerekli.');
  const phone = givenPhone ? (telKanonik(givenPhone) ?? refuse(400, 'Telefon hatalı.')) : '';
  const login = await temporaryLogin(call);
  if (force !== true) refuseDuplicate(call, name, phone);
  const jeweler = call
    .use(Members)
    .jewelers.add({ ...applyChanges(blankJeweler(name), changes), phone, active: false });
  const credentials = setOwnerLogin(call, jeweler, login);
  call.use(Directory).publish();
  logActivity(call, 'kuyumcu-ekle', `${name} (${credentials.username})`);
  return { jeweler: adminJeweler(call, jeweler), credentials };
}

export const rollRoutes: Routes = {
  'POST /api/admin/jewelers': async (call) => {
    const admin = anyAdmin(call);
    const body = await call.json();
    return call.use(Repeats).once(call, [call.token, body], () => add(call, admin, body));
  },

  'PUT /api/admin/jewelers/:id': async (call) => {
    const admin = anyAdmin(call);
    const body = await call.json();
    const jeweler = member(call);
    const changes = readChanges(body, admin);
    if (changes.rehberdeGizli && sponsorsCampaign(call, jeweler))
      refuse(409, 'Süren bir kampanyanın ödülünü veren kuyumcu yönetim hesabına çevrilemez.');
    change(call, jeweler, changes);
  },

  'PUT /api/admin/jewelers/:id/renew': (call) => {
    anyAdmin(call);
    const jeweler = member(call);
    const from = Math.max(call.now(), Date.parse(jeweler.membershipExpiresAt ?? '') || 0);
    const renew = () =>
      change(call, jeweler, {
        membershipStatus: 'active',
        membershipExpiresAt: yilSonra(new Date(from), 1).toISOString(),
      });
    // Whoever asks: two admins who press at once have sold one year.
    call.use(Repeats).once(call, 'a year', renew);
  },

  'DELETE /api/admin/jewelers/:id': (call) => {
    anyAdmin(call);
    const jeweler = member(call);
    for (const { id } of loginsOf(call, jeweler)) call.use(Accounts).jewelerUsers.remove(id);
    call.use(Members).jewelers.remove(jeweler.id);
    call.use(Directory).publish();
    logActivity(call, 'kuyumcu-sil', jeweler.name);
  },

  'POST /api/admin/jewelers/:id/reset-password': async (call) => {
    anyAdmin(call);
    const login = await temporaryLogin(call);
    const jeweler = member(call);
    const logins = loginsOf(call, jeweler);
    for (const user of logins) call.use(Accounts).sessions.endAll(user);
    const credentials = setOwnerLogin(call, jeweler, login);
    if (logins.some(({ main }) => main))
      logActivity(call, 'ayar', `${jeweler.name}: ana hesabın şifresi sıfırlandı`);
    else logActivity(call, 'kuyumcu-hesap-ac', `${jeweler.name} (${credentials.username})`);
    // This chamber lets no owner add staff before the setup.
    const calisanlar = logins
      .filter(({ main }) => !main)
      .map(({ id, username, createdAt }) => ({ id, username, createdAt, kurulumOncesi: false }));
    return { credentials, calisanlar };
  },

  'GET /api/admin/membership/upcoming': (call) => {
    anyAdmin(call);
    const days = sayiOku(call.query.get('days')) ?? 30;
    const packages = call.query.get('standart') === '1' ? ['premium', 'standart'] : ['premium'];
    const items = call
      .use(Members)
      .jewelers.filter(({ membership, rehberdeGizli }) => packages.includes(membership) && !rehberdeGizli)
      .flatMap(({ id, name, membership, whatsapp, phone, membershipExpiresAt: end }) =>
        end === null
          ? []
          : {
              id,
              name,
              membership,
              whatsapp,
              phone,
              daysLeft: Math.ceil((Date.parse(end) - call.now()) / DAY_MS),
            },
      );
    return {
      items: items.filter(({ daysLeft }) => daysLeft <= days).sort((a, b) => a.daysLeft - b.daysLeft),
    };
  },
};
