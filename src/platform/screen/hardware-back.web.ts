/** A browser has no such button, and its own belongs to the router. */
export const onHardwareBack = (_handle: () => boolean) => (): void => undefined;
