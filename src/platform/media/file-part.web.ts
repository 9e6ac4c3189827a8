/** Adds a local file to a form: a browser wants its content, which knows its own type. */
export async function appendFile(form: FormData, field: string, uri: string, name: string, _type: string) {
  form.append(field, await (await fetch(uri)).blob(), name);
}
