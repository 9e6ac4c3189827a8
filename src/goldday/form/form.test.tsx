import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { AltinGunuGrubu } from '@/core/goldday/group';
import { sample } from '@/core/goldday/sample';
import { showAlert } from '@/platform/alert';
import { type AppEylemleri, createAppStore } from '@/shell/state/app-state';
import { AppContext } from '@/shell/state/use-app';
import { tap } from '@/ui/test-screen';
import { AltinGunuFormu } from './form';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
jest.useFakeTimers();

const kaydet = jest.fn<void, [AltinGunuGrubu, boolean, boolean?]>();
const context = { store: createAppStore({}), actions: {} as AppEylemleri };
const form = (mevcut?: AltinGunuGrubu) => (
  <AppContext value={context}>
    <AltinGunuFormu mevcut={mevcut} kaydet={kaydet} />
  </AppContext>
);
const press = (name: string) => tap(screen.getByRole('button', { name }));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const lastAlert = () => jest.mocked(showAlert).mock.lastCall!;
const answer = (text: string) => act(() => void lastAlert()[2]!.find((b) => b.text === text)!.onPress!());
const savedNames = () => kaydet.mock.lastCall?.[0].uyeler.map(({ ad }) => ad[0]).join('');
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function open(mevcut?: AltinGunuGrubu) {
  kaydet.mockClear();
  await render(form(mevcut));
  await wait(0);
}

test('a draw is revealed name by name, and stays the same for the same people under the same id', async () => {
  await open();
  await press('🎲 Devam · Kurayı çek');
  expect(lastAlert()[0]).toBe('Eksik');
  await type('Günün adı', ' Kuzenler ');
  for (const name of 'ABCDEF') {
    await type('Kişi adı', name);
    await press('+ Ekle');
  }
  for (let round = 0; round < 2; round++) {
    await press('🎲 Devam · Kurayı çek');
    await wait(450 * 5);
    await screen.rerender(form());
    expect(screen.getAllByText('• • •')).toHaveLength(1);
    expect(screen.queryByText('✓ Onayla ve günü kur')).toBeNull();
    await wait(450);
    await press('✓ Onayla ve günü kur');
  }
  const [first, second] = kaydet.mock.calls.map(([{ olusturma: _, ...grup }]) => grup);
  expect(first).toMatchObject({ ad: 'Kuzenler', sira: { tur: 'kura' } });
  expect(second).toEqual(first);
});

test('the user joins a locked order last, and an unlocked one first', async () => {
  await open(sample({ sira: { tur: 'kura' } }));
  expect(screen.queryByLabelText('Ayşe sırasını aşağı al')).toBeNull();
  await press('Banu kişisini listeden çıkar');
  await type('Adın', 'Zeynep');
  await press('Beni ekle');
  await press('Kaydet');
  expect([savedNames(), kaydet.mock.lastCall?.[0].sira]).toEqual(['AÇDZ', { tur: 'kura' }]);
  await press('Kilidi aç');
  await answer('Kilidi aç');
  await press('Zeynep kişisini listeden çıkar');
  await press('Beni ekle');
  await press('Ayşe sırasını aşağı al');
  await press('Kaydet');
  expect([savedNames(), kaydet.mock.lastCall?.[0].sira]).toEqual(['ZÇAD', { tur: 'kura', degisti: true }]);
});

test('nobody is added to forty', async () => {
  await open(sample({ uyeler: Array.from({ length: 40 }, (_, i) => ({ id: `k${i}`, ad: 'Kişi' })) }));
  await type('Kişi adı', 'Ali');
  await type('Adın', 'Ali');
  jest.mocked(showAlert).mockClear();
  for (const text of ['+ Ekle', 'Beni ekle', 'Rehberden ekle']) await tap(screen.getByText(text));
  expect(jest.mocked(showAlert).mock.calls).toEqual(
    Array(3).fill(['Çok kalabalık', 'En fazla 40 kişi eklenebilir.']),
  );
  expect(screen.queryByText('Rehberden seç')).toBeNull();
});

test('a new cycle asks about the marks', async () => {
  await open(sample({ baslangic: '2020-02-29', getirenler: { a: ['b'] } }));
  await press('Yılı bir ileri al');
  await press('Kaydet');
  expect([lastAlert()[0], kaydet.mock.calls]).toEqual(['Yeni tur mu başlıyor?', []]);
  await answer('İşaretleri koru');
  await answer('Sil, yeni tur');
  expect(kaydet.mock.calls.map(([g, , yeniTur]) => [g.baslangic, yeniTur])).toEqual([
    ['2021-02-28', false],
    ['2021-02-28', true],
  ]);
});
