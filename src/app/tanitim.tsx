export { TanitimScreen as default } from '@/settings/intro/screen';
