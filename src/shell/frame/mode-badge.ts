import { fixed } from '@/core/theme';
import type { AppDegerleri } from '@/shell/state/app-state';

const ORANGE = '#e8954a';

/** The badge that names the state of the price feed. */
export function modRozeti({
  yayin,
  fiyatEski,
  mode,
  modeText,
}: Pick<AppDegerleri, 'yayin' | 'fiyatEski' | 'mode' | 'modeText'>): { color: string; text: string } {
  if (yayin.durum === 'durduruldu') return { color: ORANGE, text: 'ARA' };
  if (yayin.durum === 'acik' && fiyatEski) return { color: ORANGE, text: 'SON FİYAT' };
  if (mode === 'live') return { color: '#5bbd8a', text: modeText || 'CANLI' };
  if (mode === 'closed') return { color: '#e06555', text: modeText || 'KAPALI' };
  return { color: fixed.goldBright, text: modeText || 'MANUEL' };
}
