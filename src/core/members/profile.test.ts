import { profilOku } from './profile';

test('a name of digits that arrives as a number is a name all the same', () => {
  expect(profilOku({ id: 7, name: 1453, phone: null, geciciKapali: null })).toEqual({
    id: 7,
    name: '1453',
    geciciKapali: null,
  });
  expect(profilOku('1453')).toBeNull();
});

test('an escaped address is not escaped again at each save', () => {
  expect(profilOku({ address: 'Altın&#39;ın Hanı' })).toEqual({ address: "Altın'ın Hanı" });
});
