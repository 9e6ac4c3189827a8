/** @jest-environment node */
import { testChamber } from '../test-chamber';

const { chamber, call, login } = testChamber();

test('the directory hides management accounts', async () => {
  const { jewelers } = await call('/api/jewelers');
  expect(jewelers).toHaveLength(23);
  expect(chamber.world.documents.get('app/rehber')).toEqual({ jewelers });
});

test('a field that nobody named reaches neither customers nor the jeweler', async () => {
  Object.assign(chamber.world.members.jewelers.get(1) ?? {}, { odaNotu: 'aidatı gecikti' });
  const answers = [await call('/api/jewelers'), await call('/api/jeweler/me', await login('isiklar'))];
  for (const answer of answers) {
    expect(JSON.stringify(answer)).toContain('Işıklar Kuyumculuk');
    expect(JSON.stringify(answer)).not.toContain('aidatı');
  }
});
