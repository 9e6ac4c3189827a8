import type { PlainRecord } from '@/core/base/readers';
import { storedList } from '@/platform/stored';

export const GUNLER_ANAHTARI = 'tavu_altin_gunleri';

/** A stored gold-day group, as far as other parts of the app read it. */
export interface AltinGunuGrubu extends PlainRecord {
  /** Set when the group is shared through the server; with the edit key only on the phone that set it up. */
  ortak?: { anahtar?: string };
  uyeler: unknown[];
  sira?: { tur?: string };
}

const groups = storedList<AltinGunuGrubu>(GUNLER_ANAHTARI);

/** The stored groups, for those who only look: it waits for no change, and whatever goes wrong reads as none. */
export const gunleriOku = (): Promise<AltinGunuGrubu[]> => groups.direct.read().catch(() => []);

/** Being built: plans the groups' reminders again. No group can have one yet. */
export const hatirlatmalariTazele = async (): Promise<void> => undefined;
