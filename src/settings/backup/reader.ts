// Reads a backup out of whatever the user has copied.
import { ADISYON_LIMIT, adisyonSahibi } from '@/calculator/bills/list';
import { ALARM_LIMIT, alarmOlustur, alarmTarafi, type FiyatAlarmi } from '@/core/alarms/record';
import { gecerliTarih } from '@/core/base/clock';
import { finiteNumber, isRecord, type PlainRecord, parseJson, wholeNumber } from '@/core/base/readers';
import type { AltinGunuGrubu } from '@/core/goldday/group';
import { restoredGroup } from '@/core/goldday/unsent';
import {
  adisyonMu,
  alarmMi,
  type Check,
  grupMu,
  hedefMi,
  kalemMi,
  takipKimligiMi,
  zekatKaydiMi,
} from './checks';
import { type CozulenYedek, YEDEK_SURUMU, YEDEK_TURU } from './document';

type CozumSonucu = { ok: true; yedek: CozulenYedek } | { ok: false; baslik: string; neden: string };

const refusal = (baslik: string, neden: string): CozumSonucu => ({ ok: false, baslik, neden });

const NO_BACKUP = refusal(
  'Panoda yedek yok',
  "Önce yedeğin metnini kopyala: Notlar'da metne, WhatsApp'ta mesaja basılı tut → Kopyala (mesajın tamamı). Sonra buraya dönüp tekrar dokun.",
);
const DAMAGED = refusal(
  'Yedek eksik ya da bozuk',
  "Yedeğin tamamı kopyalanmamış olabilir. Mesajın ya da notun TAMAMINI kopyalayıp tekrar dene (WhatsApp çok uzun mesajı kesebilir; öyleyse yedeği Notlar'a kaydet).",
);
const TOO_LONG = refusal('Yedek okunamadı', 'Panodaki metin bir yedek için fazla uzun.');
const NEWER = refusal(
  'Uygulamayı güncelle',
  'Bu yedek uygulamanın daha yeni bir sürümüyle alınmış. Önce uygulamayı mağazadan güncelle, sonra tekrar dene.',
);

const MAX_LENGTH = 3_000_000;
const MAX_FOLLOWS = 100;
const MAX_FOLLOWS_LENGTH = 3000;

interface Section {
  kept: unknown[];
  skipped: number;
}

/** An item that fails its check uses up none of the limit. */
const firstSound =
  <T>(check: Check, limit: number, keep = (item: T): unknown => item) =>
  (items: unknown[]): Section => {
    const kept = (items.filter(check).slice(0, limit) as T[]).map(keep);
    return { kept, skipped: items.length - kept.length };
  };

function follows(items: unknown[]): Section {
  const kept: string[] = [];
  let skipped = 0;
  for (const item of items) {
    const id = (wholeNumber(item)?.toString() ?? item) as string;
    if (kept.includes(id)) continue;
    const fits =
      takipKimligiMi(id) && kept.length < MAX_FOLLOWS && [...kept, id].join(',').length <= MAX_FOLLOWS_LENGTH;
    if (fits) kept.push(id);
    else skipped++;
  }
  return { kept, skipped };
}

/** As on the phone, each jeweler has a limit of their own. */
function bills(items: unknown[]): Section {
  const counts = new Map<number | null, number>();
  const kept = items.filter(adisyonMu).filter((adisyon) => {
    const sahip = adisyonSahibi(adisyon);
    const count = (counts.get(sahip) ?? 0) + 1;
    counts.set(sahip, count);
    return count <= ADISYON_LIMIT;
  });
  return { kept, skipped: items.length - kept.length };
}

const SECTIONS = {
  birikim: firstSound(kalemMi, 500),
  altinGunleri: firstSound<AltinGunuGrubu>(grupMu, 50, (grup) => ({
    ...restoredGroup(grup),
    hatirlat: grup.hatirlat === true,
    bildirimler: [],
  })),
  zekatKayitlari: firstSound(zekatKaydiMi, 500),
  alarmlar: firstSound<FiyatAlarmi>(alarmMi, ALARM_LIMIT, (alarm) =>
    alarmOlustur(alarm.kod, alarm.ad, alarm.yon, alarm.esik, alarmTarafi(alarm)),
  ),
  takip: follows,
  adisyonlar: bills,
};

/** Null when a section is there and is no list. */
function readSections(pasted: PlainRecord): Omit<CozulenYedek, 'olusturma'> | null {
  const veri: PlainRecord = {};
  let atlanan = 0;
  for (const [name, read] of Object.entries(SECTIONS)) {
    const items = pasted[name];
    if (items === undefined) continue;
    if (!Array.isArray(items)) return null;
    const { kept, skipped } = read(items);
    veri[name] = kept;
    atlanan += skipped;
  }
  const { birikimHedefi, makbuzNo } = pasted;
  if (birikimHedefi !== undefined) {
    const sound = birikimHedefi === null || hedefMi(birikimHedefi);
    veri.birikimHedefi = sound ? birikimHedefi : null;
    if (!sound) atlanan++;
  }
  if (wholeNumber(makbuzNo, 1) !== null) veri.makbuzNo = makbuzNo;
  return { veri, atlanan };
}

/** Words before and after the JSON, such as a chat's, are passed over. Never throws. */
export function yedekCoz(pasted?: string | null): CozumSonucu {
  const text = (pasted ?? '').trim();
  if (text.length > MAX_LENGTH) return TOO_LONG;
  const start = text.indexOf('{');
  const belge = start < 0 ? undefined : parseJson(text.slice(start, text.lastIndexOf('}') + 1));
  if (!isRecord(belge) || belge.tur !== YEDEK_TURU) return text.includes(YEDEK_TURU) ? DAMAGED : NO_BACKUP;
  const surum = finiteNumber(belge.surum) ?? 0;
  if (surum < 1 || !isRecord(belge.veri)) return DAMAGED;
  if (surum > YEDEK_SURUMU) return NEWER;
  const sections = readSections(belge.veri);
  if (!sections) return DAMAGED;
  const { olusturma } = belge;
  const dated = typeof olusturma === 'string' && gecerliTarih(olusturma) !== null;
  return { ok: true, yedek: { olusturma: dated ? olusturma : null, ...sections } };
}
