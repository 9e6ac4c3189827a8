import { useEffect, useState } from 'react';
import { unfinished } from '@/core/base/unfinished';

/** While `active`, no update restarts the app. */
export const useUnfinished = (active: boolean): void =>
  useEffect(() => (active ? unfinished() : undefined), [active]);

/** The same for a field, as long as something stands in it that was typed here. Call what it gives with each new text. */
export function useTypedText(value: string | undefined): () => void {
  const [typed, setTyped] = useState(false);
  useUnfinished(typed && value !== '');
  return () => setTyped(true);
}
