export { DovizGecmisi as default } from '@/history/currency/screen';
