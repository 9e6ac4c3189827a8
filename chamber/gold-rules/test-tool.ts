import { hesapHasi } from '@/core/gold/has';
import { kuralTemiz } from '@/core/gold/rule-set';
import type { FiyatKurali } from '@/core/gold/types';
import { tableOf } from '../prices/tables';
import { testChamber } from '../test-chamber';
import { ADMIN_PATH, JEWELER_PATH } from './routes';

export type Edit = (kural: FiyatKurali) => unknown;

/** A chamber for each test, and the gold tool's requests to it. */
export function testTool() {
  const { chamber, call, login, adminLogin } = testChamber();

  function editor(base: string, token: string) {
    const status = () => call(base, token);
    const post = (path: string, body: object) => call(base + path, token, body);
    /** The body of a save, from the status of now. */
    async function draft(edit: Edit) {
      const { kural: published, _surum, mod, kaynak } = await status();
      const kural = kuralTemiz(published);
      edit(kural);
      const ham = kural.kaynakAdim === published.kaynakAdim ? hesapHasi(kaynak, mod) : kaynak.ham;
      return { _surum, kural, beklenenMod: mod, ham, buyukOnay: [] };
    }
    return {
      token,
      status,
      post,
      draft,
      save: async (edit: Edit, fields = {}) => post('', { ...(await draft(edit)), ...fields }),
      async undo(id: string) {
        const { _surum, mod } = await status();
        return post('/geri-al', { id, _surum, beklenenMod: mod });
      },
      history: (query = 'tum=1') => call(`${base}/gecmis?${query}`, token),
    };
  }

  /** What customers get, by both of their ways. */
  async function board() {
    const { http: _, ...document } = await call('/api/prices');
    expect(chamber.world.documents.get('app/prices')).toEqual(document);
    return { ...document, table: tableOf(document.prices) };
  }

  return {
    chamber,
    call,
    login,
    editor,
    board,
    admin: async () => editor(ADMIN_PATH, await adminLogin()),
    jeweler: async (name = 'fiyatmasasi') => editor(JEWELER_PATH, await login(name)),
    wait(ms: number) {
      chamber.now += ms;
      chamber.world.followClock();
    },
  };
}

export const spread =
  (id: keyof FiyatKurali['u'], fark: number): Edit =>
  ({ u }) =>
    Object.assign(u[id], { fark });
