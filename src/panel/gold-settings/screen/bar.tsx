import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Announced } from '@/ui/accessibility/announced';
import { FittingText } from '@/ui/text/fitting-text';
import { Dugme, Metin, Note, Press, parts } from '../cards/parts';
import { useFR } from '../kit/colors';
import { Simge } from '../kit/icon';
import { OLCEK } from '../kit/type';
import { useAltinAyar } from '../provider/context';
import type { AltinAyarGorunumu } from '../view/main/view';

/** Fixed under the tool: the way from a draft to its review, and from a save back. */
export function AltinAyarAltCubuk() {
  const { kilit, v, st } = useAltinAyar();
  const fr = useFR();
  const frame = [parts.row, styles.bar, { backgroundColor: fr.kart, borderTopColor: fr.cizgi }];
  if (kilit)
    return (
      <View accessible style={[frame, styles.strip]}>
        <Simge ad="bilgi" boyut={18} renk={fr.kirmizi} />
        <Note renk="yazi" style={parts.fill}>
          <Metin renk="kirmizi" style={styles.heavy}>
            {'Salt okunur · '}
          </Metin>
          {kilit}
        </Note>
      </View>
    );
  if (!v || !st) return null;
  return (
    <View style={frame}>
      {v.barDegisiklik && <Changed v={v} />}
      {v.barSor && <DiscardQuestion />}
      {v.barBildirim && <Notice v={v} gonderiliyor={st.gonderiliyor} />}
      {v.barBos && (
        <Metin renk="soluk" style={[parts.fill, styles.idle]}>
          Değişiklik yok · liste yayındakiyle aynı
        </Metin>
      )}
    </View>
  );
}

function Changed({ v }: { v: AltinAyarGorunumu }) {
  const { d } = useAltinAyar();
  const fr = useFR();
  return (
    <>
      <Dugme yazi="Vazgeç" onPress={() => d({ tur: 'vazgec' })} style={styles.button} />
      <Press
        onPress={() => d({ tur: 'gozdenAc' })}
        style={[parts.button, parts.fill, styles.button, { backgroundColor: fr.bordo }]}
      >
        <FittingText
          maxFontSizeMultiplier={OLCEK}
          style={[parts.buttonText, styles.review, { color: fr.bordoYazi }]}
        >
          {v.gozdenYazi}
        </FittingText>
        <Simge ad="ileri" boyut={18} renk={fr.bordoYazi} />
      </Press>
    </>
  );
}

function DiscardQuestion() {
  const { d } = useAltinAyar();
  const fr = useFR();
  return (
    <>
      <FittingText
        maxFontSizeMultiplier={OLCEK}
        numberOfLines={2}
        style={[parts.fill, styles.said, { color: fr.yazi }]}
      >
        Tüm değişiklikler silinsin mi?
      </FittingText>
      <Dugme yazi="Hayır" onPress={() => d({ tur: 'vazgecIptal' })} style={[styles.button, styles.answer]} />
      <Press
        onPress={() => d({ tur: 'vazgecOnay' })}
        style={[parts.button, styles.button, styles.answer, styles.discard]}
      >
        <FittingText maxFontSizeMultiplier={OLCEK} style={[parts.buttonText, styles.discardText]}>
          Evet, sil
        </FittingText>
      </Press>
    </>
  );
}

function Notice({ v, gonderiliyor }: { v: AltinAyarGorunumu; gonderiliyor: boolean }) {
  const { geriAl } = useAltinAyar();
  const fr = useFR();
  return (
    <>
      <Simge ad="tamam" boyut={18} renk={fr.yesil} />
      <Announced text={v.bildirimYazi} style={parts.fill}>
        <Metin renk="yesil" style={styles.said}>
          {v.bildirimYazi}
        </Metin>
      </Announced>
      {v.geriAlVar && (
        <Dugme
          yazi="Geri al"
          aria-label="Geri al"
          aria-busy={gonderiliyor}
          disabled={gonderiliyor}
          onPress={() => geriAl()}
          style={[styles.button, styles.undo]}
        >
          {gonderiliyor ? <ActivityIndicator color={fr.ad} /> : null}
        </Dugme>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  bar: { minHeight: 68, borderTopWidth: 1, paddingHorizontal: 16, paddingVertical: 9 },
  strip: { minHeight: 56 },
  heavy: { fontWeight: '800' },
  idle: { fontSize: 13.5, textAlign: 'center' },
  button: { minHeight: 48, paddingHorizontal: 16 },
  review: { fontSize: 16 },
  said: { fontSize: 14, fontWeight: '700' },
  answer: { maxWidth: '32%', paddingHorizontal: 12 },
  discard: { backgroundColor: '#b03a2e' },
  discardText: { color: '#fff' },
  undo: { minWidth: 84 },
});
