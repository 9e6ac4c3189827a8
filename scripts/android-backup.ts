// What Android's own backup, from which a new phone is set up, leaves out:
// - The updates that came over the air. A new phone gets them anew. Two of them nearly fill the 25 MB that an app may have
//   there, and beyond that nothing is kept at all.
// - The packages' preferences, which hold for the old phone alone: secrets that no other phone can decrypt, the permissions
//   that were asked for, the reminders of whoever was logged in. The app's own records lie in a database.
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { AndroidConfig, type ConfigPlugin, withAndroidManifest, withDangerousMod } from 'expo/config-plugins';

const LEFT_OUT = [
  '<exclude domain="sharedpref" path="." />',
  '<exclude domain="file" path=".expo-internal" />',
  ...['', '-wal', '-shm'].map((end) => `<exclude domain="database" path="updates.db${end}" />`),
].join('');

/** Android 11 and older read the first. */
const FILES = {
  backup_rules: `<full-backup-content>${LEFT_OUT}</full-backup-content>`,
  data_extraction_rules: `<data-extraction-rules><cloud-backup>${LEFT_OUT}</cloud-backup><device-transfer>${LEFT_OUT}</device-transfer></data-extraction-rules>`,
};

const withFiles: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'android',
    (mod) => {
      const folder = join(mod.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      for (const [name, text] of Object.entries(FILES))
        writeFileSync(join(folder, `${name}.xml`), `${text}\n`);
      return mod;
    },
  ]);

const withBackupRules: ConfigPlugin = (config) =>
  withAndroidManifest(withFiles(config), (mod) => {
    const { $: application } = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    Object.assign(application, {
      'android:fullBackupContent': '@xml/backup_rules',
      'android:dataExtractionRules': '@xml/data_extraction_rules',
    });
    return mod;
  });

export default withBackupRules;
