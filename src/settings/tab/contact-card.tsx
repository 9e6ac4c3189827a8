import { Image, StyleSheet, Text, View } from 'react-native';
import { gonderenBilgisi } from '@/core/members/sender';
import { GELISTIRICI_ADI, GELISTIRICI_TEL, UYGULAMA_ADI } from '@/core/settings';
import { serif } from '@/core/theme';
import { telefonAra } from '@/platform/links/links';
import { shared } from '@/settings/kit';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Press } from '@/ui/controls/press';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { gelistiriciyeYaz } from './developer';

const call = () => telefonAra(GELISTIRICI_TEL);

export function BizeUlasin() {
  const { jeweler } = useApp();
  const { colors } = useTheme();
  const write = () =>
    gelistiriciyeYaz(
      `Merhaba, ${UYGULAMA_ADI} uygulaması hakkında bilgi almak istiyorum.${gonderenBilgisi(jeweler)}`,
    );
  return (
    <View style={styles.block}>
      <View style={styles.brand}>
        <Image aria-hidden source={require('../../../assets/seal-large.webp')} style={styles.seal} />
        <Text style={[styles.app, { color: colors.accent }]}>{UYGULAMA_ADI}</Text>
      </View>
      <Card look="gold" style={styles.card}>
        <Caption role="heading" tone="inkFaint">
          BİZE ULAŞ
        </Caption>
        <Text style={[styles.developer, { color: colors.ink }]}>{GELISTIRICI_ADI}</Text>
        <Text style={[styles.words, { color: colors.inkDim }]}>
          Uygulamayı biz geliştiriyoruz. Öneri, hata bildirimi, kuyumcu üyeliği ve teknik destek için doğrudan
          yazabilirsin.
        </Text>
        <View style={styles.buttons}>
          <Button look="whatsapp" icon="logo-whatsapp" label="WhatsApp" onPress={write} style={styles.half} />
          <Button icon="call" label="Ara" onPress={call} style={styles.half} />
        </View>
        <Press onPress={call} style={styles.number}>
          <Text style={[styles.words, shared.figures, { color: colors.inkDim }]}>{GELISTIRICI_TEL}</Text>
        </Press>
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 16 },
  brand: { alignItems: 'center', gap: 10, marginTop: 4 },
  seal: { width: 88, height: 88, borderRadius: 44 },
  app: { fontFamily: serif, fontSize: 20, fontWeight: '700', textAlign: 'center' },
  card: { gap: 5, paddingBottom: 2 },
  developer: { fontFamily: serif, fontSize: 19, fontWeight: '700' },
  words: { fontSize: 13.5, lineHeight: 19 },
  buttons: { flexDirection: 'row', gap: 10, marginTop: 8 },
  half: { flex: 1 },
  number: {
    alignSelf: 'center',
    justifyContent: 'center',
    minHeight: 44,
    marginTop: -5,
    paddingHorizontal: 12,
  },
});
