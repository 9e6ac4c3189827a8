// The system's own sheet for rating the app, loaded when it is first asked for.

export const storeReview = {
  /** Whether this phone can ask for a rating now. */
  async available(): Promise<boolean> {
    const review = await import('expo-store-review');
    return (await review.hasAction()) && (await review.isAvailableAsync());
  },
  async ask(): Promise<void> {
    await (await import('expo-store-review')).requestReview();
  },
};
