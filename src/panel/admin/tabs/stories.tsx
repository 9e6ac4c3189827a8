import { HikayeYonetimKarti } from '@/stories/moderation/card';

/** İçerik › Hikâyeler */
export function StoriesTab() {
  return <HikayeYonetimKarti />;
}
