import { fixed } from '@/core/theme';
import type { AppDegerleri } from '@/shell/state/app-state';

const TURUNCU = '#e8954a';

/** The badge that names the state of the price feed. */
export function modRozeti({
  yayin,
  fiyatEski,
  mode,
  modeText,
}: Pick<AppDegerleri, 'yayin' | 'fiyatEski' | 'mode' | 'modeText'>): { renk: string; metin: string } {
  if (yayin.durum === 'durduruldu') return { renk: TURUNCU, metin: 'ARA' };
  if (yayin.durum === 'acik' && fiyatEski) return { renk: TURUNCU, metin: 'SON FİYAT' };
  if (mode === 'live') return { renk: '#5bbd8a', metin: modeText || 'CANLI' };
  if (mode === 'closed') return { renk: '#e06555', metin: modeText || 'KAPALI' };
  return { renk: fixed.goldBright, metin: modeText || 'MANUEL' };
}
