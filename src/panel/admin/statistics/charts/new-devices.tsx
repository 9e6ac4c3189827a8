import { Rect } from 'react-native-svg';
import { trGunEtiketi } from '@/core/text/turkish';
import { fixed } from '@/core/theme';
import { useTheme } from '@/ui/theme';
import { istSayi } from '../numbers';
import { Bold, Note } from '../pieces';
import { ChartFrame, ChartLabel, legendStyles as legend } from './frame';
import { BARS_HEIGHT, barLayout, peakIndex, type YeniGun } from './geometry';

export function YeniCihazGrafigi({ gunler, sonEtiket }: { gunler: YeniGun[]; sonEtiket: string }) {
  const { colors } = useTheme();
  const first = gunler[0];
  if (!first) return null;
  const at = peakIndex(gunler);
  const peak = gunler[at]!;
  const total = gunler.reduce((sum, { yeni }) => sum + yeni, 0);
  const last = `${sonEtiket === 'bugün' ? 'Bugün' : sonEtiket} ${gunler.at(-1)!.yeni}`;

  const paint = (i: number, flat: boolean) => {
    if (i === gunler.length - 1) return { fill: fixed.gold };
    if (flat) return { fill: colors.hair };
    return i === at ? { fill: colors.inkDim } : { fill: colors.inkFaint, opacity: 0.45 };
  };
  const draw = (width: number) => {
    const { barWidth, bars, label } = barLayout(gunler, width);
    return (
      <>
        {bars.map(({ flat, ...bar }, i) => (
          <Rect key={bar.x} {...bar} width={barWidth} {...paint(i, flat)} />
        ))}
        {peak.yeni > 0 && (
          <ChartLabel {...label} y={11}>
            {istSayi(peak.yeni)}
          </ChartLabel>
        )}
      </>
    );
  };

  return (
    <ChartFrame
      spoken={
        total === 0
          ? `Son ${gunler.length} günde yeni cihaz yok.`
          : `Son ${gunler.length} günün günlük yeni cihaz grafiği. Toplam ${total}. En yüksek gün ${trGunEtiketi(peak.gun)}, ${peak.yeni} cihaz. ${last}.`
      }
      height={BARS_HEIGHT}
      draw={draw}
      legend={
        <>
          <Note style={legend.text}>{trGunEtiketi(first.gun)}</Note>
          {peak.yeni > 0 && (
            <Note tone="inkDim" style={[legend.text, legend.middle]}>
              en yüksek: {trGunEtiketi(peak.gun)} · <Bold>{istSayi(peak.yeni)}</Bold>
            </Note>
          )}
          <Note tone="goldDim" style={[legend.text, legend.right, legend.bold]}>
            {sonEtiket}
          </Note>
        </>
      }
    />
  );
}
