/** A browser has no store to rate the app in. */
export const storeReview = {
  available: async (): Promise<boolean> => false,
  ask: async (): Promise<void> => undefined,
};
