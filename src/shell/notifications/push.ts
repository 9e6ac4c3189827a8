// What the app does about notifications: it starts them, and keeps the push registration true to the user's choices.
import { quietly, sleep } from '@/core/base/async';
import { bildirimKaydiYenilenmeli } from '@/core/session/event-key';
import { kanallariKur } from './channels';
import { isaretiDegistir, kuyumcuIsaretli } from './jeweler-mark';
import { bildirimIzniIste, PUSH_DESTEKLI } from './permission';
import { tokenKaydet } from './push-registration';
import { type BildirimAyari, type BildirimAyarlari, bildirimAyarSakla } from './settings';

/** The event key may have come too late for the first registration of a jeweler's phone. */
const JEWELER_AGAIN_MS = 5000;

/**
 * Creates the channels, asks for the permission and registers the phone. Settles with the user's answer: a screen that
 * waits for it must not wait for the cloud as well. Never fails.
 */
export async function pushBaslat(): Promise<void> {
  if (!PUSH_DESTEKLI) return;
  try {
    await kanallariKur();
    await bildirimIzniIste();
    quietly(tokenKaydet());
  } catch {
    // The next start tries again.
  }
}

/** Changes one choice and gives all of them. Fails when the phone cannot store it. */
export async function bildirimAyarDegistir(alan: BildirimAyari, acik: boolean): Promise<BildirimAyarlari> {
  const ayarlar = await bildirimAyarSakla((before) => ({ ...before, [alan]: acik }));
  if (PUSH_DESTEKLI) quietly(tokenKaydet(true));
  return ayarlar;
}

/** Stores all choices as given, and waits until the push server has them. */
export async function bildirimAyarla(ayarlar: BildirimAyarlari): Promise<void> {
  await bildirimAyarSakla(() => ayarlar);
  if (PUSH_DESTEKLI) await tokenKaydet(true);
}

/** After every change of the followed jewelers. Never fails. */
export async function takipEsitle(): Promise<void> {
  if (PUSH_DESTEKLI) await tokenKaydet(true).catch(() => undefined);
}

async function registerJeweler(): Promise<void> {
  await tokenKaydet(true).catch(() => undefined);
  await sleep(JEWELER_AGAIN_MS);
  if (await kuyumcuIsaretli()) await tokenKaydet();
}

/** Marks the phone as a jeweler's, with the token of its account, or as nobody's. */
export async function kuyumcuIsaretle(acik: boolean, jeton: string | null = null): Promise<void> {
  const { before, no, renewed } = await isaretiDegistir(acik, jeton);
  if (!PUSH_DESTEKLI) return;
  if (!renewed && !bildirimKaydiYenilenmeli(before.isaretli, before.no, acik, no)) return;
  // Without a connection the write settles late; the next login or logout must not wait for it.
  quietly(acik ? registerJeweler() : tokenKaydet(true));
}

/** The chamber may have given the shop a new event key; a phone on a counter is never started anew. */
export async function renewShopKey(): Promise<void> {
  if (PUSH_DESTEKLI && (await kuyumcuIsaretli())) await tokenKaydet();
}
