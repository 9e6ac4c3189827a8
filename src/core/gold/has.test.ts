/*
 * Checks which has price `hesapHasi` puts in force, then how the chamber's list is moved from the
 * has it was based on to the current one. Both halves share two has pairs that differ on each
 * side, so a wrong choice shows.
 */
import { odaDuzelt, odaSutunu } from './chamber-column';
import { hesapHasi } from './has';

const ham = { alis: 4001.37, satis: 4021.9 };
const hamEsikli = { alis: 4005, satis: 4020 };

// A zero side rules out the steadied pair, and `ham` takes over. A `ham` without its sell gives
// null even beside a sound steadied pair.
test.each([
  [{ ham, hamEsikli }, 'kendi', hamEsikli],
  [{ ham, hamEsikli }, 'manuel', ham],
  [{ ham, hamEsikli: { alis: 0, satis: 4020 } }, 'oda', ham],
  [{ ham: { alis: 4000 }, hamEsikli }, 'oda', null],
  [undefined, 'oda', null],
])('the has in force of %j in mode %s', (kaynak, mod, has) => expect(hesapHasi(kaynak, mod)).toEqual(has));

const liste = {
  a22: { alis: 3600, satis: 3900 },
  a14: { alis: 2000, satis: 3000 },
  ceyrek: { alis: 6500, satis: 6625 },
  ata: { satis: 27_000 },
};

// Çeyrek: 6500 × 1.02 = 6630, and its old spread of 125 gives 6755.
test('the chamber’s list follows the has: coins by the sell side, with their spread', () => {
  // The buy rises by 1 %, the sell by 2 %.
  expect(odaDuzelt(liste, { alis: 4000, satis: 4000 }, { alis: 4041, satis: 4079 }, 5)).toMatchObject({
    a24: { alis: null, satis: null },
    a22: { alis: 3635, satis: 3980 },
    a14: { alis: null, satis: 3060 },
    ceyrek: { alis: 6630, satis: 6755 },
    ata: { alis: null, satis: 27_550 },
  });
  // No ratio can be formed from a null or zero base, so the list's own prices stay.
  for (const listeHam of [null, { alis: 0, satis: 0 }])
    expect(odaDuzelt(liste, listeHam, ham, 5).ceyrek).toEqual(liste.ceyrek);
});

// In "oda" both steadied pairs are equal, so 6500 stays; in "manuel" the base sell is 2010, and
// 4020 / 2010 doubles it.
test('the column starts from the steadied has only where prices do', () => {
  const oda = { liste, listeHam: { alis: 2000, satis: 2010 }, listeHamEsikli: hamEsikli };
  const buy = (mod: string) => odaSutunu({ mod, kaynak: { ham, hamEsikli }, oda }, hamEsikli, 5)?.ceyrek.alis;
  expect([buy('oda'), buy('manuel')]).toEqual([6500, 13_000]);
  expect(odaSutunu({ oda: {} }, ham, 5)).toBeNull();
});
