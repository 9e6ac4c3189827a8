// How large a figure is drawn. Its width is reckoned from the face's advances and never measured, so that an image is
// laid out in one pass. Each image was tuned with advances of its own.

const ems = (text: string, advance: (character: string) => number) =>
  [...text].reduce((sum, character) => sum + advance(character), 0);

const sizeFor = (room: number, width: number, least: number, most: number) =>
  Math.min(most, Math.max(least, Math.floor(room / Math.max(width, 0.1))));

/** Every image draws the "+" of a rounded figure apart. */
export function splitPlus(text: string): { digits: string; plus: boolean } {
  const plus = text.endsWith('+');
  return { digits: plus ? text.slice(0, -1) : text, plus };
}

/** On the invitation's plate. */
export const sayiPuntosu = (text: string) =>
  sizeFor(
    268,
    ems(text, (c) => (c === '.' ? 0.207 : c === '+' ? 0.398 : 0.491)),
    64,
    104,
  );

/** Inside the milestone's wreath. */
export const wreathEms = (digits: string, plus: boolean) =>
  ems(digits, (c) => (c === '.' || c === ',' ? 0.207 : 0.491)) + (plus ? 0.2788 : 0);

const reportEms = (text: string) =>
  ems(text, (c) => (/\d/.test(c) ? 0.49 : c === '.' ? 0.21 : c === '+' ? 0.41 : 0.55));

/** The report's main figure, and one of its columns. */
export const anaPunto = (text: string) => sizeFor(282, reportEms(text), 64, 108);

export const sutunPunto = ({ deger, birim }: { deger: string; birim?: string }, width: number) =>
  sizeFor(width - 6, (birim ? 0.75 : 0) + reportEms(deger), 18, 34);
