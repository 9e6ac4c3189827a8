import type { ExpoConfig } from 'expo/config';

/** Outside local builds the server is reached over https only. */
function guvenliAdres(ad: string) {
  const deger = process.env[ad];
  if (!deger) return;
  const { protocol, hostname } = new URL(deger);
  const yerel = /^(localhost|127\.|10\.|192\.168\.|172\.(1[6-9]|2\d|3[01])\.|\[?::1)/.test(hostname);
  if (protocol !== 'https:' && !yerel) throw new Error(`${ad} must be an https address: ${deger}`);
}
for (const ad of ['EXPO_PUBLIC_API_BASE', 'EXPO_PUBLIC_YONETIM_URL', 'EXPO_PUBLIC_SITE_URL'])
  guvenliAdres(ad);

const paket = process.env.EXPO_PUBLIC_ANDROID_PAKET || 'app.tolvaz.altin';

const BORDO = '#5a1520';

const config: ExpoConfig = {
  name: 'Tolvaz Altın Fiyatları',
  slug: 'tolvaz-altin-fiyatlari',
  version: '2.0.0',
  scheme: 'tavumobil',
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: './assets/icon.png',
  ios: { bundleIdentifier: paket, supportsTablet: false },
  android: {
    package: paket,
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
