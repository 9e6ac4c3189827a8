/** A fade takes a third of a second, a sheet half of one. */
export const WINDOW_MOVES_MS: number = 600;
