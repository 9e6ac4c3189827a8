/** @jest-environment node */
import { testChamber } from '../test-chamber';
import { STRANGE, USUAL } from './habits';

const { chamber, call } = testChamber(() => ({ stranger: true }));

test('every habit belongs to an answer that the chamber gives', () => {
  const { world } = chamber;
  const places = [...world.routes().flatMap((routes) => Object.keys(routes)), ...world.documents.paths()];
  for (const habit of Object.keys({ ...USUAL, ...STRANGE }))
    expect(places).toContain(habit.replace(/^(POST \/yonetim) \w+$/, '$1'));
});

test('an answer gets another form on its way out, and the chamber keeps its own', async () => {
  const { prices, documents, stranger } = chamber.world;
  prices.yayinDurdur();
  expect(await call('/api/prices')).toMatchObject({ http: 200, prices: [] });
  const kept = documents.get('app/prices') ?? {};
  expect(kept.prices).toHaveLength(8);
  expect(stranger.document('app/prices', kept)).toMatchObject({ prices: [] });
});
