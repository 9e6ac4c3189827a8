import { StyleSheet } from 'react-native';
import type { AltinAyarDurumu } from '@/core/gold/replies/status';
import { saatYaz } from '@/core/gold/texts';
import { onayIste } from '@/panel/kit/dialogs';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { ToolButton } from '../kit/button';
import { Kart } from '../kit/card';
import { useFR } from '../kit/colors';
import { parts } from '../kit/parts';
import { Metin, Note } from '../kit/words';
import { useAltinAyar } from '../provider/context';

const SORU =
  'Mevcut kurallar sahibin yöntemine çevrilir (24 ±20, 22 satış −50, 14 satış −1.000, Yarım = Çeyrek × 2, Beşli = Ata × 5). Oda yayında olduğu için müşterinin gördüğü fiyat değişmez. Geçiş geçmişe yazılır ve geri alınabilir.';

function durumCumlesi(gecis: AltinAyarDurumu['gecis']): string {
  if (gecis?.durum === 'bekliyor')
    return gecis.neden ? `Yeni düzene geçiş bekliyor: ${gecis.neden}` : 'Yeni düzene geçiş bekliyor.';
  if (gecis?.durum !== 'geri-alindi') return 'Fiyat kuralları henüz yeni düzene geçmedi.';
  const saat = saatYaz(gecis.zaman);
  return saat ? `Fiyat kuralları eski düzende (${saat}’de geri alındı).` : 'Fiyat kuralları eski düzende.';
}

/** Stands in place of the daily cards while the chamber has no rules that this tool can edit. */
export function GecisKarti() {
  const { durum, rol, gecisYap } = useAltinAyar();
  const fr = useFR();
  const { mesgul, calistir } = useIslemKilidi();
  if (!durum || durum.kural) return null;
  const izinli = rol === 'super' && durum.izin?.gecis !== false;
  const odada = durum.mod === 'oda';

  return (
    <Kart style={{ borderColor: fr.altinKenar, borderWidth: 1.5 }}>
      <Metin role="heading" renk="ad" style={[parts.name, styles.title]}>
        Altın fiyat kuralları
      </Metin>
      <Metin style={styles.sentence}>{durumCumlesi(durum.gecis)}</Metin>
      {izinli && !odada && (
        <Note>Geçiş yalnız Oda kaynağı yayındayken yapılır; müşteri fiyatı değişmesin diye.</Note>
      )}
      {izinli && odada && (
        <ToolButton
          look="main"
          label="Yeni düzene geç"
          busy={mesgul}
          onPress={() =>
            onayIste('Yeni düzene geçilsin mi?', SORU, 'Yeni düzene geç', () => calistir(gecisYap))
          }
          style={styles.button}
        />
      )}
    </Kart>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 17 },
  sentence: { fontSize: 14 },
  button: { minHeight: 48 },
});
