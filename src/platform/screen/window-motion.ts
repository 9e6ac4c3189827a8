/** How long a window or a sheet needs to come or go, before the next may; Android and browsers wait for nothing. */
export const WINDOW_MOVES_MS: number = 0;
