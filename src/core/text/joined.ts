// Texts put together from those pieces that apply.

type Piece = string | false | null | undefined;

/** "Çeyrek · 14:05" */
export const dotted = (...pieces: Piece[]): string => pieces.filter(Boolean).join(' · ');

/** One after another on the same line. */
export const sentences = (...pieces: Piece[]): string => pieces.filter(Boolean).join(' ');

export const bullets = (lines: string[]): string => lines.map((line) => `• ${line}`).join('\n');

/** With an empty line between them. */
export const paragraphs = (...pieces: Piece[]): string => pieces.filter(Boolean).join('\n\n');
