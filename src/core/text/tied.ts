const MONTHS =
  'Ocak|Oca|Şubat|Şub|Mart|Mar|Nisan|Nis|Mayıs|May|Haziran|Haz|Temmuz|Tem|Ağustos|Ağu|Eylül|Eyl|Ekim|Eki|Kasım|Kas|Aralık|Ara';
const TIMES = 'dk|dakika|sa|saat|gün|hafta|ay|yıl';
const PAIRS = new RegExp(`(\\d) (?=(?:${MONTHS}|${TIMES}|[Gg]r(?:am)?)(?!\\p{L})|₺)`, 'gu');

/**
 * For a narrow column: no line ends between a number and its month, "gün", "₺" or "gram", or between a sign of arithmetic
 * and its number. What is shared or spoken needs none of it.
 */
export const tied = (text: string): string =>
  text
    .replace(PAIRS, '$1\u00a0')
    .replace(/₺ \/ /g, '₺\u00a0/\u00a0')
    .replace(/([≈=+−×→]) (?=\d)/g, '$1\u00a0');
