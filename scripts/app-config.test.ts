import type { ExpoConfig } from 'expo/config';

const SERVER = { EXPO_PUBLIC_API_BASE: 'https://oda.example' };
const PUSHES = { GOOGLE_SERVICES_JSON: 'google-services.json' };
const DOCUMENTS = Object.fromEntries(
  ['ANAHTAR', 'ALAN', 'PROJE', 'DEPO', 'GONDEREN', 'UYGULAMA'].map((name) => [
    `EXPO_PUBLIC_BULUT_${name}`,
    'x',
  ]),
);

function configWith(settings: Record<string, string>): ExpoConfig {
  jest.resetModules();
  jest.replaceProperty(process, 'env', { NODE_ENV: 'production', ...settings });
  try {
    return require('../app.config').default;
  } finally {
    jest.restoreAllMocks();
  }
}

test.each<[string, Record<string, string>]>([
  ['the local chamber', {}],
  ['a chamber in this network', { EXPO_PUBLIC_API_BASE: 'http://192.168.1.20:8787' }],
  ['development at a real server', { ...SERVER, NODE_ENV: 'development' }],
  ['a real server with all it needs', { ...SERVER, ...PUSHES, ...DOCUMENTS }],
  ['a real server with the documents switched off', { ...SERVER, ...PUSHES, EXPO_PUBLIC_BULUT_PROJE: '' }],
])('builds for %s', (_, settings) => {
  expect(configWith(settings).android?.googleServicesFile).toBe(settings.GOOGLE_SERVICES_JSON);
});

test.each<[Record<string, string>, RegExp]>([
  [{ EXPO_PUBLIC_API_BASE: 'http://oda.example' }, /EXPO_PUBLIC_API_BASE must be an https address/],
  [SERVER, /GOOGLE_SERVICES_JSON.*BULUT_ANAHTAR.*BULUT_PROJE.*BULUT_UYGULAMA/s],
  [{ ...SERVER, ...DOCUMENTS }, /^(?!.*BULUT).*GOOGLE_SERVICES_JSON/s],
  [{ ...SERVER, ...PUSHES, ...DOCUMENTS, EXPO_PUBLIC_BULUT_ANAHTAR: '' }, /- EXPO_PUBLIC_BULUT_ANAHTAR:/],
  [
    { ...SERVER, ...PUSHES, ...DOCUMENTS, EXPO_PUBLIC_BULUT_PROJE: 'tolvaz-yerel' },
    /- EXPO_PUBLIC_BULUT_PROJE:/,
  ],
])('refuses a release build, naming what is wrong %#', (settings, message) => {
  expect(() => configWith(settings)).toThrow(message);
});
