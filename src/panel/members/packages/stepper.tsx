import { StyleSheet, View } from 'react-native';
import {
  ALAN_ADI,
  type Paket,
  type Sinir,
  type SinirAlani,
  sinirAdim,
  sinirYazi,
  TAVAN,
} from '@/core/members/packages';
import { Note, Stepper } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { TextLink } from '@/panel/kit/text';
import { PAKET_ETIKETI } from './badge';

interface Props {
  alan: SinirAlani;
  paket: Paket;
  deger: Sinir;
  varsayilan: Sinir;
  kayitli: Sinir;
  degistir: (deger: Sinir) => void;
  disabled: boolean;
}

/** One limit of one package. */
export function Adimlayici({ alan, paket, deger, varsayilan, kayitli, degistir, disabled }: Props) {
  const sinirsiz = deger === 'sinirsiz';
  const tavanda = deger === TAVAN[alan] || (sinirsiz && alan !== 'hikayeGunluk');
  return (
    <View style={styles.column}>
      <Stepper
        name={ALAN_ADI[alan]}
        hint={PAKET_ETIKETI[paket]}
        text={sinirYazi(deger)}
        tone={sinirsiz ? 'goldDim' : deger === 0 ? 'inkFaint' : 'ink'}
        changed={deger !== kayitli}
        canLower={!disabled && deger !== 0}
        canRaise={!disabled && !sinirsiz}
        onStep={(yon) => degistir(sinirAdim(deger, alan, yon))}
      />
      <View style={[panelStyles.wrap, styles.below]}>
        {tavanda && <Note tone="inkFaint">{`en çok ${TAVAN[alan]}`}</Note>}
        {deger !== 0 && <TextLink label="Kapalı" disabled={disabled} onPress={() => degistir(0)} />}
        {!sinirsiz && <TextLink label="Sınırsız" disabled={disabled} onPress={() => degistir('sinirsiz')} />}
        {deger !== varsayilan && <Note tone="inkFaint">{`varsayılan: ${sinirYazi(varsayilan)}`}</Note>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, gap: 2 },
  below: { justifyContent: 'center', columnGap: 14, rowGap: 0 },
});
