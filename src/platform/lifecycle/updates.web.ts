/** A browser gets new code with the page; nothing that was downloaded apart from it is ever run. */
export const updates = {
  available: async (): Promise<boolean> => false,
  download: async (): Promise<boolean> => false,
  runningUpdate: async (): Promise<string | null> => null,
  reload: async (): Promise<void> => location.reload(),
};
