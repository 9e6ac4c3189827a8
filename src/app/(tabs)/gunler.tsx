export { GunlerScreen as default } from '@/goldday/gold-day-screen';
