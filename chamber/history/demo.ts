import { type PriceRow, PURE_GRAM, pricesAt } from '../prices/demo';

// The demo market's past, counted back from the day of the start, so that yesterday looks the same whenever the chamber
// runs.

export const HISTORY_DAYS = 366;
const OPENS_MIN = 9 * 60 + 30;
export const CLOSES_MIN = 18 * 60 + 30;

/** A steady number from -1 to 1 for each place in the past. */
function noise(place: number): number {
  const wave = Math.sin(place * 12.9898 + 4.1414) * 43_758.5453;
  return (wave - Math.floor(wave)) * 2 - 1;
}

/** The gram of pure gold at closing time; a year ago it cost about a quarter less. */
const closingGram = (daysAgo: number) =>
  PURE_GRAM *
  Math.exp(-daysAgo * 0.0008) *
  (1 + 0.018 * Math.sin(daysAgo / 11) + 0.007 * Math.sin(daysAgo / 3.1) + 0.003 * noise(daysAgo));

/** Until the day before yesterday the board had one product more. */
function rowsOf(daysAgo: number, gram: number): PriceRow[] {
  const lira = (grams: number) => Math.round((gram * grams) / 5) * 5;
  const retired = { id: 'RESAT', title: 'Reşat Altın', buy: lira(6.7), sell: lira(6.9) };
  return [...pricesAt(gram), ...(daysAgo >= 2 ? [retired] : [])];
}

/** Half-hourly boards of one day, up to a minute of it, on the way from the last closing to `end`. */
export function dayPrices(daysAgo: number, until: number, end = closingGram(daysAgo)) {
  const start = closingGram(daysAgo + 1);
  const last = Math.min(until, CLOSES_MIN);
  const entries: { minute: number; prices: PriceRow[] }[] = [];
  for (let minute = OPENS_MIN; minute <= last; minute += 30) {
    const way = (minute - OPENS_MIN) / (CLOSES_MIN - OPENS_MIN);
    const wobble = minute === CLOSES_MIN ? 0 : 0.0015 * noise(daysAgo * 100 + minute / 30);
    entries.push({ minute, prices: rowsOf(daysAgo, (start + (end - start) * way) * (1 + wobble)) });
  }
  return entries;
}

/** The odd days, by how long ago they were. Of the second only the closing was kept, of the third nothing. */
const ONE_BOARD_DAY = 4;
const CLOSING_ONLY_DAY = 5;
const MISSING_DAY = 6;

export const closingBoard = (daysAgo: number) => ({
  minute: CLOSES_MIN,
  prices: daysAgo === MISSING_DAY ? [] : rowsOf(daysAgo, closingGram(daysAgo)),
});

/** The boards of a past day. Every third day the price stood still from noon until two, and was written all the same. */
export function pastBoards(daysAgo: number) {
  if (daysAgo === MISSING_DAY || daysAgo === CLOSING_ONLY_DAY) return [];
  if (daysAgo === ONE_BOARD_DAY) return [closingBoard(daysAgo)];
  const boards = dayPrices(daysAgo, CLOSES_MIN);
  if (daysAgo % 3 !== 2) return boards;
  const noon = boards.find(({ minute }) => minute === 12 * 60)!;
  return boards.map((board) =>
    board.minute > noon.minute && board.minute <= 14 * 60 ? { ...board, prices: noon.prices } : board,
  );
}

/** How many days back a currency's records reach: the chamber took up the Australian dollar only lately. */
export const recordedDays = (code: string) => (code === 'AUDTRY' ? 23 : HISTORY_DAYS - 1);
