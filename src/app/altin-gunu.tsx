export { AltinGunuYonlendirme as default } from '@/goldday/gold-day-link';
