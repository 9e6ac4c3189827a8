// What is strewn around the wreath.
import { fixed } from '@/core/theme';
import { elmas, pirilti, serit } from '../shapes';

const { cream, gold, goldBright } = fixed;

export type Ornament = [outline: string, opacity: number, color: string];

export const CORNERS = [
  elmas(11, 11, 4.2),
  elmas(313, 11, 4.2),
  elmas(11, 565, 4.2),
  elmas(313, 565, 4.2),
].join('');

export const CONFETTI: Ornament[] = [
  [serit(34, 24, 2.2, 7, 30), 0.85, goldBright],
  [serit(108, 36, 2, 6, -40), 0.6, cream],
  [serit(198, 40, 2.2, 7, 65), 0.85, gold],
  [serit(268, 20, 2, 6, -20), 0.7, goldBright],
  [serit(24, 58, 2, 6, 75), 0.6, gold],
  [serit(86, 66, 2, 6.5, 15), 0.7, goldBright],
  [serit(300, 92, 2, 6, -55), 0.55, cream],
  [serit(266, 132, 2, 6, 35), 0.7, gold],
  [serit(40, 426, 2, 6, 50), 0.6, gold],
  [serit(282, 404, 2, 6, -30), 0.6, goldBright],
  [serit(300, 430, 2, 6, 60), 0.6, gold],
  [serit(30, 494, 2, 6, -35), 0.55, goldBright],
  [serit(162, 556, 2, 5, 80), 0.45, gold],
];

export const DOTS: [x: number, y: number, radius: number, opacity: number, color: string][] = [
  [58, 40, 1.2, 0.7, gold],
  [128, 18, 1, 0.6, cream],
  [220, 24, 1.4, 0.8, goldBright],
  [290, 34, 1.1, 0.7, gold],
  [44, 70, 1, 0.5, cream],
  [238, 66, 1.2, 0.6, gold],
  [304, 116, 1.1, 0.7, gold],
  [104, 160, 1, 0.5, cream],
  [228, 140, 1.2, 0.7, goldBright],
  [36, 172, 1, 0.6, gold],
  [22, 372, 1.2, 0.6, gold],
  [296, 356, 1.1, 0.5, cream],
  [52, 386, 1.2, 0.6, gold],
  [20, 446, 1, 0.5, cream],
  [300, 500, 1.2, 0.6, gold],
  [276, 552, 1, 0.5, gold],
];

export const GLINTS: Ornament[] = [
  [elmas(150, 30, 3), 0.8, gold],
  [elmas(292, 150, 2.6), 0.7, gold],
  [pirilti(82, 24, 4.6), 0.95, goldBright],
  [pirilti(176, 21, 3.2), 0.8, cream],
  [pirilti(244, 38, 5), 0.95, goldBright],
  [pirilti(300, 66, 3.4), 0.8, goldBright],
  [pirilti(28, 80, 2.6), 0.7, cream],
  [pirilti(26, 124, 3), 0.7, goldBright],
  [pirilti(70, 150, 4), 0.85, goldBright],
  [pirilti(256, 152, 2.8), 0.7, cream],
  [pirilti(298, 176, 3.2), 0.8, goldBright],
  [pirilti(304, 386, 2.8), 0.7, goldBright],
  [pirilti(26, 410, 3.6), 0.75, goldBright],
  [pirilti(48, 548, 2.6), 0.55, cream],
  [pirilti(292, 452, 2.4), 0.55, goldBright],
];
