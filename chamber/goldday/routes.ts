/*
 * Serves the copies of groups over HTTP: a JSON interface to create, read, change, mark and delete
 * one, and a web page that invites people to join. Handlers find the copy by the code in the
 * address, compare the key where ownership counts, and pass a sent group through checked before
 * GoldDays stores it. Only the answer to a creation carries the key. A refusal throws, so the
 * lines after a check can rely on it.
 */
import { createHash, timingSafeEqual } from 'node:crypto';
import { readRecord, readText } from '@/core/base/readers';
import {
  GRUP_ADI_SINIRI,
  type SunucuGrubu,
  sunucuGrubuCoz,
  UYE_ADI_SINIRI,
  UYE_SINIRI,
} from '@/core/goldday/shared-copy';
import { birimMi } from '@/core/goldday/units';
import { UYGULAMA_ADI } from '@/core/settings';
import type { Call, Routes } from '../http/call';
import { refuse } from '../http/reply';
import { escapeHtml, page } from '../site/page';
import { type Copy, GoldDays } from './copies';

/**
 * Blank text fails, and spaces around a text count towards the limit.
 */
const fits = (text: string, limit: number) => text.trim() !== '' && text.length <= limit;

function checked(sent: unknown): SunucuGrubu {
  const grup = sunucuGrubuCoz(sent) ?? refuse(400, 'Grup bilgisi eksik ya da hatalı');
  const { ad, birim, miktar, siklik, uyeler } = grup;
  if (!fits(ad, GRUP_ADI_SINIRI)) refuse(400, 'Grubun adı geçersiz');
  if (!birimMi(birim) || miktar <= 0) refuse(400, 'Miktar ya da birim geçersiz');
  // The parsed frequency must equal the sent one, so a value that the parser replaced is refused
  // instead of stored.
  if (readRecord(sent).siklik !== siklik) refuse(400, 'Sıklık geçersiz');
  if (uyeler.length < 2 || uyeler.length > UYE_SINIRI)
    refuse(400, `Grupta 2 ile ${UYE_SINIRI} arası kişi olmalı`);
  const distinct = new Set(uyeler.map(({ id }) => id)).size === uyeler.length;
  if (!distinct || !uyeler.every((uye) => fits(uye.id, 80) && fits(uye.ad, UYE_ADI_SINIRI)))
    refuse(400, 'Kişi listesi geçersiz');
  return grup;
}

const copyOf = ({ use, params }: Call): Copy =>
  use(GoldDays).find(readText(params.kod)) ?? refuse(404, 'Grup bulunamadı; silinmiş ya da süresi dolmuş.');

const sentKey = ({ headers }: Call) => headers['x-gun-anahtar'];

const digest = (text: string) => createHash('sha256').update(text).digest();

function ownCopy(call: Call): Copy {
  const copy = copyOf(call);
  // timingSafeEqual throws when lengths differ; the digests are 32 bytes whatever was sent, so a
  // missing or short key ends in the 403.
  if (!timingSafeEqual(digest(readText(sentKey(call))), digest(copy.anahtar)))
    refuse(403, 'Bu grubu yalnız kuran kişi değiştirebilir');
  return copy;
}

/**
 * Call it after the change: update and mark alter the copy they are given, so the answer shows the
 * new state.
 */
const written = ({ grup, guncelleme }: Copy) => ({ guncelleme, getirenler: grup.getirenler });

function joinPage({ use, params }: Call) {
  const days = use(GoldDays);
  const copy = days.find(readText(params.kod));
  if (!copy) return page('Grup bulunamadı', '<p>Bağlantı hatalı ya da grup silinmiş.</p>', { status: 404 });
  const route = `altin-gunu?katil=${copy.kod}`;
  return page(
    copy.grup.ad,
    `<p>Bu altın gününe ${escapeHtml(UYGULAMA_ADI)} uygulamasında katılabilirsin.</p>
<p><a href="tavumobil://${route}">Uygulamada aç</a></p><p><a href="${escapeHtml(days.ground.options.appAddress ?? '')}/${route}">Tarayıcıda aç</a></p>`,
  );
}

export const routes: Routes = {
  'POST /api/gun': async (call) => {
    const { kod, anahtar, guncelleme } = call.use(GoldDays).create(checked((await call.json()).grup));
    return { kod, anahtar, guncelleme };
  },
  'GET /api/gun/:kod': (call) => {
    const { grup, guncelleme } = copyOf(call);
    return { grup, guncelleme };
  },
  'PUT /api/gun/:kod': async (call) => {
    const copy = call.guard(() => ownCopy(call));
    const { grup, isaretlerDahil } = await call.json();
    // Only a literal true replaces the marks; anything else is a plain update, which keeps those
    // of the members who stay.
    call.use(GoldDays).update(copy, checked(grup), isaretlerDahil === true);
    return written(copy);
  },
  'POST /api/gun/:kod/isaret': async (call) => {
    // A header that is present makes this an owner's call, even if it is empty, and then the key
    // must match. Without it the call is a participant's, for whom GoldDays limits the days.
    const byOwner = sentKey(call) !== undefined;
    const copy = call.guard(() => (byOwner ? ownCopy(call) : copyOf(call)));
    const { alan, uye, getirdi } = await call.json();
    if (typeof getirdi !== 'boolean') refuse(400, 'İşaret geçersiz');
    call.use(GoldDays).mark(copy, readText(alan), readText(uye), getirdi, byOwner);
    return written(copy);
  },
  'DELETE /api/gun/:kod': (call) => {
    call.use(GoldDays).copies.delete(ownCopy(call).kod);
  },
  'GET /gun/:kod': joinPage,
};
