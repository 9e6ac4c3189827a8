import { StyleSheet } from 'react-native';
import type { Paket } from '@/core/members/packages';
import { fixed } from '@/core/theme';
import { Badge } from '@/ui/badge';

export const PAKET_ETIKETI: Record<Paket, string> = { standart: 'Standart (ÜYE)', premium: 'Premium' };

export function PaketRozet({ p, uzun = false }: { p: Paket; uzun?: boolean }) {
  const style = uzun ? styles.long : styles.short;
  return p === 'premium' ? (
    <Badge
      tone={fixed.bordo}
      ground={fixed.starGold}
      label={uzun ? '★ Premium' : '★ PREMIUM'}
      style={style}
    />
  ) : (
    <Badge tone="inkDim" edge="hair" label={uzun ? PAKET_ETIKETI.standart : 'ÜYE'} style={style} />
  );
}

const styles = StyleSheet.create({ short: { minWidth: 86 }, long: { minWidth: 104 } });
