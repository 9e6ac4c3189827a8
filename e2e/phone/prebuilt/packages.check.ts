import { expect } from '@playwright/test';
import { test } from './projects';

const JAVA = 'android/src/main/java';

test('a full phone whose storage can’t be opened keeps people’s savings, and the app hears of it', ({
  projects,
}) => {
  const file = `@react-native-async-storage/async-storage/${JAVA}/com/reactnativecommunity/asyncstorage/ReactDatabaseSupplier.java`;
  const [, opening] = /boolean ensureDatabase\(\) \{([\s\S]*?)\n {2}\}/.exec(
    projects.read(`node_modules/${file}`).toString(),
  )!;
  expect(opening).toContain('mDb = getWritableDatabase();');
  expect(opening).toMatch(/if \(mDb == null\) \{\s*return false;/);
  expect(opening).not.toContain('deleteDatabase');
});

test('a tap on a widget opens the app without a way through the background, which many phones forbid', ({
  projects,
}) => {
  const file = `react-native-android-widget/${JAVA}/com/reactnativeandroidwidget/RNWidget.java`;
  const [, tap] = /void registerClickTask\(([\s\S]*?)setOnClickPendingIntent/.exec(
    projects.read(`node_modules/${file}`).toString(),
  )!;
  expect(tap).toContain('PendingIntent.getActivity(');
  expect(tap).not.toContain('getBroadcast');
});

test('an error that nobody catches closes the app, instead of leaving an empty screen until it is ended by hand', ({
  projects,
}) => {
  const updates = `node_modules/expo-updates/${JAVA}/expo/modules/updates`;
  for (const [file, closes] of [
    ['DisabledUpdatesController.kt', /onReactInstanceException\([^)]*\) \{ throw exception \}/],
    [
      'errorrecovery/ErrorRecovery.kt',
      /onReactInstanceException\([^)]*\) \{\s*if \(!shouldHandleReactInstanceException\) throw exception/,
    ],
  ] as const)
    expect(projects.read(`${updates}/${file}`).toString()).toMatch(closes);
});

test('a keystore that fails for a moment costs no jeweler the login', ({ projects }) => {
  const store = `node_modules/expo-secure-store/${JAVA}/expo/modules/securestore/SecureStoreModule.kt`;
  expect(projects.read(store).toString()).toMatch(
    /keyStore\.getKey\(alias, null\) != null\) throw [^\n]+\n\s*deleteItemImpl/,
  );
  // The package brings itself built, and its source would be left aside.
  const { expo } = JSON.parse(projects.read('package.json').toString());
  expect(expo.autolinking.android.buildFromSource).toContain('expo-secure-store');
});
