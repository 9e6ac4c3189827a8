let busy = false;

/** One backup, restore or deletion at a time: a second one ends silently. A dialog that waits holds nothing. */
export async function unlessBusy(job: () => Promise<void>): Promise<void> {
  if (busy) return;
  busy = true;
  try {
    await job();
  } finally {
    busy = false;
  }
}
