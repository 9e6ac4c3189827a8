export { TakiScreen as default } from '@/savings/jewelry/screen';
