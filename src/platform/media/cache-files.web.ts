// The browser keeps the files in memory, for as long as the page lives.

const uris = new Map<string, string>();

function drop(name: string) {
  const uri = uris.get(name);
  if (uri) URL.revokeObjectURL(uri);
  uris.delete(name);
}

export const cacheFiles = {
  async write(name: string, text: string): Promise<string> {
    drop(name);
    const uri = URL.createObjectURL(new Blob([text]));
    uris.set(name, uri);
    return uri;
  },
  list: async (): Promise<string[]> => [...uris.keys()],
  remove: async (name: string): Promise<void> => drop(name),
};
