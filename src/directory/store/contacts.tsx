import type { ComponentType } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { RehberKuyumcusu } from '@/core/members/types';
import { GELISTIRICI_TEL } from '@/core/settings';
import { telVarMi, waHedef } from '@/core/text/phone';
import { whatsappAc } from '@/platform/links/links';
import { Button } from '@/ui/controls/button';
import { Press } from '@/ui/controls/press';
import { Label } from '@/ui/text/label';
import { useTheme } from '@/ui/theme';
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
          {yazilir && (
            <Button
              look="whatsapp"
              label="WhatsApp"
              before={<IkWa color="#fff" size={18} />}
              onPress={() => yaz()}
              style={styles.share}
            />
          )}
          {aranir && (
            <Button
              label="Ara"
              tone="#ffffff"
              before={<IkTel color="#fff" size={18} />}
              onPress={ara}
              style={styles.share}
            />
          )}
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
  const { colors } = useTheme();
  const { sahibiyim, biliyorum, kaldirilsin } = kayitMesajlari(name);
  const yaz = (mesaj: string) => () => whatsappAc(GELISTIRICI_TEL, GELISTIRICI_TEL, mesaj);
  return (
    <>
      <Text style={[styles.note, { color: colors.inkDim }]}>
        Bu işletmenin iletişim bilgileri henüz eklenmedi.
      </Text>
      <Button label="Burası benim işletmem" tone="#ffffff" onPress={yaz(sahibiyim)} />
      <Button look="outlined" label="Bilgilerini biliyorum, bildir" onPress={yaz(biliyorum)} />
      <Press onPress={yaz(kaldirilsin)} style={styles.link}>
        <Text style={[styles.linkText, { color: colors.inkFaint }]}>Kaydımın kaldırılmasını istiyorum</Text>
      </Press>
    </>
  );
}

interface TileProps {
  Ikon: ComponentType<IconProps>;
  text: string;
  alone?: boolean;
  onPress(): void;
}

function Tile({ Ikon, text, alone, onPress }: TileProps) {
  const { colors } = useTheme();
  return (
    <Press onPress={onPress} style={[styles.tile, { borderColor: colors.hair }, alone && styles.alone]}>
      <Ikon color={colors.accent} size={19} />
      <Label style={[styles.label, { fontSize: alone ? 13 : 10.5, color: colors.accent }]}>{text}</Label>
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  share: { flex: 1 },
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minHeight: 48,
    borderWidth: 1,
    borderRadius: 14,
    paddingHorizontal: 6,
    paddingVertical: 9,
  },
  alone: { flexDirection: 'row', gap: 7 },
  label: { flexShrink: 1, fontWeight: '700', textAlign: 'center' },
  note: { fontSize: 13.5, lineHeight: 19, textAlign: 'center', marginBottom: 4 },
  link: { minHeight: 36, justifyContent: 'center' },
  linkText: { fontSize: 12, textAlign: 'center', textDecorationLine: 'underline' },
});
