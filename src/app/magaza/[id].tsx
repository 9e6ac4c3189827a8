export { StoreScreen as default } from '@/directory/store/screen';
