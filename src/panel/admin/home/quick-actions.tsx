import { StyleSheet, View } from 'react-native';
import { fixed } from '@/core/theme';
import { PanelText } from '@/panel/kit/text';
import { Press } from '@/ui/controls/press';
import { useTheme } from '@/ui/theme';
import type { Git, Hedef } from '../tab-list';
import { Section } from './section';

interface HizliIslem {
  k: string;
  ad: string;
  alt: string;
  hedef: Hedef;
  ana?: boolean;
}

const ISLEMLER: HizliIslem[] = [
  { k: 'ekle', ad: '＋ Kuyumcu ekle', alt: 'ad + telefon yeter', hedef: 'ekle', ana: true },
  { k: 'bil', ad: '🔔 Bildirim gönder', alt: 'herkese / konu', hedef: 'bildirim' },
  { k: 'hik', ad: '✦ Yenilik hikâyesi', alt: '1 / 3 / 7 gün', hedef: 'hikaye' },
  { k: 'ser', ad: '⚠ Uyarı şeridi', alt: 'bakım, gecikme', hedef: 'serit' },
];

export function AdminHizli({ git }: { git: Git }) {
  const { colors } = useTheme();
  return (
    <Section title="HIZLI">
      <View style={styles.grid}>
        {ISLEMLER.map(({ k, ad, alt, hedef, ana }) => (
          <Press
            key={k}
            dim={{ pressed: 0.85 }}
            onPress={() => git(hedef)}
            style={[
              styles.tile,
              ana ? styles.main : { backgroundColor: colors.card, borderColor: colors.hair },
            ]}
          >
            <PanelText style={[styles.title, ana && styles.mainTitle]}>{ad}</PanelText>
            <PanelText tone="inkFaint" style={[styles.detail, ana && styles.mainDetail]}>
              {alt}
            </PanelText>
          </Press>
        ))}
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tile: { flexGrow: 1, flexBasis: '40%', gap: 3, borderWidth: 1, borderRadius: 14, padding: 12 },
  main: { backgroundColor: fixed.goldBright, borderColor: fixed.goldBright },
  title: { fontSize: 14, fontWeight: '800' },
  mainTitle: { color: fixed.bordo },
  detail: { fontSize: 12 },
  mainDetail: { color: '#6b4a12' },
});
