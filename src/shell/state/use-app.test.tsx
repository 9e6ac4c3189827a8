import { act, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { type AppEylemleri, createAppStore } from './app-state';
import { AppContext, useApp, useAppValue } from './use-app';

test('a component redraws only for fields it has read, and never shows an old value of a field it reads late', async () => {
  const store = createAppStore();
  let cizim = 0;
  let geceGec: (acik: boolean) => void = () => undefined;
  function Ekran() {
    const app = useApp();
    const [gec, setGec] = useState(false);
    geceGec = setGec;
    cizim++;
    return <Text>{gec ? `${app.lastUpdate} ${app.modeText}` : app.lastUpdate}</Text>;
  }
  await render(
    <AppContext value={{ store, actions: {} as AppEylemleri }}>
      <Ekran />
    </AppContext>,
  );
  expect(cizim).toBe(1);
  await act(() => store.patch({ modeText: 'CANLI', products: [] }));
  expect(cizim).toBe(1);
  await act(() => store.patch({ lastUpdate: '14:05' }));
  expect(screen.getByText('14:05')).toBeTruthy();
  await act(() => geceGec(true));
  expect(screen.getByText('14:05 CANLI')).toBeTruthy();
  await act(() => store.patch({ modeText: 'ARA' }));
  expect(screen.getByText('14:05 ARA')).toBeTruthy();
});

test('a value worked out from the state redraws its component only when it changes itself', async () => {
  const store = createAppStore({ lastUpdate: '14:05' });
  const cizilen: string[] = [];
  function Ekran() {
    cizilen.push(useAppValue(({ lastUpdate }) => lastUpdate.slice(0, 2)));
    return null;
  }
  await render(
    <AppContext value={{ store, actions: {} as AppEylemleri }}>
      <Ekran />
    </AppContext>,
  );
  for (const lastUpdate of ['14:06', '14:59', '15:00']) await act(() => store.patch({ lastUpdate }));
  expect(cizilen).toEqual(['14', '15']);
});

test('outside the provider it says so', async () => {
  const hata = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  function Ekran() {
    useApp();
    return null;
  }
  await expect(render(<Ekran />)).rejects.toThrow('useApp, AppProvider içinde kullanılmalı');
  hata.mockRestore();
});
