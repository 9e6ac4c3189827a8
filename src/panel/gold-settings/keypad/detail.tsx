import { StyleSheet, Text, View } from 'react-native';
import { tied } from '@/core/text/tied';
import { Press } from '@/ui/controls/press';
import { FittingText } from '@/ui/text/fitting-text';
import { ToolButton } from '../kit/button';
import { useFR } from '../kit/colors';
import { BolumEt } from '../kit/marks';
import { ToolSheetHeader, ToolSheetLayer } from '../kit/sheet';
import { RAKAM } from '../kit/type';
import { useAltinAyar } from '../provider/context';

/** Over the keypad: the has that the product's milyem multiplies, what is published, and the ways back to it. */
export function AyrintiSayfasi() {
  const { v, st, d } = useAltinAyar();
  const fr = useFR();
  if (!v || !st) return null;
  const { ay } = v;
  const close = () => d({ tur: 'ayrintiKapat' });
  return (
    <ToolSheetLayer
      label={ay.baslik}
      onClose={close}
      header={<ToolSheetHeader title={ay.baslik} onClose={close} />}
    >
      <BolumEt fr={fr}>MİLYEM TABANI</BolumEt>
      <View role="radiogroup" aria-label="Milyem tabanı" style={styles.options}>
        {ay.tabanSecenekleri.map(({ t, ad, deger, basili }) => (
          <Press
            key={t}
            role="radio"
            spoken={`${ad} ${deger}`}
            aria-checked={basili === 'true'}
            onPress={() => d({ tur: 'tabanSec', t })}
            style={[
              styles.option,
              basili === 'true'
                ? { borderWidth: 2, padding: 7, borderColor: fr.altinKenar, backgroundColor: fr.secZemin }
                : { borderColor: fr.cizgi, backgroundColor: fr.zemin },
            ]}
          >
            <Text style={[styles.optionName, { color: fr.ad }]}>{ad}</Text>
            <FittingText style={[styles.optionValue, { color: fr.rakam }]}>{deger}</FittingText>
          </Press>
        ))}
      </View>
      {ay.tabanSonuc !== '' && <Text style={[styles.text, { color: fr.soluk }]}>{tied(ay.tabanSonuc)}</Text>}
      <BolumEt fr={fr} style={styles.apart}>
        YAYINDAKİ
      </BolumEt>
      <View style={[styles.box, { borderColor: fr.cizgi, backgroundColor: fr.zemin }]}>
        <Text style={[styles.text, { color: fr.yazi }]}>{ay.yayindakiMetin}</Text>
      </View>
      {ay.ayri && (
        <ToolButton
          free
          look="edged"
          label={ay.tekrarBaglaMetin}
          onPress={() => d({ tur: 'bagla', id: st.secili })}
          style={styles.button}
        />
      )}
      {ay.urunDegisti && (
        <ToolButton
          free
          look="thin"
          label="Bu üründeki değişikliği geri al"
          onPress={() => d({ tur: 'urunuGeriAl' })}
          style={styles.button}
        />
      )}
      <ToolButton free look="main" label="Tamam" onPress={close} style={styles.button} />
    </ToolSheetLayer>
  );
}

const styles = StyleSheet.create({
  options: { flexDirection: 'row', gap: 8 },
  option: {
    flex: 1,
    minHeight: 64,
    gap: 2,
    padding: 8,
    borderRadius: 12,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  optionName: { fontSize: 13.5, fontWeight: '700' },
  optionValue: { ...RAKAM, fontSize: 20 },
  text: { fontSize: 14, fontVariant: ['tabular-nums'] },
  apart: { marginTop: 6 },
  button: { minHeight: 52 },
  box: { marginBottom: 4, padding: 12, borderRadius: 12, borderWidth: 1 },
});
