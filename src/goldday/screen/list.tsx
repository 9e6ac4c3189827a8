import { StyleSheet, View } from 'react-native';
import { kalanGun, tarihMetni } from '@/core/goldday/dates';
import { type AltinGunuGrubu, katilimciMi } from '@/core/goldday/group';
import { siradakiTur, turMiktari } from '@/core/goldday/turns';
import { type BirimFiyatlari, miktarYaz } from '@/core/goldday/units';
import { tied } from '@/core/text/tied';
import { trKucuk } from '@/core/text/turkish';
import { kalanMetni, liraMetni } from '@/goldday/detail/texts';
import { Metin, Note, shared } from '@/goldday/text';
import { Badge } from '@/ui/badge';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { useToday } from '@/ui/use-now';

interface Props {
  gunler: AltinGunuGrubu[];
  fiyat: BirimFiyatlari;
  ac: (id: string) => void;
  yeni: () => void;
}

export function Liste({ gunler, fiyat, ac, yeni }: Props) {
  const { colors } = useTheme();
  const today = useToday();
  return (
    <>
      {gunler.map((g) => (
        <Press key={g.id} onPress={() => ac(g.id)}>
          <Card style={styles.card}>
            <View style={shared.row}>
              <Metin title size={18} tone="accent" numberOfLines={1} style={shared.fill}>
                {g.ad}
              </Metin>
              {g.ortak && <Badge solid label={katilimciMi(g) ? 'KATILDIN' : 'ORTAK'} />}
              <Icon name="chevron-forward" size={18} color={colors.inkFaint} />
            </View>
            <Metin size={14}>{tied(nextLine(g, today))}</Metin>
            <Note>{tied(amountLine(g, fiyat))}</Note>
          </Card>
        </Press>
      ))}
      <Button look="dashed" label="+ Yeni altın günü" onPress={yeni} />
    </>
  );
}

function nextLine(g: AltinGunuGrubu, today: number) {
  const tur = siradakiTur(g, today);
  if (!tur) return 'Tüm turlar tamamlandı';
  const left = trKucuk(kalanMetni(kalanGun(tur.tarih, today)));
  return `Sıradaki: ${tur.alan.ben ? 'Sen' : tur.alan.ad} · ${tarihMetni(tur.tarih, false, today)} · ${left}`;
}

function amountLine(g: AltinGunuGrubu, fiyat: BirimFiyatlari) {
  const lira = liraMetni(turMiktari(g), g.birim, fiyat);
  return `${g.uyeler.length} kişi · her turda ${miktarYaz(turMiktari(g), g.birim)}${lira ? ` ≈ ${lira}` : ''}`;
}

/** Above the very first form. */
export function Tanitim() {
  return (
    <Card look="gold" style={shared.section}>
      <Metin role="heading" title size={18} tone="accent">
        Altın gününü buradan takip et
      </Metin>
      <Note size={14}>
        Kişileri ve sırayı gir; kimin gününün ne zaman olduğunu, kimin getirdiğini ve toplanan altının bugün
        kaç lira ettiğini gör. Kişileri rehberden seçebilirsin. İstersen grubu ortak yap: üyeler bağlantıyla
        katılır, sırayı canlı görür ve hatırlatma alır.
      </Note>
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 5 } });
