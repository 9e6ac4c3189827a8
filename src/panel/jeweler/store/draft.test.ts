import { bosHafta } from '@/core/hours/week';
import { bugunden, ilkGunle } from './closure-rules';
import { kayitHazirla, konumOku, type MagazaTaslagi, taslakOku } from './draft';

const stored = {
  phone: '12 34',
  address: ' Çarşı ',
  website: ' a.example ',
  workHours: '09:00-19:00',
  closedDays: [0],
};
const save = (fields: Partial<MagazaTaslagi> = {}, premium = false) =>
  kayitHazirla({ ...taslakOku({ jeweler: stored, premium }), ...fields });
const friday = (ac: string, kp: string) => ({ hafta: { ...bosHafta(), 5: { ac, kp } } });

test('an untouched entry goes back as it is, its older hours as a week, and the links only with the package', () => {
  const day = { ac: '09:00', kp: '19:00' };
  const hours = { 0: null, 1: day, 2: day, 3: day, 4: day, 5: day, 6: day };
  const body = { phone: '12 34', address: ' Çarşı ', whatsapp: '', hours };
  expect(save()).toEqual({ ok: true, body, hafta: hours, geceler: [] });
  expect(save({}, true)).toMatchObject({ body: { ...body, website: 'a.example', instagram: '' } });
});

test.each<[Partial<MagazaTaslagi>, object]>([
  [{ phone: '12 345' }, { baslik: 'Telefon hatalı' }],
  [{ whatsapp: '0212 123 45 67' }, { baslik: 'WhatsApp numarası hatalı' }],
  [{ whatsapp: '5321234567' }, { body: { whatsapp: '0532 123 45 67' } }],
  [friday('9', '09:00'), { baslik: 'Saat hatalı' }],
  [friday('9', '1930'), { body: { hours: { 5: { ac: '09:00', kp: '19:30' } } }, geceler: [] }],
  [friday('22', '2'), { geceler: ['Cuma 22:00–02:00'] }],
  [friday('', '18:00'), { body: { hours: null }, hafta: { 5: null } }],
])('saving %j', (fields, outcome) => expect(save(fields)).toMatchObject(outcome));

test.each([
  ['?lat=40.5&lng=30.25', { lat: 40.5, lng: 30.25 }],
  ['?lng=30.25', null],
  ['?lat=&lng=30', null],
  ['?lat=Infinity&lng=30', null],
  ['', null],
])('the map page returns "%s"', (query, konum) =>
  expect(konumOku(`tavumobil://konum${query}`)).toEqual(konum),
);

test('a closure that has begun is edited from the Turkish today, and stays within its limits', () => {
  const now = Date.parse('2027-04-03T21:30:00Z');
  const closure = (bas: string, bit: string) => ({ bas, bit, not: '' });
  const begun = closure('2027-04-02', '2027-04-06');
  expect(bugunden(begun, now)).toEqual(closure('2027-04-04', '2027-04-06'));
  expect(bugunden(closure('2027-04-03', '2027-04-03'), now)).toEqual(closure('2027-04-04', '2027-04-04'));
  expect(ilkGunle(ilkGunle(begun, '2027-04-14'), '2027-04-04').bit).toBe('2027-04-14');
  expect(ilkGunle(closure('2027-05-14', '2027-08-11'), '2027-05-13').bit).toBe('2027-08-10');
});
