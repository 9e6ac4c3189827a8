export { TakiScreen as default } from '@/savings/jewelry-cost-screen';
