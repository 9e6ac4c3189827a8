import { type PlainRecord, parseJson, readRecords } from '@/core/base/readers';
import { storage } from '@/platform/storage';

export const GUNLER_ANAHTARI = 'tavu_altin_gunleri';

/** A stored gold-day group, as far as other parts of the app read it. */
export interface AltinGunuGrubu extends PlainRecord {
  /** Set when the group is shared through the server; with the edit key only on the phone that set it up. */
  ortak?: { anahtar?: string };
  uyeler: unknown[];
  sira?: { tur?: string };
}

/** The stored groups, for those who only look; whatever goes wrong reads as none. */
export async function gunleriOku(): Promise<AltinGunuGrubu[]> {
  try {
    return (readRecords(parseJson(await storage.get(GUNLER_ANAHTARI))) ?? []) as AltinGunuGrubu[];
  } catch {
    return [];
  }
}

/** Being built: plans the groups' reminders again. No group can have one yet. */
export const hatirlatmalariTazele = async (): Promise<void> => undefined;
