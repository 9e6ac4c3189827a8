import { KuyumcuEkleKarti } from '@/panel/members/add/card';

/** Üyeler › Kuyumcu ekle */
export function AddMemberTab() {
  return <KuyumcuEkleKarti />;
}
