/** Adds a local file to a form. Expo's `fetch` reads the file itself, and takes no mere address of one. */
export async function appendFile(form: FormData, field: string, uri: string, name: string, type: string) {
  const { File } = await import('expo-file-system');
  const file = new File(uri);
  // Left to `fetch`, a missing file would read as a missing connection.
  if (!file.exists) throw new Error(`There is no file at ${uri}`);
  form.append(field, Object.defineProperties(file, { name: { value: name }, type: { value: type } }));
}
