export { HikayePaylasScreen as default } from '@/stories/share-story-screen';
