import { tahtaTeyitli } from '@/core/text/times';
import { fixed } from '@/core/theme';
import type { AppDegerleri } from '@/shell/state/app-state';

const ORANGE = '#e8954a';

type Board = Pick<
  AppDegerleri,
  'yayin' | 'fiyatEski' | 'fiyatTeyidi' | 'fiyatHatirlanan' | 'mode' | 'modeText'
>;

/** The badge that names the state of the price feed. */
export function modRozeti(board: Board, now: number): { color: string; text: string } {
  const { yayin, fiyatEski, fiyatHatirlanan, mode, modeText } = board;
  if (yayin.durum === 'durduruldu') return { color: ORANGE, text: 'ARA' };
  // Until the first answer "closed" and "manual" are still the best that is known: only "live" promises a price of now.
  const holds = tahtaTeyitli(board, now) || (fiyatHatirlanan && mode !== 'live');
  if (yayin.durum === 'acik' && (fiyatEski || !holds)) return { color: ORANGE, text: 'SON FİYAT' };
  if (mode === 'live') return { color: '#5bbd8a', text: modeText || 'CANLI' };
  if (mode === 'closed') return { color: '#e06555', text: modeText || 'KAPALI' };
  return { color: fixed.goldBright, text: modeText || 'MANUEL' };
}
