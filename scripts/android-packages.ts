// Four packages do on Android what costs people something. Their source is mended before the app is built from it.
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { type ConfigPlugin, withDangerousMod } from 'expo/config-plugins';

interface Mend {
  package: string;
  /** Below the package's Java folder. */
  file: string;
  changes: [before: string, after: string][];
}

const MENDS: Mend[] = [
  {
    // A phone that is full, or has just got another language, may fail to open the storage. The package would then delete
    // it, with all savings, gold days and bills. Now the app hears of a failure, and finds everything the next time.
    package: '@react-native-async-storage/async-storage',
    file: 'com/reactnativecommunity/asyncstorage/ReactDatabaseSupplier.java',
    changes: [
      ['if (tries > 0) {\n          deleteDatabase();\n        }', '// What people keep stays.'],
      ['throw lastSQLiteException;', 'return false;'],
    ],
  },
  {
    // A tap on a widget would wake a part of the app in the background, which then opens the app. Android 15 and Xiaomi's
    // phones forbid that, and nothing would happen. Now the home screen itself opens the app.
    package: 'react-native-android-widget',
    file: 'com/reactnativeandroidwidget/RNWidget.java',
    changes: [
      [
        `PendingIntent pendingIntent = PendingIntent.getBroadcast(
            appContext,
            (int) System.currentTimeMillis(),
            intent,
            PendingIntent.FLAG_CANCEL_CURRENT
                | PendingIntent.FLAG_MUTABLE
        );`,
        `Intent opening = "OPEN_URI".equals(clickableView.getClickAction())
            ? new Intent(Intent.ACTION_VIEW, Uri.parse(clickableView.getClickActionData().getString("uri")))
            : appContext.getPackageManager().getLaunchIntentForPackage(appContext.getPackageName());
        PendingIntent pendingIntent = PendingIntent.getActivity(
            appContext,
            id,
            opening.addFlags(Intent.FLAG_ACTIVITY_NEW_TASK),
            PendingIntent.FLAG_UPDATE_CURRENT | PendingIntent.FLAG_IMMUTABLE
        );`,
      ],
    ],
  },
  {
    // A phone's keystore that fails for a moment says the same as one without the key. The package would then delete the
    // value, and a jeweler's login be gone. Asked for the key itself, the keystore tells its failure, and the value stays.
    package: 'expo-secure-store',
    file: 'expo/modules/securestore/SecureStoreModule.kt',
    changes: [
      [
        `Returning null"
            )
            deleteItemImpl(key, options)`,
        `Returning null"
            )
            val alias = mAESEncryptor.getExtendedKeyStoreAlias(options, requireAuthentication)
            if (keyStore.getKey(alias, null) != null) throw KeyStoreException("The key is there again")
            deleteItemImpl(key, options)`,
      ],
    ],
  },
  // After an error that nobody catches React Native is taken down. These two would then leave an empty screen, which comes
  // back with the icon, until somebody ends the app by hand. Now it closes, as without this package, and starts anew.
  {
    package: 'expo-updates',
    file: 'expo/modules/updates/DisabledUpdatesController.kt',
    changes: [
      [
        'onReactInstanceException(exception: java.lang.Exception) {}',
        'onReactInstanceException(exception: java.lang.Exception) { throw exception }',
      ],
    ],
  },
  {
    package: 'expo-updates',
    file: 'expo/modules/updates/errorrecovery/ErrorRecovery.kt',
    changes: [
      [
        `if (shouldHandleReactInstanceException) {
      handleException(exception)
    }`,
        `if (!shouldHandleReactInstanceException) throw exception
    handleException(exception)`,
      ],
    ],
  },
];

function mend({ package: name, file, changes }: Mend) {
  const path = join(dirname(require.resolve(`${name}/package.json`)), 'android/src/main/java', file);
  const source = readFileSync(path, 'utf8').replace(/\r\n/g, '\n');
  const mended = changes.reduce((text, [before, after]) => text.replace(before, () => after), source);
  if (changes.some(([before, after]) => mended.includes(before) || !mended.includes(after)))
    throw new Error(`${name} has changed: look whether ${file} still needs its mend`);
  if (mended === source) return;
  // Other folders may share this very file.
  rmSync(path);
  writeFileSync(path, mended);
}

const withMendedPackages: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'android',
    (mod) => {
      for (const each of MENDS) mend(each);
      return mod;
    },
  ]);

export default withMendedPackages;
