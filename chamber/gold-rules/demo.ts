import type { FiyatKaynagi } from '@/core/feed/types';
import { hasYuvarla, hesapla, hesapTablosu, kopya, uygula } from '@/core/gold/pricing';
import { KART_SIRA } from '@/core/gold/products';
import type { FiyatKurali, MilyemliId } from '@/core/gold/types';
import type { RuleBook } from '../gold/book';
import { DEFAULT_STEP, hasAt } from '../gold/has';
import { changedPrices, type Deed, describeChange, type Editor, SYSTEM } from '../gold/records';
import { PURE_GRAM, pricesAt } from '../prices/demo';
import { tableOf } from '../prices/tables';
import { equalised, MIGRATION_SUMMARY, migratedRules } from './equalise';

const HOUR_MS = 3_600_000;
const ADMIN: Editor = { ad: 'yonetici', tur: 'yonetici', id: 1 };
const DESK: Editor = { ad: 'Oda Fiyat Masası', tur: 'kuyumcu', id: 6 };

/** Three weeks of history, played through the book itself. Gives the time of the last equalisation. */
export function writeDemoHistory(book: RuleBook, now: number): number {
  const list = tableOf(pricesAt(PURE_GRAM));
  const ham = hasYuvarla(hasAt(PURE_GRAM), DEFAULT_STEP);
  const ago = (hours: number) => now - Math.round(hours * HOUR_MS);
  const first = migratedRules(list, ham);
  let kural = first;
  let mod: FiyatKaynagi = 'oda';

  function change(hours: number, next: FiyatKurali, deed: Omit<Deed, 'mod'>) {
    book.store(next, { ...deed, mod, ...describeChange(kural, next, ham) }, ago(hours));
    kural = next;
  }
  const stepped = (id: MilyemliId, steps: number) =>
    uygula(kural, id, 'alis', (hesapla(kural, ham).r[id].alis ?? 0) + steps * kural.u[id].adim, ham);
  const equalise = (hours: number, deed: Omit<Deed, 'mod'> = { tur: 'oto', kim: SYSTEM, sonuc: 'yapildi' }) =>
    change(hours, equalised(kural, list, ham), deed);
  function switchTo(hours: number, sonra: FiyatKaynagi, gerekce: string) {
    const own = hesapTablosu(kural, ham);
    const degisenler = sonra === 'oda' ? changedPrices(own, list) : changedPrices(list, own);
    book.note(
      { tur: 'kaynak', kim: ADMIN, mod, kaynak: { once: mod, sonra, gerekce }, degisenler },
      ago(hours),
    );
    mod = sonra;
  }

  const migration: Deed = { tur: 'gecis', kim: ADMIN, mod, ozet: MIGRATION_SUMMARY };
  book.store(first, migration, ago(530));
  book.store(null, { tur: 'gecis-geri-al', kim: ADMIN, mod }, ago(529));
  book.store(first, migration, ago(506));
  change(
    505,
    { ...kopya(kural), sabit: { a24: 20, s24: 20, s22: 350, s14: 1700 } },
    { tur: 'elle', kim: ADMIN },
  );

  for (let turn = 0; turn < 28; turn++) {
    const hours = 480 - turn * 15.7;
    const id = KART_SIRA[turn % KART_SIRA.length] ?? 'ceyrek';
    change(hours, stepped(id, turn % 3 === 0 ? -1 : 1), { tur: 'elle', kim: turn % 3 === 1 ? ADMIN : DESK });
    if (turn < 27) equalise(hours - 0.6);
  }
  equalise(55.8, { tur: 'gecis-esitleme', kim: ADMIN });
  switchTo(55.8, 'kendi', 'Odanın servisi kesildi');
  const beforeSlip = kural;
  change(54, stepped('ata', 2), { tur: 'elle', kim: DESK });
  change(53.95, beforeSlip, { tur: 'geri-al', kim: DESK });
  switchTo(51, 'oda', 'Servis düzeldi');

  change(3, stepped('ceyrek', 1), { tur: 'elle', kim: ADMIN });
  book.note({ tur: 'oto', kim: SYSTEM, mod, sonuc: 'atlandi', neden: 'Oda listesi gelmiyor.' }, ago(2.3));
  equalise(1.3);
  book.note({ tur: 'oto', kim: SYSTEM, mod, sonuc: 'degisiklik-yok' }, ago(0.3));
  change(0.2, stepped('gram', -1), { tur: 'elle', kim: DESK });
  return ago(0.3);
}
