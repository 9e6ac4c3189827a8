/** Adds a local file to a form: a browser wants its content, which knows its own type. */
export async function dosyaEkle(form: FormData, alan: string, uri: string, name: string, _type: string) {
  form.append(alan, await (await fetch(uri)).blob(), name);
}
