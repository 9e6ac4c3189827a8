import { useEffect, useRef } from 'react';

/** For answers that come late: whether what asked is still on the screen. */
export function useStillOpen(): () => boolean {
  const open = useRef(false);
  useEffect(() => {
    open.current = true;
    return () => {
      open.current = false;
    };
  }, []);
  return () => open.current;
}
