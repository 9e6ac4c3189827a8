/** What the admin is asked before a write. */
export interface Question {
  title: string;
  text: string;
  action: string;
  destructive?: boolean;
}

/** Those that apply, with an empty line between them. */
export const paragraphs = (...texts: (string | false | null | undefined)[]): string =>
  texts.filter(Boolean).join('\n\n');
