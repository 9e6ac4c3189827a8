// A gold day: the members take turns to collect, and on each turn all the others bring the agreed amount.
import type { SunucuGrubu } from '@/core/goldday/shared-copy';

/** One mark as the user wants it: by the ids of who collects and who brings. */
export interface Isaret {
  alan: string;
  uye: string;
  getirdi: boolean;
}

/** A backup takes no longer number. */
export const TEL_SINIRI = 40;

export interface AltinGunuUyesi {
  id: string;
  ad: string;
  /** As the phone's contacts have it. It never leaves the phone. */
  tel?: string;
  /** The user of this phone; one member at most. */
  ben?: true;
}

/** How a group stands with its copy on the server. */
export interface OrtakDurum {
  kod: string;
  /** The owner's edit key. */
  anahtar?: string;
  /** Only in records of an earlier version, which kept the key apart from them: it is the owner's, key or no key. */
  sahip?: boolean;
  /** The copy's change stamp as last seen; only ever compared. */
  guncelleme?: unknown;
  /** Whom a participant picked as himself. */
  benId?: string;
  /** The owner's edits wait to be sent. */
  bekliyor?: boolean;
  /** Marks that the server has not confirmed. */
  bekleyenIsaretler?: Isaret[];
  /** They could not be sent: the user is told that they wait. */
  isaretBekliyor?: boolean;
  /** A new cycle has begun: the owner's next write clears the server's marks. */
  isaretSifirla?: boolean;
  /** Only in records of an earlier version: marks that the owner took away while others waited. */
  kaldirilanIsaretler?: string[];
  /** Why the server refused the last write. */
  gonderilemedi?: string;
  /** A participant found the copy gone. */
  silindi?: boolean;
  /** The copy was made anew, under a new code. */
  yenilendi?: boolean;
}

export type HatirlatmaZamani = 'once' | 'sabah' | 'ikisi';

export interface AltinGunuGrubu extends SunucuGrubu {
  id: string;
  surum: number;
  uyeler: AltinGunuUyesi[];
  hatirlat: boolean;
  hatirlatma?: HatirlatmaZamani;
  /** The ids of its scheduled reminders. */
  bildirimler?: string[];
  olusturma: string;
  ortak?: OrtakDurum;
  /** It is to be shared, and the server has yet to answer. */
  ortakIstendi?: boolean;
}

interface Sharing {
  ortak?: Pick<OrtakDurum, 'anahtar' | 'sahip'>;
}

/** The group is shared, and this phone made the copy. */
export const sahipMi = ({ ortak }: Sharing): boolean => Boolean(ortak?.anahtar || ortak?.sahip);

/** The group was joined by its link. */
export const katilimciMi = (grup: Sharing): boolean => Boolean(grup.ortak) && !sahipMi(grup);

export const gonderimBekliyor = (ortak: OrtakDurum): boolean =>
  Boolean(ortak.bekliyor || ortak.isaretBekliyor || ortak.isaretSifirla);

/** A group that its owner has deleted reminds nobody. */
export const hatirlatirMi = ({ hatirlat, ortak }: AltinGunuGrubu): boolean => hatirlat && !ortak?.silindi;

export const hatirlatmaZamani = ({ hatirlatma }: { hatirlatma?: string }): HatirlatmaZamani =>
  hatirlatma === 'sabah' || hatirlatma === 'ikisi' ? hatirlatma : 'once';

/** The members with `ben` on this one alone, or on none. */
export const benIsaretle = (uyeler: readonly AltinGunuUyesi[], benId?: string | null): AltinGunuUyesi[] =>
  uyeler.map(({ ben: _, ...uye }) => (uye.id === benId ? { ...uye, ben: true } : uye));

export const yeniKimlik = (): string => Date.now().toString(36) + Math.random().toString(36).slice(2, 7);

/** An id that may stand in a route. */
export const grupKimligiMi = (id: unknown): id is string =>
  typeof id === 'string' && /^[A-Za-z0-9_-]{1,40}$/.test(id);

/** Every order is as likely as any other. */
export function kuraCek<T>(uyeler: readonly T[]): T[] {
  const drawn = [...uyeler];
  for (let i = drawn.length - 1; i > 0; i--) {
    const j = Math.floor(Math.random() * (i + 1));
    [drawn[i], drawn[j]] = [drawn[j]!, drawn[i]!];
  }
  return drawn;
}

/** Field by field, so that phone numbers and who the user is stay on the phone. */
export const sunucuGrubu = (grup: SunucuGrubu): SunucuGrubu => ({
  ad: grup.ad,
  birim: grup.birim,
  miktar: grup.miktar,
  baslangic: grup.baslangic,
  siklik: grup.siklik,
  uyeler: grup.uyeler.map(({ id, ad }) => ({ id, ad })),
  getirenler: grup.getirenler,
  ...(grup.sira && { sira: grup.sira }),
});
