// Writes a backup over the phone's records. Nothing is merged.
import { ADISYON_ANAHTAR, MAKBUZ_NO_ANAHTAR } from '@/calculator/bills/keys';
import { gecerliMakbuzNo } from '@/calculator/bills/numbering';
import { adisyonSirala } from '@/calculator/bills/store';
import { withTimeLimit } from '@/core/base/async';
import { finiteNumber, sayiOku } from '@/core/base/readers';
import { bulutaYaz, takipleriYaz } from '@/directory/follows/follows';
import { storage } from '@/platform/storage';
import { BIRIKIM_ANAHTAR, HEDEF_ANAHTAR, ZEKAT_KAYIT_ANAHTAR } from '@/savings/keys';
import { hedefDeposu } from '@/savings/stores';
import { alarmlariDegistir } from '@/shell/alarms/alarms';
import { gunleriDegistirIc } from '@/shell/goldday/groups';
import { sirala } from '@/shell/goldday/list';
import { takipEsitle } from '@/shell/notifications/push';
import { TAKIP_ANAHTARI } from '@/shell/notifications/push-registration';
import type { CozulenYedek } from './document';

type Veri = CozulenYedek['veri'];

const SERVER_WAIT_MS = 6000;

/** It never goes down, and no number that the calculator would ignore takes its place. */
async function receiptCounter({ adisyonlar = [], makbuzNo }: Veri): Promise<number> {
  const stored = sayiOku(await storage.get(MAKBUZ_NO_ANAHTAR));
  const afterBills = adisyonlar.map((adisyon) => (finiteNumber(adisyon.makbuzNo) ?? 0) + 1);
  return [stored, makbuzNo, ...afterBills].reduce<number>(
    (largest, no) => Math.max(largest, gecerliMakbuzNo(no) ?? 1),
    1,
  );
}

/** All in one write. Inside the queues of the gold days and the bills. */
async function writeLists(veri: Veri): Promise<void> {
  const values = {
    [BIRIKIM_ANAHTAR]: veri.birikim,
    [HEDEF_ANAHTAR]: veri.birikimHedefi,
    [ZEKAT_KAYIT_ANAHTAR]: veri.zekatKayitlari,
    [TAKIP_ANAHTARI]: veri.takip,
    [ADISYON_ANAHTAR]: veri.adisyonlar,
    [MAKBUZ_NO_ANAHTAR]: veri.adisyonlar && (await receiptCounter(veri)),
  };
  const entries = Object.entries(values).flatMap(([key, value]) =>
    // A setting may be off, or 0.
    (value ?? null) === null ? [] : [[key, JSON.stringify(value)]],
  );
  const write = async () => {
    if (veri.altinGunleri) await gunleriDegistirIc(veri.altinGunleri, Object.fromEntries(entries));
    else if (entries.length > 0) await storage.setMany(Object.fromEntries(entries));
  };
  await (veri.takip ? takipleriYaz(veri.takip, write) : write());
}

/**
 * Fails when the phone's storage does, and leaves what was written by then: `onWritten` hears when the old records are
 * gone. What the server doesn't hear now it is told later.
 */
export async function yedekUygula({ veri }: CozulenYedek, onWritten?: () => void): Promise<void> {
  // In the gold days' queue, or a refresh under way would write the old groups over these.
  await sirala(async () => {
    await adisyonSirala(() => writeLists(veri));
    onWritten?.();
    if (veri.birikimHedefi === null) await hedefDeposu.clear();
  });
  const { alarmlar, takip } = veri;
  if (alarmlar) await alarmlariDegistir(() => alarmlar);
  const sending = [...(alarmlar || takip ? [takipEsitle()] : []), ...(takip ? [bulutaYaz(takip)] : [])];
  await withTimeLimit(Promise.allSettled(sending), SERVER_WAIT_MS);
}
