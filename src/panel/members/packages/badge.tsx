import { StyleSheet, View } from 'react-native';
import type { Paket } from '@/core/members/packages';
import { fixed } from '@/core/theme';
import { PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';

export const PAKET_ETIKETI: Record<Paket, string> = { standart: 'Standart (ÜYE)', premium: 'Premium' };

export function PaketRozet({ p, uzun = false }: { p: Paket; uzun?: boolean }) {
  const { colors } = useApp();
  const premium = p === 'premium';
  const [long, short] = premium ? ['★ Premium', '★ PREMIUM'] : [PAKET_ETIKETI.standart, 'ÜYE'];
  return (
    <View style={[styles.badge, premium ? styles.gold : { borderColor: colors.hair }]}>
      <PanelText tone="inkDim" style={[styles.label, premium && styles.onGold]}>
        {uzun ? long : short}
      </PanelText>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { minWidth: 86, borderWidth: 1, borderRadius: 8, paddingHorizontal: 6, paddingVertical: 3 },
  gold: { backgroundColor: fixed.starGold, borderColor: fixed.starGold },
  label: { fontSize: 11, fontWeight: '700', textAlign: 'center' },
  onGold: { color: fixed.bordo },
});
