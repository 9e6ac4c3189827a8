import { useEffect, useState } from 'react';
import { urunBegen } from '@/core/api/public';
import { quietly } from '@/core/base/async';
import { keepIfEqual } from '@/core/base/equal';
import { kendi, type PlainRecord, readRecord } from '@/core/base/readers';
import { createStore } from '@/core/base/store';
import type { VitrinUrunu } from '@/core/members/showcase';
import { storedJson } from '@/platform/stored';
import { useStore } from '@/ui/use-store';

/** Product id to true, or to false once the like was taken back. One map for all shops and all open pages. */
const stored = storedJson('tavu_begeniler', readRecord);
const marks = createStore<PlainRecord>({});
/** Marks that the storage hasn't taken yet. After a failure they go along with the next write. */
const unsaved = new Map<string, boolean>();

const withUnsaved = (saved: PlainRecord) => ({ ...saved, ...Object.fromEntries(unsaved) });

/** Brings storage and memory together. A read that fails writes nothing and changes nothing. */
function settle() {
  quietly(
    stored.enqueue(async () => {
      const saved = await stored.direct.read();
      const next = withUnsaved(saved);
      marks.set((shown) => keepIfEqual(shown, next));
      if (unsaved.size === 0) return;
      await stored.direct.write(next);
      for (const [id, mark] of unsaved) if (next[id] === mark) unsaved.delete(id);
    }),
  );
}

function isaretle(id: string, mark: boolean) {
  unsaved.set(id, mark);
  marks.set(withUnsaved);
  settle();
}

/** The hearts of one store page. The counts end with it. */
export function useBegeniler(shopId: string) {
  const shown = useStore(marks);
  const [counts, setCounts] = useState<Record<string, number>>({});
  useEffect(settle, []);

  async function begen(urun: VitrinUrunu) {
    const id = String(urun.id);
    const before = marks.get()[id] === true;
    const delta = before ? -1 : 1;
    isaretle(id, !before);
    setCounts((current) => ({ ...current, [id]: Math.max(0, countOf(urun, current) + delta) }));
    const answer = await urunBegen(shopId, urun.id, delta);
    if (!answer) return;
    const { likes, deduped } = answer;
    if (deduped) isaretle(id, before);
    if (likes !== null) setCounts((current) => ({ ...current, [id]: Math.max(0, likes) }));
  }

  return {
    begendim: (urun: VitrinUrunu) => shown[urun.id] === true,
    begeniSayisi: (urun: VitrinUrunu) => countOf(urun, counts),
    begen,
  };
}

const countOf = (urun: VitrinUrunu, counts: Record<string, number>) =>
  kendi(counts, String(urun.id)) ?? urun.likes ?? 0;
