import { StyleSheet, View } from 'react-native';
import type { YayinEtiketi } from '@/core/text/times';
import { faded, fixed } from '@/core/theme';
import { usePriceLabel } from '@/shell/live/use-price-label';
import { useApp } from '@/shell/state/use-app';
import { Icon } from '@/ui/icon';
import { BoundedText } from '@/ui/text/bounded-text';

/** On a dark band: this price is the last known one. */
export const AMBER = '#f5c27a';

function wording({ tur, bugun, gun }: YayinEtiketi, isletme: boolean) {
  if (tur === 'son') {
    const text = 'Fiyat yayını şu an duraklatıldı — hesaplar son doğru fiyatla yapılıyor.';
    return { text, icon: 'pause-circle', iconColor: AMBER, style: { color: AMBER } } as const;
  }
  const day = bugun ? 'bugünkü ' : gun ? `${gun} ` : '';
  if (isletme) {
    const text = `Kapalı saat fiyatınızla hesaplanıyor — altın, Oda'nın ${day}kapanışı + makasınız.`;
    return { text, icon: 'moon', iconColor: fixed.goldBright, style: styles.own } as const;
  }
  const text = `Fiyat saatleri dışındayız — hesaplar ${day}kapanış fiyatıyla yapılıyor.`;
  return { text, icon: 'time-outline', iconColor: fixed.goldBright, style: styles.closed } as const;
}

/**
 * For the foot of a dark band: which prices the amounts above it rest on, while publication is paused or closed.
 * `isletme`: the caller calculates with the jeweler's own closed-hours prices.
 */
export function HesapYayinNotu({ isletme = false }: { isletme?: boolean }) {
  const { yayin } = useApp();
  const etiket = usePriceLabel();
  // While publication is open, the app's header and the counter's bar say when the connection is lost.
  if (!etiket || yayin.durum === 'acik') return null;
  const { text, icon, iconColor, style } = wording(etiket, isletme);
  return (
    <View accessible aria-label={text} style={styles.row}>
      <Icon name={icon} size={15} color={iconColor} />
      <BoundedText maxFontSizeMultiplier={1.4} style={[styles.text, style]}>
        {text}
      </BoundedText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 10,
    paddingTop: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: faded(fixed.goldBright, 0.35),
  },
  text: { flex: 1, fontSize: 12, lineHeight: 16 },
  closed: { color: fixed.creamDim },
  own: { color: fixed.goldBright, fontWeight: '700' },
});
