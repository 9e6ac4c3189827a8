import { act, fireEvent, screen } from '@testing-library/react-native';
import type { Kampanya } from '@/core/invites/campaigns/records';
import { choose, lastAlert, press, testPanel, type } from '@/panel/access/test-panel';
import { flip, tap, touch } from '@/ui/test-screen';
import { KampanyaYonetimKarti } from './card';
import { kampanya, kazanan } from './fixtures';

jest.mock('expo-router', () => ({ router: {}, useIsFocused: () => true }));
jest.mock('@/platform/alert');
jest.mock('@/platform/lifecycle/app-state', () => ({ onReturn: () => () => {} }));
jest.mock('@/shell/notifications/reminders');
jest.mock('@/shell/notifications/push');

const { requests, answer, open } = testPanel();
const OFFLINE = new TypeError('Network request failed');
const OK = { status: true };

const list = (kampanyalar: Kampanya[], options = {}) =>
  answer('/kampanyalar', { ...OK, kampanyalar, davetSistemi: { acik: true } }, options);
const ranking = (satirlar: object[], options = {}) => answer('/siralama', { ...OK, satirlar }, options);
const sent = (end: string) => requests.filter(({ line }) => line.endsWith(end));
const button = (name: string | RegExp) => screen.getByRole('button', { name });

async function pressNth(text: string, index: number) {
  const target = screen.getAllByText(text)[index];
  if (!target) throw new Error(`Too few of "${text}"`);
  await tap(target);
}

const openCard = () => open(<KampanyaYonetimKarti />, ({ setAdminToken }) => setAdminToken('yonetici'));

async function openList(...kampanyalar: Kampanya[]) {
  await openCard();
  await answer('/jewelers', { jewelers: [{ id: '12', name: 'Işıklar', membership: 'premium' }] });
  await list(kampanyalar);
}

const ROWS = [
  { kod: 'AAA222', puan: 9, takmaAd: 'Işıl', supheli: { hizli: 4, kume: true, ayni_ag: 0 } },
  { kod: 'BBB333', puan: 5, azKullanim: 3 },
  { kod: 'CCC444', puan: 1 },
];

async function openDetail(k: Kampanya) {
  await openList(k);
  await press(/Kasım yarışması/);
  await ranking(ROWS);
}

describe('the list', () => {
  test('a failed load can be tried again; a server without the feature offers nothing', async () => {
    await openCard();
    await answer('/kampanyalar', OFFLINE);
    await press('Kampanyalar alınamadı — sunucuya ulaşılamadı · tekrar dene');
    await answer('/kampanyalar', {}, { status: 404 });
    expect(screen.getByText(/^Sunucu kampanya özelliğini henüz tanımıyor\. /)).toBeVisible();
    expect(screen.queryByRole('button')).toBeNull();
  });

  test('a second campaign is not started', async () => {
    await openList(kampanya({ id: 8, durum: 'durduruldu', baslik: 'Eski' }), kampanya());
    await press('Başlat');
    expect(lastAlert()).toMatch(/^Aynı anda tek kampanya: Önce aktif kampanyayı \(“Kasım yarışması”\)/);
    expect(sent('/durum')).toEqual([]);
  });

  test('a stop is sent once', async () => {
    await openList(kampanya());
    await press('Durdur');
    await choose('Durdur');
    await answer('/7/durum', OFFLINE);
    await list([kampanya()]);
    expect(lastAlert()).toBe('Olmadı: Durum değiştirilemedi — sunucuya ulaşılamadı.');

    await press('Durdur');
    await choose('Durdur');
    await choose('Durdur');
    expect(button('Düzenle')).toBeDisabled();
    expect((await answer('/7/durum', OK)).body).toEqual({ durum: 'durduruldu' });
    expect(sent('/durum')).toHaveLength(2);
    await list([kampanya({ durum: 'durduruldu' })]);
    expect(screen.getByText('Durduruldu')).toBeVisible();
  });

  test('the switch shows the state, not the finger', async () => {
    const close = async () => {
      await flip(screen.getByLabelText('Davet sistemi açık'), false);
      expect(screen.getByLabelText('Davet sistemi açık')).toHaveProp('value', true);
      await choose('Kapat');
      expect(screen.queryByLabelText('Davet sistemi açık')).toBeNull();
    };
    await openList(kampanya());
    await close();
    await answer('/sistem', OFFLINE);
    await list([kampanya()]);
    await close();
    await answer('/sistem', { ...OK, davetSistemi: { acik: false } });
    expect(screen.getByText('Davet sistemi: Kapalı')).toBeVisible();
  });
});

describe('the form', () => {
  test('a save whose answer is lost is looked up: it is told as done only when the list says so', async () => {
    await openList();
    await press('Yeni kampanya');
    await type(/Ekim davet/, 'Kasım yarışması');
    await type(/çeyrek altın/, 'Çeyrek altın');
    await tap(screen.getByRole('radio', { name: /Işıklar$/ }));
    await fireEvent.changeText(screen.getByLabelText('Başlangıç'), '1.11.2026');
    await press('7 gün');
    await press('Azalt');
    await press('Artır');
    const save = button('Kaydet');
    await act(async () => {
      touch(save);
      touch(save);
    });
    // It would be gone with the form.
    await type(/Ekim davet/, 'Aralık yarışması');
    await answer('/kampanya', OFFLINE);
    expect(sent('/kampanya').map(({ body }) => body)).toMatchObject([
      { sponsorId: '12', bitis: '2026-11-07T20:59:59.999Z', kazananSayisi: 2 },
    ]);
    await answer('/kampanyalar', {}, { status: 404 });
    expect(lastAlert()).toBe('Olmadı: Sunucudan yanıt gelmedi; işlem yapılmış olabilir.');
    expect(screen.getByLabelText('Başlık')).toHaveDisplayValue('Kasım yarışması');

    await press('Kaydet');
    await answer('/kampanya', OFFLINE);
    await list([kampanya({ ...(sent('/kampanya')[1]?.body as object), id: 9, durum: 'taslak' })]);
    expect(lastAlert()).toMatch(/^Kaydedildi: Kampanya taslak olarak/);
    expect(screen.getByText('Taslak')).toBeVisible();
  });

  test('an edit that may have been saved can be taken back', async () => {
    await openList(kampanya());
    await press('Düzenle');
    await type(/Ekim davet/, 'Aralık yarışması');
    await press('Kaydet');
    await list([kampanya()]);
    await answer('/kampanya', OFFLINE);
    await answer('/kampanyalar', OFFLINE);
    await type(/Ekim davet/, 'Kasım yarışması');
    await press('Kaydet');
    await list([kampanya({ baslik: 'Aralık yarışması' })]);
    expect((await answer('/kampanya', OK)).body).toMatchObject({ baslik: 'Kasım yarışması' });
  });

  test('a former sponsor is named, stays and is sent; a late success closes no other form', async () => {
    const former = kampanya({ sponsorId: 3, sponsor: { name: 'Üç Kardeşler' } });
    const other = kampanya({ id: 8, durum: 'taslak', baslik: 'Aralık', sponsorId: 12 });
    await openList(former, other);
    const edit = (row: number) => pressNth('Düzenle', row);
    await edit(0);
    expect(screen.getByText(/^Kayıtlı ödül katkısı: Üç Kardeşler — artık premium üye değil/)).toBeVisible();
    await press('Kaydet');
    await edit(1);
    await list([former, other]);
    expect((await answer('/kampanya', OK)).body).toMatchObject({ id: 7, sponsorId: 3 });
    expect(lastAlert()).toBe('Kaydedildi: Değişiklikler kaydedildi.');
    expect(screen.getByRole('radio', { name: /Işıklar$/ })).toBeChecked();

    await press('Kaydet');
    await list([former, other], { newest: true });
    await answer('/kampanya', OK);
    expect(screen.queryByText('Kampanyayı düzenle')).toBeNull();
  });
});

describe('the detail', () => {
  const finished = (...kazananlar: Kampanya['kazananlar']) => kampanya({ durum: 'bitti', kazananlar });

  test('winners go in the order of ticking, and the new PINs stand although the list fails', async () => {
    const tick = (kod: RegExp) => tap(screen.getByRole('checkbox', { name: kod }));
    await openDetail(finished(kazanan({ teslimEdildi: true })));
    await press('Kazananları yeniden seç');
    await ranking(ROWS);
    await list([finished(kazanan({ teslimEdildi: true }))]);
    await tick(/AAA222/);
    await tick(/BBB333/);
    await press('PIN üret');
    expect(lastAlert()).toBe('Seçim yok: En az bir kazanan seç.');
    await tick(/CCC444/);
    await tick(/BBB333/);
    await press('PIN üret');
    expect(lastAlert()).toMatch(
      /^2 kazanan .*\n\nDikkat: BBB333 puanının .*\n\nÖnceki seçim.*\n\nDikkat: AAA222 ödülünü teslim aldı/,
    );
    await choose('Kaydet');
    await list([finished(kazanan())]);
    expect(lastAlert()).toMatch(/^Olmadı: Kazananlar bu arada değişmiş; seçimin kaydedilmedi/);
    await list([finished(kazanan())]);

    await press('PIN üret');
    await choose('Kaydet');
    await list([finished(kazanan())]);
    await answer('/kazananlar', OFFLINE);
    await list([finished(kazanan())]);
    expect(screen.getByText('2 seçili · hedef 2')).toBeVisible();

    await press('PIN üret');
    await choose('Kaydet');
    await list([finished(kazanan())]);
    const { body } = await answer('/kazananlar', { ...OK, kazananlar: [{ kod: 'CCC444', pin: '222222' }] });
    expect(body).toEqual({ kodlar: ['CCC444', 'BBB333'] });
    await answer('/kampanyalar', OFFLINE);
    expect(screen.getByText('222222')).toBeVisible();
    expect(screen.queryByText('111111')).toBeNull();
    expect(screen.queryByText(/^Teslim süresi/)).toBeNull();
  });

  test('winners that were saved although their answer was lost are not called unsaved by the next try', async () => {
    await openDetail(finished());
    await press('Kazananları seç');
    await ranking(ROWS);
    await list([finished()]);
    const save = async () => {
      await press('PIN üret');
      await choose('Kaydet');
    };
    await save();
    await list([finished()]);
    await answer('/kazananlar', OFFLINE);
    await answer('/kampanyalar', OFFLINE);
    await save();
    await list([finished(kazanan(), kazanan({ kod: 'BBB333', pin: '222222' }))]);
    expect(screen.queryByText('2 seçili · hedef 2')).toBeNull();
    expect(screen.getByText('222222')).toBeVisible();
    expect(sent('/kazananlar')).toHaveLength(1);
  });

  test('an undo shows at once, and gives way to a later handover at the counter', async () => {
    const delivered = finished(kazanan({ teslimEdildi: true, teslimEden: 'kuyumcu:isiklar' }));
    await openDetail(delivered);
    await press('Teslim edildi');
    await choose('Geri al');
    expect((await answer('/teslim', OK)).body).toEqual({ kod: 'AAA222', deger: false });
    expect(button('Teslim et')).toBeEnabled();
    await list([delivered]);
    expect(screen.getByText('takma ad yok · kuyumcu PIN ile doğruladı')).toBeVisible();
  });

  test('the period box shows for a null deadline too, and lengthens the period', async () => {
    await openDetail(finished(kazanan({ sonTeslim: null })));
    await press('Uzat');
    await press('Teslim süresini 45 güne uzat');
    expect(lastAlert()).toMatch(/^Teslim süresi 30 → 45 gün uzatılsın mı\?/);
    await choose('Uzat');
    expect((await answer('/kampanya', OK)).body).toEqual({ id: 7, teslimGun: 45 });
    expect(screen.queryByText('60 gün')).toBeNull();
    expect(sent('/kampanyalar')).toHaveLength(2);
  });

  test('a code is disqualified after a question, and lifted without; the newer ranking wins', async () => {
    await openDetail(finished());
    expect(
      screen.getAllByText(/^(Hızlı|Küme|Aynı ağ|Az kullanım)/).map(({ children }) => children[0]),
    ).toEqual(['Hızlı 4', 'Küme', 'Az kullanım 3/5']);
    await press('Sıralamayı yenile');
    await press(/AAA222/);
    await press('Diskalifiye et');
    await choose('Diskalifiye et');
    await answer('/diskalifiye', OFFLINE);
    await ranking([{ ...ROWS[0], diskalifiye: true }], { newest: true });
    await ranking(ROWS);
    await press('Diskalifiyeyi kaldır');
    await answer('/diskalifiye', OK);
    await press('Takma adı gizle');
    expect((await answer('/takma-ad-gizle', OK)).body).toEqual({ kod: 'AAA222', deger: true });
    expect(sent('/diskalifiye').map(({ body }) => body)).toMatchObject([{ deger: true }, { deger: false }]);
  });

  test('the ranking is polled only while the campaign is active', async () => {
    jest.useFakeTimers({
      doNotFake: ['setTimeout', 'clearTimeout', 'setImmediate', 'nextTick', 'queueMicrotask'],
    });
    const halfMinute = () => act(async () => jest.advanceTimersByTime(30_000));
    try {
      await openDetail(kampanya());
      await halfMinute();
      await answer('/siralama', OFFLINE);
      expect(screen.getByText('Sıralama alınamadı — sunucuya ulaşılamadı.')).toBeVisible();
      expect(screen.getByText('SIRALAMA · 3 kod')).toBeVisible();
      await press('Bitir');
      await choose('Bitir');
      await answer('/durum', OK);
      await list([finished()]);
      const final = sent('/siralama').length;
      await halfMinute();
      expect(sent('/siralama')).toHaveLength(final);
    } finally {
      jest.useRealTimers();
    }
  });

  test.each([
    ['finished', { durum: 'bitti' }],
    ['given other days', { baslangic: '2020-01-01T09:00:00Z', bitis: '2020-01-14T09:00:00Z' }],
  ])(
    'winners are proposed from the final ranking of a campaign %s while its row is open',
    async (_, change) => {
      await openDetail(kampanya({ kazananSayisi: 1 }));
      await press('Düzenle');
      const now = kampanya({ kazananSayisi: 1, ...change });
      await press('Kaydet');
      await list([kampanya({ kazananSayisi: 1 })]);
      await answer('/kampanya', OK);
      await list([now]);
      await ranking(ROWS);
      await press('Kazananları seç');
      await answer('/siralama', OFFLINE);
      await list([now]);
      expect(screen.queryByRole('checkbox')).toBeNull();
      await press('Kazananları seç');
      await ranking([
        { kod: 'AAA222', puan: 9 },
        { kod: 'BBB333', puan: 10 },
      ]);
      await list([now]);
      expect(screen.getByRole('checkbox', { name: /BBB333/ })).toBeChecked();
    },
  );
});

describe('the invitees', () => {
  const davetliler = Array.from({ length: 50 }, (_, i) => ({
    cihazId: `telefon-${1000 + i}-gizli`,
    ...[{ gecersiz: true, sayilir: true }, { sayilir: true }, { sayilir: false }][i],
    ...(i === 40 && { azKullanim: true, supheli: { kume: 3, hizli: true } }),
  }));
  const invitees = () => answer('/AAA222/davetliler', { ...OK, davetliler, toplam: 1200 });
  const rows = () => screen.getAllByText(/^gün sayısı yok · telefon-\d{4}…$/);

  beforeEach(async () => {
    await openDetail(kampanya());
    await press(/AAA222/);
    await invitees();
  });

  test('are filtered and paged on the phone', async () => {
    const filter = () => tap(screen.getByRole('switch', { name: 'Yalnız şüpheli' }));
    expect(screen.getByText('DAVETLİLER · 1.200 (en yeni 50)')).toBeVisible();
    expect(
      screen
        .getAllByText(/^— · onay bekliyor/)
        .slice(0, 4)
        .map(({ children }) => children[0]),
    ).toEqual(
      [' · geçersiz', ' · puana sayılıyor', ' · bu kampanyada sayılmıyor', ''].map(
        (end) => `— · onay bekliyor${end}`,
      ),
    );
    expect(rows()).toHaveLength(30);
    await tap(screen.getByText('Daha fazla göster (20)'));
    await filter();
    expect(rows()).toHaveLength(1);
    expect(screen.getByText('Hızlı · Küme · Az kullanım')).toBeVisible();
    await filter();
    expect(rows()).toHaveLength(50);
  });

  test('change one at a time, and even a failed change reloads all that it may have touched', async () => {
    await tap(screen.getByText('Geçerli say'));
    expect(screen.getAllByRole('button', { name: 'Geçersiz say' })[0]).toBeDisabled();
    const { body } = await answer('/gecersiz', OFFLINE);
    expect(body).toEqual({ davetliCihazId: 'telefon-1000-gizli', deger: false });
    await invitees();
    expect(['/davetliler', '/siralama', '/kampanyalar'].map((end) => sent(end).length)).toEqual([2, 2, 2]);

    await pressNth('Geçersiz say', 0);
    await choose('Geçersiz say');
    expect((await answer('/gecersiz', OK)).body).toEqual({
      davetliCihazId: 'telefon-1001-gizli',
      deger: true,
    });
  });
});
