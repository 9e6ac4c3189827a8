/** A phone's screen reader reaches a long press by its named actions. */
export const tuslaAc = (_ac: () => void): object => ({});
