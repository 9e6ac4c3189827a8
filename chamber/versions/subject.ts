import { readText } from '@/core/base/readers';
import { logActivity } from '../activity/activity';
import { subject } from '../base/subject';
import { Versions } from './versions';

const CHOICES = [
  { label: 'Güncel', minVersion: '', latestVersion: '' },
  { label: 'Yenisi var', minVersion: '', latestVersion: '99.0' },
  { label: 'Güncelleme gerekli', minVersion: '99.0', latestVersion: '99.0' },
];

export const versions = subject({
  state: Versions,
  operations: {
    surumDurum: ({ documents }) => documents.get('app/config'),

    surumAyarla(call, body) {
      const minVersion = readText(body.minVersion, 40);
      const latestVersion = readText(body.latestVersion, 40);
      call
        .use(Versions)
        .surumAyari({ minVersion, latestVersion, guncellemeNotu: readText(body.guncellemeNotu, 1000) });
      logActivity(
        call,
        'ayar',
        `Sürüm kapısı: zorunlu ${minVersion || 'yok'}, önerilen ${latestVersion || 'yok'}`,
      );
    },
  },
  switches(state, { documents }) {
    const config = documents.get('app/config');
    const switches = CHOICES.map(({ label, minVersion, latestVersion }) => ({
      label,
      turn: () => state.surumAyari({ minVersion, latestVersion }),
      on: config?.minVersion === minVersion && config.latestVersion === latestVersion,
    }));
    return [{ title: 'Uygulama sürümü', switches }];
  },
  reset: (state) => state.surumAyari(),
});
