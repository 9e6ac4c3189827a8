import { kisaAdlar, kisiAra, listedekiler, type RehberKisisi, rehberKisileri } from './book';

const book = rehberKisileri([
  { id: '1', givenName: 'Mehmet', familyName: 'Aksoy', phones: [{ number: ' ' }, { number: '0555' }] },
  { id: '2', givenName: 'Mehmet', familyName: 'Ak' },
  { id: '3', givenName: 'Ayşe', familyName: 'Yılmaz', phones: [{ number: '' }, { number: '+90 532 111' }] },
  { id: '4', givenName: 'Ayşe', familyName: 'işçi' },
  { id: '5', fullName: 'ALİ ÇAM', givenName: 'ALİ', familyName: 'ÇAM' },
  { fullName: 'Çınar Pastanesi ve Unlu Mamulleri Ltd.' },
  { id: '7', fullName: ' ', phones: [{ number: '112' }] },
]);
const ids = (people: Iterable<RehberKisisi>) => [...people].map(({ id }) => id[0]).join('');

test('those with a name, by the Turkish alphabet', () => expect(ids(book)).toBe('543Ç21'));

test.each([
  [' ali', '5'],
  ['ISCI', '4'],
  ['0532', '3'],
  ['mehmet', '21'],
  ['555', ''],
])('%p finds %p', (text, found) => expect(ids(kisiAra(book, text))).toBe(found));

test('a first name marks a contact as listed only when it is the only one on the phone', () => {
  expect(ids(listedekiler(book, ['ayşe', 'Ali', 'Mehmet Ak', 'Ayşe Y.']))).toBe('532');
});

test('picked people get the shortest name that tells them apart', () => {
  expect(kisaAdlar(book, [])).toEqual([
    { ad: 'ALİ' },
    { ad: 'Ayşe İ.' },
    { ad: 'Ayşe Y.', tel: '+90 532 111' },
    { ad: 'Çınar Pastanesi ve Unlu Mamull' },
    { ad: 'Mehmet Ak' },
    { ad: 'Mehmet Aksoy' },
  ]);
  const alone = (members: string[]) => kisaAdlar([book[2]!], members)[0]?.ad;
  expect([[], ['AYŞE'], ['Ayşe', 'Ayşe Y.']].map(alone)).toEqual(['Ayşe', 'Ayşe Y.', 'Ayşe Yılmaz']);
});
