import { haftalikRaporMetni, haftalikRaporSatirlari } from './report';

const item = (id: number | string, view: number, fields = {}) => ({
  id,
  name: `K${id}`,
  week: { view, call: 1, wa: 2, web: 3 },
  ...fields,
});
const ITEMS = [
  item(2, 5),
  item('1', 5),
  item(3, 9, { name: 1453 }),
  item(4, 1, { active: false }),
  item(5, 1, { rehberdeGizli: true }),
  item(6, 1),
  item(7, 1),
  item(8, 0),
];

test('only active members are listed, by views and then as the server sent them', () => {
  const rows = haftalikRaporSatirlari(ITEMS, [
    { id: 1, membership: 'premium', paketDurum: { sinir: { vitrin: 0 } }, phone: '0555' },
    { id: '2', membership: 'standart', paketDurum: { sinir: { vitrin: 'sinirsiz' } } },
    { id: 3, membership: 'premium' },
    { id: 4 },
    { id: 5 },
    { id: 6, rehberdeGizli: true },
    { id: 7, membership: 'yok' },
  ]);
  expect(rows).toMatchObject([
    { ad: '1453', vitrin: true, ulasan: 6 },
    { ad: 'K2', vitrin: true, tel: null },
    { ad: 'K1', vitrin: false, tel: '0555' },
  ]);
  expect(
    haftalikRaporSatirlari(ITEMS, [])
      .map(({ id }) => id)
      .join(),
  ).toBe('3,2,1,6,7,8');
});

test('the message tells the week, or what would bring views', () => {
  const row = { id: '1', ad: 'Işıklar', tel: null, wa: null, vitrin: true, view: 1200, ulasan: 4 };
  expect(haftalikRaporMetni(row)).toBe(
    'Merhaba Işıklar,\n\nBu haftanın özeti:\n• 1.200 kişi mağaza sayfanızı görüntüledi\n• 4 kişi size ulaştı (arama / WhatsApp / web sitesi / Instagram)\n\nTolvaz Altın Fiyatları rehberinde yer aldığınız için teşekkürler. Vitrininizi güncel tutarsanız bu sayılar artıyor.',
  );
  expect(haftalikRaporMetni({ ...row, view: 0, vitrin: false })).toMatch(
    /henüz görüntülenmedi\.\n\nÇalışma saatlerinizi ve konumunuzu/,
  );
});
