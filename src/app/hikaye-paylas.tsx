export { HikayePaylasScreen as default } from '@/stories/publishing/screen';
