// A browser has no encrypted store. The browser app is for trying and testing: it keeps its secrets apart from the
// ordinary keys, so that what belongs in the phone's secure storage shows at a glance.

const PREFIX = 'guvenli:';

export const secureStorage = {
  get: async (key: string): Promise<string | null> => localStorage.getItem(PREFIX + key),
  set: async (key: string, value: string): Promise<void> => localStorage.setItem(PREFIX + key, value),
  remove: async (key: string): Promise<void> => localStorage.removeItem(PREFIX + key),
};
