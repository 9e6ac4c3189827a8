import { UyelikYonetimi } from '@/panel/members/list/list';
import { YaklasanYenilemeler } from '@/panel/members/renewals/upcoming';

/** Üyeler › Üyelikler */
export function MembershipsTab() {
  return (
    <>
      <YaklasanYenilemeler />
      <UyelikYonetimi />
    </>
  );
}
