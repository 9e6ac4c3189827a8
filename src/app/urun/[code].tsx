export { ProductDetail as default } from '@/history/product/screen';
