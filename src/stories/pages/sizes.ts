/** A story's page can't scroll: its texts follow the phone's font scale only this far. */
export const MAX_SCALE = 1.3;
