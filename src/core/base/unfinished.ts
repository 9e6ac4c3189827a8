// What would be lost if the app started afresh at this moment: a text that is being typed, a change on its way to the
// server, a bill that is open.

let count = 0;

/** Something has begun; it counts until the given function is called. */
export function unfinished(): () => void {
  let open = true;
  count++;
  return () => {
    if (open) count--;
    open = false;
  };
}

export const anythingUnfinished = (): boolean => count > 0;
