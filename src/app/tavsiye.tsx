export { TavsiyeScreen as default } from '@/referrals/referral-screen';
