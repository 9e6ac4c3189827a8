export { NeAlirim as default } from '@/savings/what-to-buy-screen';
