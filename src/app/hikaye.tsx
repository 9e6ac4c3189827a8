export { HikayeScreen as default } from '@/stories/story-screen';
