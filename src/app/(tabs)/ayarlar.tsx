export { AyarlarScreen as default } from '@/settings/settings-screen';
