import type { Screen } from '../screen-list';

export const screens: Screen[] = [{ name: 'giris', path: '/giris', shows: 'Şifremi unuttum' }];
