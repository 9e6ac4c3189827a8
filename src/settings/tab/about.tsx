import Constants from 'expo-constants';
import { StyleSheet, Text } from 'react-native';
import { GELISTIRICI_ADI, UYGULAMA_ADI } from '@/core/settings';
import { updates } from '@/platform/lifecycle/updates';
import { Bolum, Satir, shared } from '@/settings/kit';
import { useTheme } from '@/ui/theme';
import { useLoad } from '@/ui/use-load';

export function Hakkinda() {
  const { colors } = useTheme();
  const { value: update } = useLoad('running', updates.runningUpdate);
  const version = `${Constants.expoConfig?.version || '—'}${update ? ` (OTA ${update.slice(0, 8)})` : ''}`;
  return (
    <Bolum baslik="HAKKINDA">
      <Satir ilk ikon="information-circle-outline" yazi={UYGULAMA_ADI} alt={`${GELISTIRICI_ADI} ürünüdür`} />
      <Satir
        ikon="cube-outline"
        yazi="Sürüm"
        sag={<Text style={[styles.version, shared.figures, { color: colors.inkDim }]}>{version}</Text>}
      />
    </Bolum>
  );
}

const FIYAT_NOTU = `Buradaki rakamlar Tolvaz'ın güncel altın alış ve satış fiyatlarıdır. Piyasa hareket ettikçe gün boyunca otomatik güncellenir; son güncelleme saati ekranın üstünde yazar.

Fiyatlar bilgi amaçlıdır ve bağlayıcı değildir. Alım satımda esas olan, işlemi yaptığın kuyumcunun o andaki fiyatıdır.`;

export function FiyatlarHakkinda() {
  const { colors } = useTheme();
  return (
    <Bolum baslik="FİYATLAR HAKKINDA">
      <Text style={[styles.paragraph, { color: colors.inkDim }]}>{FIYAT_NOTU}</Text>
    </Bolum>
  );
}

const styles = StyleSheet.create({
  version: { flexShrink: 1, fontSize: 14 },
  paragraph: { padding: 14, fontSize: 13.5, lineHeight: 20 },
});
