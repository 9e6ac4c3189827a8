import { View } from 'react-native';
import { gonderenBilgisi } from '@/core/members/sender';
import { GELISTIRICI_TEL, UYGULAMA_ADI } from '@/core/settings';
import { panelStyles } from '@/panel/kit/styles';
import { baglantiAc, whatsappAc } from '@/platform/links/links';
import { useApp } from '@/shell/state/use-app';
import { Chip } from '@/ui/controls/chip';

export const YENILEME_MESAJI = `Merhaba, ${UYGULAMA_ADI} premium üyeliğimi yenilemek istiyorum.`;

/** Opens WhatsApp with a message to the developer, signed with the shop in use. */
export function useBizeYaz(): (mesaj: string) => void {
  const { jeweler } = useApp();
  return (mesaj) => whatsappAc(GELISTIRICI_TEL, GELISTIRICI_TEL, mesaj + gonderenBilgisi(jeweler));
}

export function ContactChips({ mesaj }: { mesaj: string }) {
  const yaz = useBizeYaz();
  return (
    <View style={panelStyles.wrap}>
      <Chip label="💬 WhatsApp'tan yaz" tone="goldDim" onPress={() => yaz(mesaj)} />
      <Chip label="📞 Ara" onPress={() => baglantiAc(`tel:${GELISTIRICI_TEL.replace(/\s/g, '')}`)} />
    </View>
  );
}
