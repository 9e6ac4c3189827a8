import { useEffect, useState } from 'react';
import { quietly } from '@/core/base/async';
import { storedJson } from '@/platform/stored';

type Marks = (number | undefined)[];

const MOST_MARKS = 100;

/** The phone's, not an account's. Most recently opened first. */
const storedMarks = storedJson<Marks>('tavu_kuyumcu_duyuru_okunan', (json) =>
  Array.isArray(json) ? json.filter((id) => typeof id === 'number') : [],
);

const joined = (newer: Marks, older: Marks) => [...new Set([...newer, ...older])].slice(0, MOST_MARKS);

/** The announcements that were opened; null until storage has answered. */
export function useReadMarks() {
  const [stored, setStored] = useState<Marks | null>(null);
  /** Since mounting. They count whatever storage does, and go along with each later write. */
  const [opened, setOpened] = useState<Marks>([]);

  useEffect(() => {
    storedMarks.read().then(setStored, () => setStored([]));
  }, []);

  function mark(id: number | undefined) {
    const next = [id, ...opened];
    setOpened(next);
    quietly(storedMarks.change((current) => joined(next, current)).then(setStored));
  }

  return { marks: stored && joined(opened, stored), mark };
}
