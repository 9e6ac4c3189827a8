import type { Measure } from '../../bench';
import { appAndBare, change } from '../../changes';
import { compare, median, ms } from '../../table';

const CHANGES = 40;
const FRAME_MS = 1000 / 60;

export const measure: Measure = async (bench) => {
  const [app, bare] = await appAndBare(bench);
  const delays: [number[], number[]] = [[], []];
  for (let i = 0; i < CHANGES; i++) {
    delays[0].push(await change(app));
    delays[1].push(await change(bare));
  }
  const delay = compare('a published price until its row shows it, after every tab', ...delays);
  const more = median(delays[0]) - median(delays[1]);
  return [
    {
      ...delay,
      goal: '≤ 1 frame more',
      ratio: `${delay.ratio}, ${ms(more)} more`,
      reached: more <= FRAME_MS,
    },
  ];
};
