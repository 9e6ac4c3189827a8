import { readText } from '@/core/base/readers';

/** A text that the server has escaped, as it was written. "&amp;" comes last, so nothing is decoded twice. */
export const duzMetin = (metin: unknown): string =>
  readText(metin)
    .replace(/&lt;/g, '<')
    .replace(/&gt;/g, '>')
    .replace(/&quot;/g, '"')
    .replace(/&#39;|&#x27;/g, "'")
    .replace(/&amp;/g, '&');
