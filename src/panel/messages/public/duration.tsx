import { StyleSheet, View } from 'react-native';
import { tarihYaz } from '@/core/text/days';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { Chip, Choices } from '@/ui/controls/chip';
import { Caption } from '@/ui/text/caption';
import { Detail, UyariKutusu } from '../pieces';
import {
  bitisOzeti,
  DUYURU_SURELERI,
  EN_COK_GUN,
  GEC_SAAT,
  gecKaldi,
  sonBantGunu,
  type Taslak,
} from './rules';

interface Props {
  taslak: Taslak;
  now: number;
  disabled: boolean;
  degis: (change: Partial<Taslak>) => void;
}

/** How long an announcement stays on the band. */
export function SureSecimi({ taslak, now, disabled, degis }: Props) {
  const { sure, ozelGun } = taslak;
  const step = (label: string, days: number) => (
    <Chip
      label={label}
      tone="accent"
      spoken={`${Math.abs(days)} gün ${days < 0 ? 'geri' : 'ileri'}`}
      disabled={disabled || ozelGun === (days < 0 ? 1 : EN_COK_GUN)}
      style={styles.step}
      onPress={() => degis({ ozelGun: Math.min(EN_COK_GUN, Math.max(1, ozelGun + days)) })}
    />
  );
  return (
    <>
      <Caption>BANTTA NE ZAMANA KADAR</Caption>
      <Choices
        label="Bantta ne zamana kadar"
        options={DUYURU_SURELERI.map(({ k, ad }) => ({ key: k, label: ad }))}
        value={sure}
        disabled={disabled}
        onChange={(k) => degis({ sure: k })}
      />
      {sure === 'sec' && (
        <View style={styles.stepper}>
          {step('−7', -7)}
          {step('−', -1)}
          <View accessible style={panelStyles.grow}>
            <PanelText style={styles.day}>{tarihYaz(sonBantGunu(taslak, now), true)}</PanelText>
            <PanelText tone="inkDim" style={styles.count}>{`bugün dahil ${ozelGun} gün`}</PanelText>
          </View>
          {step('+', 1)}
          {step('+7', 7)}
        </View>
      )}
      <Detail>
        {sure !== 'sec' && (
          <>
            Son gün: <PanelText style={panelStyles.bold}>{bitisOzeti(taslak, now)}</PanelText>.{' '}
          </>
        )}
        Bant o günün sonunda bırakır; sitede kaldırana dek durur.
      </Detail>
      <UyariKutusu
        uyarilar={[
          gecKaldi(taslak, now) &&
            `⚠ Saat ${GEC_SAAT}:00’yi geçti: "Bugün" seçiliyken duyuru bantta yalnız gece 00:00’a dek kalır; pano birkaç dakikada bir yenilendiği için daha da kısa görünür. Yarın da geçsin istersen "3 gün"ü seç.`,
        ]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  stepper: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  /** Narrow, for the day between them. */
  step: { minWidth: 34, paddingHorizontal: 7 },
  day: { fontSize: 13, fontWeight: '700', textAlign: 'center' },
  count: { fontSize: 11.5, textAlign: 'center' },
});
