import { quietly } from '@/core/base/async';
import { storedJson } from '@/platform/stored';

const LIMIT = 400;

/** A set of story ids kept on the phone, oldest first. `onRecovered`: a list that couldn't be read at first has come in. */
export function createMarks(key: string, onRecovered?: () => void) {
  const stored = storedJson(key, (json) => (Array.isArray(json) ? json.map(String) : []));
  const ids = new Set<string>();
  let loading: Promise<Set<string>> | undefined;
  /** While the stored list is unread: the ids taken back since, which it must not bring in again. */
  let takenBack: Set<string> | null = null;

  function fill(list: string[]) {
    ids.clear();
    for (const id of list) ids.add(id);
  }

  async function read() {
    try {
      fill(await stored.read());
    } catch {
      takenBack = new Set();
    }
    return ids;
  }

  async function write() {
    if (takenBack) {
      const earlier = (await stored.direct.read()).filter((id) => !ids.has(id) && !takenBack?.has(id));
      takenBack = null;
      fill([...earlier, ...ids].slice(-LIMIT));
      if (earlier.length > 0) onRecovered?.();
    }
    await stored.direct.write([...ids]);
  }

  return {
    /** Once in a run; never rejects. */
    load() {
      loading ??= read();
      return loading;
    },
    has: (id: string) => ids.has(id),
    /** Only after `load`. */
    set(id: string, marked: boolean) {
      if (marked) fill([...ids, id].slice(-LIMIT));
      else {
        ids.delete(id);
        takenBack?.add(id);
      }
      quietly(stored.enqueue(write));
    },
  };
}
