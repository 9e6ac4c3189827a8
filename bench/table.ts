/** One line of the table. */
export interface Figure {
  name: string;
  app: string;
  floor?: string;
  ratio?: string;
  goal?: string;
  reached?: boolean;
}

export function median(values: number[]): number {
  const sorted = [...values].sort((a, b) => a - b);
  const middle = sorted.length >> 1;
  return sorted.length % 2 ? sorted[middle]! : (sorted[middle - 1]! + sorted[middle]!) / 2;
}

export const ms = (value: number) => `${value < 20 ? value.toFixed(1) : Math.round(value)} ms`;

/** Both medians, and how many times the floor the app takes. */
export function compare(name: string, app: number[], floor: number[], limit?: number): Figure {
  const ratio = median(app) / median(floor);
  return {
    name,
    app: ms(median(app)),
    floor: ms(median(floor)),
    ratio: ratio.toFixed(2),
    ...(limit !== undefined && { goal: `≤ ${limit}`, reached: ratio <= limit }),
  };
}

const HEADS = { name: 'figure', app: 'app', floor: 'floor', ratio: 'ratio', goal: 'to reach' };
const COLUMNS = Object.keys(HEADS) as (keyof typeof HEADS)[];

/** As soon as it is measured: a run that is broken off has shown it. */
export function printFigure({ name, app, floor, ratio }: Figure) {
  console.log(
    `  ${[`${name.trim()}: ${app}`, floor && `floor ${floor}`, ratio].filter(Boolean).join(' · ')}`,
  );
}

export function printTable(figures: Figure[]) {
  const rows = [HEADS, ...figures];
  const widths = COLUMNS.map((column) => Math.max(...rows.map((row) => (row[column] ?? '').length)));
  const line = (row: Partial<Figure>, mark = '  ') =>
    `${mark}${COLUMNS.map((column, i) => (row[column] ?? '').padEnd(widths[i]!)).join('  ')}`.trimEnd();
  console.log(`\n${line(HEADS)}\n  ${widths.map((width) => '─'.repeat(width)).join('  ')}`);
  for (const row of figures)
    console.log(line(row, row.reached === undefined ? '  ' : row.reached ? '✓ ' : '✗ '));
}
