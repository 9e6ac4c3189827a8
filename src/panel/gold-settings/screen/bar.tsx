import { StyleSheet, View } from 'react-native';
import { Announced } from '@/ui/accessibility/announced';
import { FittingText } from '@/ui/text/fitting-text';
import { TouchRest } from '@/ui/touch-rest';
import { ToolButton } from '../kit/button';
import { useFR } from '../kit/colors';
import { Simge } from '../kit/icon';
import { parts } from '../kit/parts';
import { OLCEK } from '../kit/type';
import { Metin, Note } from '../kit/words';
import { type SettledView, useAltinAyar } from '../provider/context';

/** Fixed under the tool: the way from a draft to its review, and from a save back. */
export function AltinAyarAltCubuk() {
  const { kilit, durum, v, st } = useAltinAyar();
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
    // The answers come where the review's button was, and go again: a second tap must not give one.
    <TouchRest since={String(v.barSor)} style={frame}>
      {v.barDegisiklik && <Changed v={v} />}
      {v.barSor && <DiscardQuestion />}
      {v.barBildirim && <Notice v={v} gonderiliyor={st.gonderiliyor} />}
      {v.barBos && (
        <Metin renk="soluk" style={[parts.fill, styles.idle]}>
          {durum?.kuralHatasi ? 'Değişiklik yok' : 'Değişiklik yok · liste yayındakiyle aynı'}
        </Metin>
      )}
    </TouchRest>
  );
}

function Changed({ v }: { v: SettledView }) {
  const { d } = useAltinAyar();
  return (
    <>
      <ToolButton label="Vazgeç" onPress={() => d({ tur: 'vazgec' })} style={styles.button} />
      <ToolButton
        look="main"
        label={v.gozdenYazi}
        arrow="ileri"
        onPress={() => d({ tur: 'gozdenAc' })}
        style={[parts.fill, styles.button]}
      />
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
      <ToolButton
        label="Hayır"
        oneLine
        onPress={() => d({ tur: 'vazgecIptal' })}
        style={[styles.button, styles.answer]}
      />
      <ToolButton
        look="discard"
        label="Evet, sil"
        oneLine
        onPress={() => d({ tur: 'vazgecOnay' })}
        style={[styles.button, styles.answer]}
      />
    </>
  );
}

function Notice({ v, gonderiliyor }: { v: SettledView; gonderiliyor: boolean }) {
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
        <ToolButton label="Geri al" busy={gonderiliyor} onPress={() => geriAl()} style={styles.button} />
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
  said: { fontSize: 14, fontWeight: '700' },
  answer: { maxWidth: '32%', paddingHorizontal: 12 },
});
