export { DovizGecmisi as default } from '@/history/currency-history-screen';
