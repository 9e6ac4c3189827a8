import { onReturn } from './app-state';

/** A phone that wakes up finds its network seconds later, and somebody is looking. */
const FIRST_MS = 2000;
/** A server in trouble must not be asked ever again by every phone. */
const LONGEST_MS = 120_000;

/**
 * Does `work` again after it has failed: soon at first and after each return to the app, then ever later. It gives up where
 * the next wait would be longer than `longest`.
 */
export function retrying(work: () => void, longest = Number.POSITIVE_INFINITY) {
  let wait = FIRST_MS;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const soonAgain = () => {
    wait = FIRST_MS;
  };
  const stopListening = onReturn(soonAgain);
  return {
    failed() {
      clearTimeout(timer);
      if (wait <= longest) timer = setTimeout(work, wait);
      wait = Math.min(2 * wait, LONGEST_MS);
    },
    worked() {
      clearTimeout(timer);
      soonAgain();
    },
    stop() {
      clearTimeout(timer);
      stopListening();
    },
  };
}
