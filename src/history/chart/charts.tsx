import { Circle, type CircleProps, Polygon, Polyline, Svg, Text as SvgText } from 'react-native-svg';
import { formatTL } from '@/core/text/numbers';
import { faded, fixed } from '@/core/theme';
import { fiyatYaz } from '@/history/currency/texts';
import { KART_W } from '@/ui/picture/text';
import { cizgiNoktalari, type Uclar } from './geometry';

interface Look {
  height: number;
  inset: number;
  area: string;
  stroke: string;
  strokeWidth: number;
  dot: CircleProps;
}

const ON_SHEET: Look = {
  height: 130,
  inset: 8,
  area: faded(fixed.goldBright, 0.16),
  stroke: fixed.goldBright,
  strokeWidth: 2,
  dot: { r: 4, fill: fixed.goldBright },
};

const ON_CARD: Look = {
  height: 120,
  inset: 6,
  area: faded(fixed.gold, 0.18),
  stroke: fixed.bordo,
  strokeWidth: 2.2,
  dot: { r: 4.5, fill: fixed.gold, stroke: fixed.bordo, strokeWidth: 1.5 },
};

/** Area, line and end dot. */
function PriceLine({ points, width, look }: { points: string[]; width: number; look: Look }) {
  const { height, inset, area, stroke, strokeWidth, dot } = look;
  const line = points.join(' ');
  const baseline = height - inset;
  const [cx, cy] = (points.at(-1) ?? '').split(',');
  return (
    <>
      <Polygon points={`${inset},${baseline} ${line} ${width - inset},${baseline}`} fill={area} />
      <Polyline points={line} fill="none" stroke={stroke} strokeWidth={strokeWidth} strokeLinejoin="round" />
      <Circle cx={cx} cy={cy} {...dot} />
    </>
  );
}

interface ChartProps {
  /** Two or more, oldest first. */
  values: readonly number[];
  width: number;
  uclar?: Uclar | null;
}

// Without a face of its own a browser would write the labels in a serif.
const LABEL = { y: 146, fontSize: 11, fontFamily: 'sans-serif', fill: faded(fixed.cream, 0.6) };

function SheetChart({ values, width, uclar, write }: ChartProps & { write: (fiyat: number) => string }) {
  const { points, lo, hi } = cizgiNoktalari(values, width, ON_SHEET.height, ON_SHEET.inset, uclar);
  return (
    <Svg width={width} height={152}>
      <PriceLine points={points} width={width} look={ON_SHEET} />
      <SvgText {...LABEL} x={ON_SHEET.inset}>{`En düşük ${write(lo)}`}</SvgText>
      <SvgText {...LABEL} x={width - ON_SHEET.inset} textAnchor="end">{`En yüksek ${write(hi)}`}</SvgText>
    </Svg>
  );
}

/** A currency's chart. */
export function Grafik({ kod, ...chart }: ChartProps & { uclar: Uclar; kod: string }) {
  return <SheetChart {...chart} write={(fiyat) => fiyatYaz(fiyat, kod)} />;
}

/** A product's chart. */
export function Chart(chart: ChartProps) {
  return <SheetChart {...chart} write={formatTL} />;
}

/** A product's chart on its share card, which writes the labels itself. */
export function KartGrafik({ values, uclar }: Omit<ChartProps, 'width'>) {
  const width = KART_W - 64;
  const { points } = cizgiNoktalari(values, width, ON_CARD.height, ON_CARD.inset, uclar);
  return (
    <Svg width={width} height={ON_CARD.height}>
      <PriceLine points={points} width={width} look={ON_CARD} />
    </Svg>
  );
}
