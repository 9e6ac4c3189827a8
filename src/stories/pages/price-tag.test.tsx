import { act, render, screen } from '@testing-library/react-native';
import type { FiyatUrunu } from '@/core/feed/types';
import { type AppEylemleri, createAppStore } from '@/shell/state/app-state';
import { AppContext } from '@/shell/state/use-app';
import { FiyatEtiketi } from './price-tag';

jest.mock('expo-router', () => ({ router: {} }));

test.each([{ fiyatEski: true }, { priceError: 'Bağlantı yok' }])(
  'a price tag is no longer current with %j',
  async (trouble) => {
    const store = createAppStore({
      products: [{ code: 'ATA', name: 'ATA LİRA', satis: 30_000, unit: 'adet' } as FiyatUrunu],
    });
    await render(
      <AppContext value={{ store, actions: {} as AppEylemleri }}>
        <FiyatEtiketi e={{ kod: 'ATA', miktar: 1 }} />
      </AppContext>,
    );
    screen.getByText('güncel satış');
    await act(() => store.patch(trouble));
    screen.getByText(/^Son fiyat/);
  },
);
