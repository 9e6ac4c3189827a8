export { GecmisScreen as default } from '@/history/past-prices-screen';
