export { NeAlirim as default } from '@/savings/buying/screen';
