/** The text with blanks at which no line ends: an amount, a pair of prices, a sign and its word. */
export const unbroken = (text: string) => text.replace(/ /g, '\u00a0');

/** For facts with dots between them: a line ends only at a dot. */
export const unbrokenFacts = (text: string) => text.split(' · ').map(unbroken).join(' · ');

/** For words about web addresses: no line ends within one, where a reader would not know what to type. */
export const wholeAddresses = (text: string) => text.replace(/[/?&](?=\w)/g, '$&\u2060');
