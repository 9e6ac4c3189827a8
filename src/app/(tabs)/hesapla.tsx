export { HesaplaScreen as default } from '@/calculator/calculator-screen';
