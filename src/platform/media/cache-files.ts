// The app's cache folder, for files on their way to the share sheet. The system may empty it at any time.

const fileSystem = () => import('expo-file-system');

export const cacheFiles = {
  /** Writes a text in place of any file of that name. Gives the address for `shareFile`. */
  async write(name: string, text: string): Promise<string> {
    const { File, Paths } = await fileSystem();
    const file = new File(Paths.cache, name);
    file.create({ overwrite: true });
    await file.write(text);
    return file.uri;
  },
  /** The names of its files, without its folders. */
  async list(): Promise<string[]> {
    const { File, Paths } = await fileSystem();
    return Paths.cache.list().flatMap((entry) => (entry instanceof File ? entry.name : []));
  },
  /** A file that is not there is no failure. */
  async remove(name: string): Promise<void> {
    const { File, Paths } = await fileSystem();
    const file = new File(Paths.cache, name);
    if (file.exists) file.delete();
  },
};
