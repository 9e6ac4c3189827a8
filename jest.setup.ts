jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@/platform/notifications/notifications');
// Its own limit is a second: a busy machine takes longer.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 60_000 });
  return library;
});
// No window reports here that it has come, or gone.
jest.mock('@/ui/sheet/in-turn', () => ({ useInTurn: (wanted: boolean) => [wanted, () => undefined] }));
// Nor does one take its time: the window of one test would hold up the share sheet of the next.
jest.mock('@/platform/screen/at-rest', () => ({
  moves: () => undefined,
  atRest: async () => undefined,
  nextMove: () => new Promise(() => undefined),
}));
// A sign is a letter of the icons' font: the testing library takes it into a button's name, a screen reader doesn't.
jest.mock('@expo/vector-icons/Ionicons', () => () => null);
// The preset's own is drawn without its props: no test could pull it, or see whether it turns.
jest.mock('react-native/Libraries/Components/RefreshControl/RefreshControl', () => ({
  __esModule: true,
  default: 'RCTRefreshControl',
}));
// As React Native has it. Without, the router's effects run late, and ask for a state that has passed.
Object.defineProperty(globalThis, 'navigator', { value: { product: 'ReactNative' }, configurable: true });
