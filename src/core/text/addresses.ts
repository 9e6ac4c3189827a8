/** A text as part of an address. One that was cut in the middle of an emoji must not stop it. */
export const encodeText = (text: string): string => encodeURIComponent(text.replace(/[\uD800-\uDFFF]/gu, ''));

/** A WhatsApp chat with a number as `waHedef` gives it. Without one, WhatsApp asks whom to write to. */
export const whatsappUrl = (number: string | null | undefined, text = ''): string =>
  `https://wa.me/${(number ?? '').replace(/\D/g, '')}${text && `?text=${encodeText(text)}`}`;
