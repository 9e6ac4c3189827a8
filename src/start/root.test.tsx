import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, render, screen } from '@testing-library/react-native';
import { use, useEffect } from 'react';
import { Text } from 'react-native';
import { readAhead } from '@/platform/lifecycle/first-reads';
import { RouterDrawn } from '@/shell/state/first-drawing';
import { ILK_OKUNANLAR, PANO } from '@/shell/state/first-keys';
import { Root } from './root';

jest.mock('./later', () => ({ fetchLaterScreens: () => undefined }));
jest.mock('./router', () => ({ Router: () => <MockRouter /> }));

function MockRouter() {
  const cizildi = use(RouterDrawn);
  useEffect(() => {
    const zamanlayici = setTimeout(cizildi, 500);
    return () => clearTimeout(zamanlayici);
  }, [cizildi]);
  return <Text>yönlendirici</Text>;
}

const UNSPOKEN = { includeHiddenElements: true };
const gec = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const sakla = (satis: number) =>
  AsyncStorage.setItem(
    PANO,
    JSON.stringify({ products: [{ code: 'ATA', name: 'Ata', alis: null, satis, unit: 'adet', note: null }] }),
  );

afterEach(() => jest.useRealTimers());

test('the prices come before the router, also when the phone opens the screens anew in a running app', async () => {
  jest.useFakeTimers();
  global.fetch = jest.fn().mockRejectedValue(new TypeError('Network request failed'));
  for (const [satis, yazi] of [
    [4000, /4\.000/],
    [5000, /5\.000/],
  ] as const) {
    await sakla(satis);
    // Comes too late for the first opening, and would be too old for the second.
    if (satis === 4000) readAhead(ILK_OKUNANLAR);
    const { unmount } = await render(<Root />);
    await gec(0);
    expect(screen.getByText(yazi, UNSPOKEN)).toBeTruthy();
    expect(screen.queryByText('yönlendirici')).toBeNull();
    await gec(100);
    expect(screen.getByText('yönlendirici')).toBeTruthy();
    expect(screen.getByText(yazi, UNSPOKEN)).toBeTruthy();
    await gec(500);
    // The first screen stays until a phone has shown the tab's own prices.
    expect(screen.getByText(yazi, UNSPOKEN)).toBeTruthy();
    await gec(500);
    expect(screen.queryByText(yazi, UNSPOKEN)).toBeNull();
    await unmount();
    await gec(1000);
  }
});
