import { useEffect, useRef } from 'react';

/** Acts when the value has become another one; not for the first. */
export function useOnChange(value: unknown, act: () => unknown): void {
  const last = useRef(value);
  useEffect(() => {
    if (Object.is(last.current, value)) return;
    last.current = value;
    act();
  }, [value]);
}
