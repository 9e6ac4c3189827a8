import { StyleSheet } from 'react-native';
import { Circle, Line, Polyline } from 'react-native-svg';
import type { IstatistikV2Verisi } from '@/core/api/admin/operations';
import { trGunEtiketi } from '@/core/text/turkish';
import { fixed } from '@/core/theme';
import { useTheme } from '@/ui/theme';
import { istSayi } from '../numbers';
import { Bold, Note } from '../pieces';
import { ChartFrame, ChartLabel, legendStyles as legend } from './frame';
import { TREND, type TrendAlani, type TrendPoint, trendPoints, trendRuns } from './geometry';

interface Props {
  gecmis: IstatistikV2Verisi['gecmis'];
  alan: TrendAlani;
  /** The last of the thirty days, YYYY-MM-DD. */
  bitis: string;
}

export function TrendGrafigi({ gecmis, alan, bitis }: Props) {
  const points = trendPoints(gecmis, alan, bitis);
  if (points.length < 2)
    return (
      <Note style={styles.tooShort}>
        Günlük kayıt yeni başladı — grafik birkaç gün içinde dolar. Her gece 23.55’te bir gün eklenir.
      </Note>
    );
  const first = points[0]!;
  const last = points.at(-1)!;
  const change = last.value - first.value;
  const missing = last.slot - first.slot + 1 - points.length;
  const what = alan === 'aktif30g' ? 'son 30 günde açan' : 'son 24 saatte açan';
  return (
    <ChartFrame
      spoken={`Gidişat, ${what} cihaz: ${trGunEtiketi(first.gun)} ${first.value}, ${trGunEtiketi(last.gun)} ${last.value}. ${points.length} günlük kayıt.`}
      height={TREND.height}
      draw={(width) => <Course points={points} width={width} />}
      legend={
        <>
          <Note style={legend.text}>
            {trGunEtiketi(first.gun)} · <Bold>{istSayi(first.value)}</Bold>
          </Note>
          <Note tone={change === 0 ? 'inkFaint' : change > 0 ? 'up' : 'down'} style={legend.bold}>
            {change === 0 ? 'değişmedi' : `${change > 0 ? '▲' : '▼'} ${istSayi(Math.abs(change))}`}
          </Note>
          <Note style={[legend.text, legend.right]}>
            {trGunEtiketi(last.gun)} · <Bold>{istSayi(last.value)}</Bold>
          </Note>
        </>
      }
    >
      {missing > 0 && (
        <Note style={legend.text}>Kaydı olmayan {missing} gün kesikli çizildi (o günlerin sayısı yok).</Note>
      )}
    </ChartFrame>
  );
}

function Course({ points, width }: { points: TrendPoint[]; width: number }) {
  const { colors } = useTheme();
  const runs = trendRuns(points, width);
  const dots = runs.flat();
  const end = dots.at(-1)!;
  const gaps = runs.slice(1).map((run, i) => ({ from: runs[i]!.at(-1)!, to: run[0]! }));
  const atEdge = end.x > width - 20;
  return (
    <>
      {[TREND.top, TREND.bottom].map((y) => (
        <Line key={y} x1={0} y1={y} x2={width} y2={y} stroke={colors.hair} strokeWidth={1} />
      ))}
      {gaps.map(({ from, to }) => (
        <Line
          key={to.x}
          x1={from.x}
          y1={from.y}
          x2={to.x}
          y2={to.y}
          stroke={colors.hair}
          strokeWidth={1}
          strokeDasharray="3 3"
        />
      ))}
      {runs
        .filter((run) => run.length >= 2)
        .map((run) => (
          <Polyline
            key={run[0]!.x}
            points={run.map(({ x, y }) => `${x},${y}`).join(' ')}
            fill="none"
            stroke={colors.goldDim}
            strokeWidth={2}
            strokeLinejoin="round"
            strokeLinecap="round"
          />
        ))}
      {dots.map((dot) => (
        <Circle
          key={dot.x}
          cx={dot.x}
          cy={dot.y}
          r={dot === end ? 4 : 2.5}
          fill={dot === end ? fixed.gold : colors.goldDim}
        />
      ))}
      <ChartLabel
        x={atEdge ? end.x + 2 : end.x}
        y={Math.max(11, end.y - 8)}
        textAnchor={atEdge ? 'end' : 'middle'}
      >
        {istSayi(points.at(-1)!.value)}
      </ChartLabel>
    </>
  );
}

const styles = StyleSheet.create({ tooShort: { fontSize: 12, lineHeight: 17 } });
