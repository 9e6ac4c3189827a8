import { useEffect, useState } from 'react';
import { retrying } from '@/platform/lifecycle/retry';
import { pictureSize } from '@/platform/media/capture';

/**
 * The address of a picture, or none once it has failed to load: draw then what stands for it. Behind that it is tried
 * again, and comes back when it is there.
 */
export function usePicture(address: string | undefined) {
  const [failed, setFailed] = useState<string>();
  useEffect(() => {
    if (!failed) return;
    let wanted = true;
    const tries = retrying(() =>
      pictureSize(failed).then(
        () => wanted && setFailed(undefined),
        () => wanted && tries.failed(),
      ),
    );
    tries.failed();
    return () => {
      wanted = false;
      tries.stop();
    };
  }, [failed]);
  return { uri: address === failed ? undefined : address, onError: () => setFailed(address) };
}
