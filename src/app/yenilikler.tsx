export { YeniliklerScreen as default } from '@/settings/whats-new/screen';
