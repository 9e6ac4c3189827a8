/** The text with blanks at which no line ends: an amount, a pair of prices, a sign and its word. */
export const unbroken = (text: string) => text.replace(/ /g, '\u00a0');
