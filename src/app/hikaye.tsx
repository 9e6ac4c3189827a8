export { HikayeScreen as default } from '@/stories/viewer/screen';
