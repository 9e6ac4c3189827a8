import type { ExpoConfig } from 'expo/config';

/** A build for release reaches the server over https only; one for this machine or network may do without. */
function guvenliAdres(ad: string) {
  const deger = process.env[ad];
  if (!deger || process.env.NODE_ENV === 'development') return;
  const { protocol, hostname } = new URL(deger);
  const yerel = /^(localhost|(127|10|192\.168|172\.(1[6-9]|2\d|3[01]))(\.\d+)+|\[::1\])$/.test(hostname);
  if (protocol !== 'https:' && !yerel) throw new Error(`${ad} must be an https address: ${deger}`);
}
for (const ad of ['EXPO_PUBLIC_API_BASE', 'EXPO_PUBLIC_YONETIM_URL', 'EXPO_PUBLIC_SITE_URL'])
  guvenliAdres(ad);

/**
 * Updates over the air, off in builds that name no service. With a certificate, a path inside this folder, the phone
 * runs only what was signed with its key.
 */
function guncellemeler(): ExpoConfig['updates'] {
  const { GUNCELLEME_URL, GUNCELLEME_SERTIFIKASI, GUNCELLEME_ANAHTAR_KIMLIGI } = process.env;
  if (!GUNCELLEME_URL) return { enabled: false };
  if (new URL(GUNCELLEME_URL).protocol !== 'https:')
    throw new Error(`GUNCELLEME_URL must be an https address: ${GUNCELLEME_URL}`);
  return {
    url: GUNCELLEME_URL,
    // The app asks by itself, once its first prices are on the screen.
    checkAutomatically: 'ON_ERROR_RECOVERY',
    ...(GUNCELLEME_SERTIFIKASI && {
      codeSigningCertificate: GUNCELLEME_SERTIFIKASI,
      codeSigningMetadata: { keyid: GUNCELLEME_ANAHTAR_KIMLIGI || 'main', alg: 'rsa-v1_5-sha256' },
    }),
  };
}

const paket = process.env.EXPO_PUBLIC_ANDROID_PAKET || 'app.tolvaz.altin';

const BORDO = '#5a1520';

const config: ExpoConfig = {
  name: 'Tolvaz Altın Fiyatları',
  slug: 'tolvaz-altin-fiyatlari',
  version: '2.0.0',
  scheme: 'tavumobil',
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  updates: guncellemeler(),
  runtimeVersion: { policy: 'appVersion' },
  icon: './assets/icon.png',
  ios: {
    bundleIdentifier: paket,
    supportsTablet: false,
    // Otherwise the system's own questions and menus inside the app are in English.
    infoPlist: { CFBundleDevelopmentRegion: 'tr', CFBundleLocalizations: ['tr'] },
  },
  android: {
    package: paket,
    // The contacts package asks for it by itself; the app only reads.
    blockedPermissions: ['android.permission.WRITE_CONTACTS'],
    adaptiveIcon: {
      foregroundImage: './assets/adaptive-foreground.png',
      backgroundImage: './assets/adaptive-background.png',
      monochromeImage: './assets/adaptive-monochrome.png',
      backgroundColor: BORDO,
    },
  },
  web: {
    output: 'single',
    bundler: 'metro',
    name: 'Tolvaz Altın Fiyatları',
    shortName: 'Tolvaz Altın',
    lang: 'tr',
    favicon: './assets/favicon.png',
  },
  plugins: [
    ['expo-router', { root: 'src/app' }],
    ['expo-splash-screen', { image: './assets/seal-full.png', imageWidth: 220, backgroundColor: BORDO }],
    [
      'expo-contacts',
      {
        contactsPermission:
          'Altın gününe ekleyeceğin kişileri rehberinden seçebilmen için. Rehberin sunucuya gönderilmez.',
      },
    ],
    [
      'expo-notifications',
      {
        icon: './assets/notification-icon.png',
        color: BORDO,
        sounds: ['./assets/sounds/gong.wav', './assets/sounds/zil.wav'],
      },
    ],
  ],
  extra: { router: { sitemap: false } },
  experiments: { reactCompiler: true, typedRoutes: false },
};

export default config;
