/** Left to themselves, phones paint a "↗" as a blue emoji. */
export const plainArrow = (text: string): string => text.replace('↗', '↗\uFE0E');
