import type { Fault } from '../http/faults';

const page = (durum: number): Fault => ({ tur: 'html', durum });

/**
 * What a proxy, a firewall or a gateway says in the chamber's place. Only to questions that the app asks by itself, and
 * that it asks again: nobody may notice. Every third of them, so that the same test always meets the same.
 */
const IN_FRONT: Record<string, Fault> = {
  'GET /api/jeweler/olay-anahtari': { tur: 'html', durum: 401, bos: true },
  'GET /api/jeweler/hesap-ayarlari': page(404),
  'GET /api/jewelers': page(403),
};

export class InFront {
  readonly #asked = new Map<string, number>();

  meet(route: string, token: string | null): Fault | undefined {
    const fault = IN_FRONT[route];
    if (!fault) return undefined;
    const key = `${route} ${token}`;
    const times = (this.#asked.get(key) ?? 0) + 1;
    this.#asked.set(key, times);
    return times % 3 === 0 ? fault : undefined;
  }
}
