/** @jest-environment node */
import { testChamber } from '../test-chamber';

const { chamber } = testChamber();

test('each phone counts once for a shop that exists, and no longer when it lets go', () => {
  const { documents, info } = chamber.world;
  const before = documents.get('app/takipci')?.sayilar as object;
  documents.set('takipler/a', { kuyumcular: ['6', '6', '06', '9', '9999', '__proto__'] });
  documents.set('takipler/b', { kuyumcular: ['6'] });
  documents.set('takipler/c', { kuyumcular: '6' });
  const sayilar = { ...before, 6: 4, 9: 1 };
  expect(documents.get('app/takipci')).toEqual({ sayilar });
  expect(info.get('paketOzet').takipciSira).toEqual(sayilar);

  documents.set('takipler/a', { kuyumcular: [] });
  documents.remove('takipler/b');
  expect(documents.get('app/takipci')).toEqual({ sayilar: before });
});
