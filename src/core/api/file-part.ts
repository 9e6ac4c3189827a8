/** Adds a local file to a form: on a phone the platform reads the file itself. */
export async function dosyaEkle(form: FormData, alan: string, uri: string, name: string, type: string) {
  form.append(alan, { uri, name, type } as unknown as Blob);
}
