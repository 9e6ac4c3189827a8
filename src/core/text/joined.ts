import { trKucuk } from './turkish';

// Texts put together from those pieces that apply.

type Piece = string | false | null | undefined;

/** "Çeyrek · 14:05" */
export const dotted = (...pieces: Piece[]): string => pieces.filter(Boolean).join(' · ');

/** One after another on the same line. */
export const sentences = (...pieces: Piece[]): string => pieces.filter(Boolean).join(' ');

export const bullets = (lines: string[]): string => lines.map((line) => `• ${line}`).join('\n');

/** With an empty line between them. */
export const paragraphs = (...pieces: Piece[]): string => pieces.filter(Boolean).join('\n\n');

/** For a text that a further sentence follows. */
export const withStop = (text: string): string => (/[.!?…]$/.test(text) ? text : `${text}.`);

export const withoutStop = (text: string): string => text.replace(/\.$/, '');

/** What failed, and why. A reason that says the same in its own words stands alone. */
export const withReason = (what: string, reason: string, between = ' — '): string =>
  trKucuk(withoutStop(reason)).endsWith(trKucuk(what)) ? reason : `${what}${between}${reason}`;
