import { StyleSheet, View } from 'react-native';
import { geciciNotu } from '@/core/hours/closure';
import { GRUP_ADI, GRUP_GUNLERI, type GunGrubu, gruplardanKur, gruplariCoz } from '@/core/hours/editing';
import { acikMi } from '@/core/hours/status';
import { type CalismaHaftasi, GUN_SIRA, type HaftaGunu, hepsiKapali, saatSatirlari } from '@/core/hours/week';
import { GUN_UZUN } from '@/core/text/days';
import { onayIste } from '@/panel/kit/dialogs';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, TextLink } from '@/panel/kit/text';
import { useTheme } from '@/ui/theme';
import { MINUTE_MS, useDakika } from '@/ui/use-now';
import type { MagazaTaslagi } from './draft';
import { SaatSatiri } from './hours-row';

interface Props extends Pick<MagazaTaslagi, 'hafta' | 'gunGun' | 'kapanis'> {
  /** The days that change. */
  onChange: (days: Partial<CalismaHaftasi>) => void;
  onPerDay: (gunGun: boolean) => void;
}
/** A row shows the first of its days and writes all of them. */
type Row = [label: string, days: readonly [HaftaGunu, ...HaftaGunu[]]];

const GROUPED = (Object.keys(GRUP_ADI) as GunGrubu[]).map(
  (grup): Row => [GRUP_ADI[grup], GRUP_GUNLERI[grup]],
);
const PER_DAY = GUN_SIRA.map((gun): Row => [GUN_UZUN[gun], [gun]]);

export function HoursEditor({ hafta, gunGun, kapanis, onChange, onPerDay }: Props) {
  const { colors } = useTheme();
  const now = useDakika() * MINUTE_MS;
  const kapali = hepsiKapali(hafta);
  const acik = acikMi(kapali ? null : hafta, now, kapanis);

  const grupla = () =>
    onayIste(
      'Gruplu görünüme dön',
      'Hafta içi günlerin hepsi pazartesinin saatine eşitlenecek. Tek tek yaptığın ayarlar kaybolur.',
      'Devam',
      () => {
        onChange(gruplardanKur(gruplariCoz(hafta).gruplar));
        onPerDay(false);
      },
    );

  return (
    <>
      {(gunGun ? PER_DAY : GROUPED).map(([etiket, gunler]) => (
        <SaatSatiri
          key={etiket}
          etiket={etiket}
          deger={hafta[gunler[0]]}
          onChange={(deger) => onChange(Object.fromEntries(gunler.map((gun) => [gun, deger])))}
        />
      ))}
      {gunGun ? (
        <TextLink label="‹ Gruplu görünüme dön" onPress={grupla} />
      ) : (
        <TextLink label="Günleri tek tek ayarla ›" onPress={() => onPerDay(true)} />
      )}
      {!kapali && (
        <View style={[styles.summary, { backgroundColor: colors.appBg, borderColor: colors.hair }]}>
          {saatSatirlari(hafta).map((satir) => (
            <View key={satir.gunler} accessible style={panelStyles.row}>
              <Muted tone={satir.kapali ? 'inkFaint' : 'inkDim'} style={panelStyles.grow}>
                {satir.gunler}
              </Muted>
              <Muted tone={satir.kapali ? 'inkFaint' : 'ink'}>{satir.saat}</Muted>
            </View>
          ))}
        </View>
      )}
      {acik !== null && (
        <Muted tone={acik ? 'up' : 'down'} style={panelStyles.bold}>
          {acik
            ? '● Şu an açık görünüyorsun'
            : geciciNotu(kapanis, now)?.bugun
              ? '● Şu an kapalı görünüyorsun (geçici kapanış)'
              : '● Şu an kapalı görünüyorsun'}
        </Muted>
      )}
    </>
  );
}

const styles = StyleSheet.create({ summary: { gap: 3, borderWidth: 1, borderRadius: 12, padding: 12 } });
