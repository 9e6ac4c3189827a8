export { GecmisScreen as default } from '@/history/past/screen';
