// Who has brought. Marks lie under the id of who collects, and so follow him when the order changes. Older records keep
// them under the number of the turn.
import { kendi } from '@/core/base/readers';
import type { Isaretler } from '@/core/goldday/shared-copy';
import { type AltinGunuGrubu, type Isaret, sahipMi } from './group';

type Marked = Pick<AltinGunuGrubu, 'uyeler' | 'getirenler'>;

const isMember = ({ uyeler }: Marked, id: string) => uyeler.some((uye) => uye.id === id);

/** A member whose id happens to be a number owns that key. */
const isTurnKey = (grup: Marked, key: string) => /^\d+$/.test(key) && !isMember(grup, key);

export function getirenlerOku(grup: Marked, no: number): string[] {
  const alan = grup.uyeler[no];
  const own = alan && kendi(grup.getirenler, alan.id);
  if (own) return own;
  const older = kendi(grup.getirenler, String(no));
  return older && isTurnKey(grup, String(no)) ? older : [];
}

/** What a tap on this member's row asks for; null when there is no such turn. */
export function tersIsaret(grup: Marked, no: number, uye: string): Isaret | null {
  const alan = grup.uyeler[no];
  return alan ? { alan: alan.id, uye, getirdi: !getirenlerOku(grup, no).includes(uye) } : null;
}

export function isaretKoy<G extends Marked>(grup: G, { alan, uye, getirdi }: Isaret): G {
  const no = grup.uyeler.findIndex(({ id }) => id === alan);
  if (no < 0) return grup;
  const before = getirenlerOku(grup, no);
  const after = getirdi ? [...new Set([...before, uye])] : before.filter((id) => id !== uye);
  const others = Object.entries(grup.getirenler).filter(
    ([key]) => key !== String(no) || !isTurnKey(grup, key),
  );
  return { ...grup, getirenler: Object.fromEntries([...others, [alan, after]]) };
}

/** The marks of an edited group under its members' ids. A turn's number means the order as it was stored. */
export function isaretleriTasi(edited: Marked, stored: Marked): Isaretler {
  const entries = Object.entries(edited.getirenler);
  const converted = entries
    .filter(([key]) => isTurnKey(edited, key) && isTurnKey(stored, key))
    .map(([key, ids]) => [stored.uyeler[Number(key)]?.id ?? key, ids] as const);
  return Object.fromEntries([...converted, ...entries].filter(([key]) => isMember(edited, key)));
}

/** For a new cycle. The server's marks go with the owner's next write. */
export function isaretleriSifirla(grup: AltinGunuGrubu): AltinGunuGrubu {
  if (!grup.ortak || !sahipMi(grup)) return { ...grup, getirenler: {} };
  const { bekleyenIsaretler: _a, isaretBekliyor: _b, kaldirilanIsaretler: _c, ...ortak } = grup.ortak;
  return { ...grup, getirenler: {}, ortak: { ...ortak, isaretSifirla: true } };
}
