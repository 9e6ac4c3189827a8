import { tahtaTeyitli } from '@/core/text/times';
import { fixed } from '@/core/theme';
import type { AppDegerleri } from '@/shell/state/app-state';

const ORANGE = '#e8954a';

/** The badge that names the state of the price feed. */
export function modRozeti(
  board: Pick<AppDegerleri, 'yayin' | 'fiyatEski' | 'fiyatTeyidi' | 'mode' | 'modeText'>,
  now: number,
): { color: string; text: string } {
  const { yayin, fiyatEski, mode, modeText } = board;
  if (yayin.durum === 'durduruldu') return { color: ORANGE, text: 'ARA' };
  if (yayin.durum === 'acik' && (fiyatEski || !tahtaTeyitli(board, now)))
    return { color: ORANGE, text: 'SON FİYAT' };
  if (mode === 'live') return { color: '#5bbd8a', text: modeText || 'CANLI' };
  if (mode === 'closed') return { color: '#e06555', text: modeText || 'KAPALI' };
  return { color: fixed.goldBright, text: modeText || 'MANUEL' };
}
