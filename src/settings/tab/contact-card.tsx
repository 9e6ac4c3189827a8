import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { gonderenBilgisi } from '@/core/members/sender';
import { GELISTIRICI_ADI, GELISTIRICI_TEL, UYGULAMA_ADI } from '@/core/settings';
import { fixed, serif } from '@/core/theme';
import { telefonAra, whatsappAc } from '@/platform/links/links';
import { shared } from '@/settings/kit';
import { useApp } from '@/shell/state/use-app';
import { Icon, type IconName } from '@/ui/icon';

export const gelistiriciyeYaz = (text: string) => whatsappAc(GELISTIRICI_TEL, GELISTIRICI_TEL, text);

const call = () => telefonAra(GELISTIRICI_TEL);

export function BizeUlasin() {
  const { colors, jeweler } = useApp();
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
      <View style={[styles.card, { backgroundColor: colors.card }]}>
        <Text role="heading" style={[shared.label, { color: colors.inkFaint }]}>
          BİZE ULAŞ
        </Text>
        <Text style={[styles.developer, { color: colors.ink }]}>{GELISTIRICI_ADI}</Text>
        <Text style={[styles.words, { color: colors.inkDim }]}>
          Uygulamayı biz geliştiriyoruz. Öneri, hata bildirimi, kuyumcu üyeliği ve teknik destek için doğrudan
          yazabilirsin.
        </Text>
        <View style={styles.buttons}>
          <Button text="WhatsApp" icon="logo-whatsapp" ground={fixed.whatsapp} onPress={write} />
          <Button text="Ara" icon="call" ground={fixed.bordo} onPress={call} />
        </View>
        <Pressable
          role="button"
          onPress={call}
          style={({ pressed }) => [styles.number, pressed && shared.pressed]}
        >
          <Text style={[styles.words, shared.figures, { color: colors.inkDim }]}>{GELISTIRICI_TEL}</Text>
        </Pressable>
      </View>
    </View>
  );
}

function Button({
  text,
  icon,
  ground,
  onPress,
}: {
  text: string;
  icon: IconName;
  ground: string;
  onPress: () => void;
}) {
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.button, { backgroundColor: ground }, pressed && shared.pressed]}
    >
      <Icon name={icon} size={18} color="#ffffff" />
      <Text maxFontSizeMultiplier={1.3} style={styles.buttonText}>
        {text}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  block: { gap: 16 },
  brand: { alignItems: 'center', gap: 10, marginTop: 4 },
  seal: { width: 88, height: 88, borderRadius: 44 },
  app: { fontFamily: serif, fontSize: 20, fontWeight: '700', textAlign: 'center' },
  card: { gap: 5, padding: 16, paddingBottom: 2, borderRadius: 16, borderWidth: 1, borderColor: fixed.gold },
  developer: { fontFamily: serif, fontSize: 19, fontWeight: '700' },
  words: { fontSize: 13.5, lineHeight: 19 },
  buttons: { flexDirection: 'row', gap: 10, marginTop: 8 },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
    minHeight: 46,
    borderRadius: 12,
  },
  buttonText: { fontSize: 15, fontWeight: '700', color: '#ffffff' },
  number: {
    alignSelf: 'center',
    justifyContent: 'center',
    minHeight: 44,
    marginTop: -5,
    paddingHorizontal: 12,
  },
});
