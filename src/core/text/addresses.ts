/** A text as part of an address. One that was cut in the middle of an emoji must not stop it. */
export const encodeText = (text: string): string => encodeURIComponent(text.replace(/[\uD800-\uDFFF]/gu, ''));

/** A WhatsApp chat with a number as `waHedef` gives it. Without one, WhatsApp asks whom to write to. */
export const whatsappUrl = (number: string | null | undefined, text = ''): string =>
  `https://wa.me/${(number ?? '').replace(/\D/g, '')}${text && `?text=${encodeText(text)}`}`;

/** Directions to a shop: its own map address, else a map search for its name or coordinates. */
export const yolTarifiUrl = (mapUrl: string | null | undefined, search: string): string =>
  mapUrl?.trim() ? mapUrl : `https://www.google.com/maps/search/?api=1&query=${encodeText(search)}`;

/** Pages of Instagram that are nobody's profile. */
const NO_PROFILE = /^(p|reels?|tv|explore|share|direct)$/i;

/** The user name in what a member typed or pasted: "@isiklar", or the link of the profile as Instagram copies it. */
export function instagramUser(typed: string): string {
  const [, linked] = /\binstagr(?:am\.com|\.am)\/+(?:_u\/|stories\/)?([^\s/?#]*)/i.exec(typed) ?? [];
  if (linked && NO_PROFILE.test(linked)) return '';
  return (linked ?? typed).trim().replace(/^@+/, '');
}

/** Whatever a member typed as the handle stays one segment of the path. */
export const instagramUrl = (handle: string): string =>
  `https://www.instagram.com/${encodeText(handle.trim())}`;
