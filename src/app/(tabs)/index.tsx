export { PricesScreen as default } from '@/prices/prices-screen';
