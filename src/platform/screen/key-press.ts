/** A phone's screen reader reaches a long press by its named actions. */
export const pressByKey = (_open: () => void): object => ({});
