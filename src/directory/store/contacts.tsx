import type { ComponentType, ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { RehberKuyumcusu } from '@/core/members/types';
import { GELISTIRICI_TEL } from '@/core/settings';
import { telVarMi, waHedef } from '@/core/text/phone';
import { fixed } from '@/core/theme';
import { whatsappAc } from '@/platform/links/links';
import { useApp } from '@/shell/state/use-app';
import { iletisim } from './actions';
import { type IconProps, IkInsta, IkTel, IkWa, IkWeb, IkYol } from './icons';
import { kayitMesajlari } from './texts';
import type { Ziyaret } from './use-visit';

export function UyeIletisimi({ shop, say }: { shop: RehberKuyumcusu; say: Ziyaret['say'] }) {
  const { ara, yaz, yolTarifi, site, instagram } = iletisim(shop, say);
  const yazilir = waHedef(shop.whatsapp, shop.tel) !== null;
  const aranir = telVarMi(shop.tel);
  return (
    <>
      {(yazilir || aranir) && (
        <View style={styles.row}>
          {yazilir && <Filled Ikon={IkWa} text="WhatsApp" color={fixed.whatsapp} onPress={() => yaz()} />}
          {aranir && <Filled Ikon={IkTel} text="Ara" color={fixed.bordo} onPress={ara} />}
        </View>
      )}
      <View style={styles.row}>
        <Tile Ikon={IkYol} text="Yol Tarifi" alone={!shop.website && !shop.instagram} onPress={yolTarifi} />
        {!!shop.website && <Tile Ikon={IkWeb} text="Web Sitesi" onPress={site} />}
        {!!shop.instagram && <Tile Ikon={IkInsta} text="Instagram" onPress={instagram} />}
      </View>
    </>
  );
}

/** A shop without a membership has no contacts; its owner or a customer can write to the app's developer about it. */
export function KayitsizIletisim({ name }: { name: string }) {
  const { colors } = useApp();
  const { sahibiyim, biliyorum, kaldirilsin } = kayitMesajlari(name);
  const yaz = (mesaj: string) => () => whatsappAc(GELISTIRICI_TEL, GELISTIRICI_TEL, mesaj);
  return (
    <>
      <Text style={[styles.note, { color: colors.inkDim }]}>
        Bu işletmenin iletişim bilgileri henüz eklenmedi.
      </Text>
      <Button onPress={yaz(sahibiyim)} style={{ backgroundColor: fixed.bordo }}>
        <Text style={styles.label}>Burası benim işletmem</Text>
      </Button>
      <Button onPress={yaz(biliyorum)} style={{ borderWidth: 1, borderColor: colors.accent }}>
        <Text style={[styles.label, { color: colors.accent }]}>Bilgilerini biliyorum, bildir</Text>
      </Button>
      <Button onPress={yaz(kaldirilsin)} style={styles.link}>
        <Text style={[styles.linkText, { color: colors.inkFaint }]}>Kaydımın kaldırılmasını istiyorum</Text>
      </Button>
    </>
  );
}

interface ActionProps {
  Ikon: ComponentType<IconProps>;
  text: string;
  onPress(): void;
}

function Filled({ Ikon, text, color, onPress }: ActionProps & { color: string }) {
  return (
    <Button onPress={onPress} style={[styles.share, { backgroundColor: color }]}>
      <Ikon color="#fff" size={18} />
      <Text maxFontSizeMultiplier={1.15} style={styles.label}>
        {text}
      </Text>
    </Button>
  );
}

function Tile({ Ikon, text, alone, onPress }: ActionProps & { alone?: boolean }) {
  const { colors } = useApp();
  return (
    <Button
      onPress={onPress}
      style={[styles.share, { borderWidth: 1, borderColor: colors.hair }, !alone && styles.tile]}
    >
      <Ikon color={colors.accent} size={19} />
      <Text style={[styles.label, { fontSize: alone ? 13 : 10.5, color: colors.accent }]}>{text}</Text>
    </Button>
  );
}

function Button({
  onPress,
  style,
  children,
}: {
  onPress(): void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.button, style, pressed && { opacity: 0.7 }]}
    >
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
    minHeight: 46,
    padding: 6,
    borderRadius: 12,
  },
  share: { flex: 1 },
  tile: { flexDirection: 'column', gap: 4, paddingVertical: 9 },
  label: { flexShrink: 1, fontSize: 14.5, fontWeight: '700', color: '#fff', textAlign: 'center' },
  note: { fontSize: 13.5, lineHeight: 19, textAlign: 'center', marginBottom: 4 },
  link: { minHeight: 36 },
  linkText: { flexShrink: 1, fontSize: 12, textAlign: 'center', textDecorationLine: 'underline' },
});
