import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, render, screen } from '@testing-library/react-native';
import { StrictMode } from 'react';
import { Text } from 'react-native';
import type { AppEylemleri } from '@/shell/state/app-state';
import { useApp } from '@/shell/state/use-app';
import { AppProvider } from './app-provider';

const mockDinlenen: string[] = [];
jest.mock('@/platform/documents/documents', () => ({
  documents: {
    listen: (yol: string) => {
      mockDinlenen.push(yol);
      return () => {
        mockDinlenen.splice(mockDinlenen.indexOf(yol), 1);
      };
    },
    get: () => new Promise(() => undefined),
  },
}));

test('the last known price shows without a network; a second start leaves nothing doubled', async () => {
  global.fetch = jest.fn().mockRejectedValue(new TypeError('Network request failed'));
  const products = [{ code: 'ATA', name: 'ATA', alis: 1, satis: 4000, unit: 'adet', note: null }];
  await AsyncStorage.setItem('tavu_fiyat_cache', JSON.stringify({ products, lastUpdate: '09:10' }));
  const yenileler = new Set<AppEylemleri['refresh']>();
  function Ekran() {
    const { products, lastUpdate, refresh } = useApp();
    yenileler.add(refresh);
    return <Text>{`${lastUpdate} ${products[0]?.satis}`}</Text>;
  }
  const { unmount } = await render(
    <StrictMode>
      <AppProvider>
        <Ekran />
      </AppProvider>
    </StrictMode>,
  );
  expect(await screen.findByText('09:10 4000')).toBeTruthy();
  expect(yenileler.size).toBe(1);
  expect(mockDinlenen.sort()).toEqual(['app/bildiri', 'app/oda', 'app/prices', 'app/rehber']);
  await act(async () => unmount());
  expect(mockDinlenen).toEqual([]);
});
