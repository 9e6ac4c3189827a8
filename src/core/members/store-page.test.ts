import { magazaAdaylari, slugYap } from './store-page';

const a = (count: number) => 'a'.repeat(count);

test.each([
  ['Altın & Pırlanta', 'altin-ve-pirlanta'],
  ['\u200B IŞIK KUYUM\u200BCULUK', 'isik-kuyumculuk'],
  ['İPEK Kuyumculuk', 'ipek-kuyumculuk'],
  ['Café Élite', 'cafe-elite'],
  ['★★★', ''],
  [null, ''],
  [`${a(60)} ${a(9)}`, a(60)],
  [a(70), a(60)],
  [`${a(39)} ${a(30)}`, a(39)],
])('the slug of %j', (name, slug) => expect(slugYap(name)).toBe(slug));

test.each([
  [{ id: 17, name: '★★★' }, ['kuyumcu-17', 'kuyumcu-17-17']],
  [{ id: 'A/7', name: a(60) }, [a(60), `${a(60)}-a7`]],
  [{ id: '-', name: 'Ay' }, ['ay']],
  [{ id: '-', name: '' }, []],
])('the candidates of %j', (shop, slugs) => expect(magazaAdaylari(shop)).toEqual(slugs));
