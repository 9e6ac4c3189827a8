import { updateProfile } from '@/core/api/jeweler';
import { useApp } from '@/shell/state/use-app';

/** Writes some fields of the profile. The directory follows, but nobody waits for it. */
export function useProfileWrite(): (fields: object) => Promise<void> {
  const { jewelerToken, rehberYenile } = useApp();
  return async (fields) => {
    await updateProfile(jewelerToken ?? '', fields);
    rehberYenile();
  };
}
