import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { AltinAyarGecmisKaydi } from '@/core/gold/replies/history';
import type { FrRenkleri } from '../kit/colors';
import { Simge } from '../kit/icon';
import { RAKAM, SERIF } from '../kit/type';
import { urunAdi } from '../source/rules/preview';
import { gecmisGeriAl, gecmisRozet, gecmisTaslagaAlinir } from '../view/main/history';
import { badgeText, caption, modeLine, pairText, switchLine } from './texts';

interface Props {
  kayit: AltinAyarGecmisKaydi;
  fr: FrRenkleri;
  rol: string;
  now: number;
  kilitli: boolean;
  /** There is an editing state. Without one, an undo and a draft have nothing to work on. */
  duzenlenir: boolean;
  odaMod: boolean;
  kuralVar: boolean;
  gonderiliyor: boolean;
  geriAl: (kayit: AltinAyarGecmisKaydi) => void;
  taslagaAl: (kayit: AltinAyarGecmisKaydi) => void;
  eskiyeDon: () => void;
}

export function Kayit({
  kayit,
  fr,
  rol,
  now,
  kilitli,
  duzenlenir,
  odaMod,
  kuralVar,
  gonderiliyor,
  geriAl,
  taslagaAl,
  eskiyeDon,
}: Props) {
  const [backgroundColor, color] = {
    oto: [fr.odaAyniZemin, fr.odaAyniYazi],
    kaynak: [fr.odaFarkZemin, fr.odaFarkYazi],
    elle: [fr.taslakZemin, fr.altin],
    diger: [fr.tusZemin, fr.soluk],
  }[gecmisRozet(kayit.tur)];
  const { dugme, aciklama } = gecmisGeriAl(kayit, kilitli);
  const undo = dugme && duzenlenir;
  const take = duzenlenir && gecmisTaslagaAlinir(kayit, kilitli);
  const revert = kayit.tur === 'gecis' && rol === 'super' && odaMod && kuralVar;
  const dim = [styles.small, { color: fr.soluk }];
  const line = [styles.line, { color: fr.yazi }];
  return (
    <View style={[styles.card, { borderColor: fr.kenar }]}>
      <View style={styles.head}>
        <View style={[styles.badge, { backgroundColor }]}>
          <Text style={[styles.badgeText, { color }]}>{badgeText(kayit)}</Text>
        </View>
        <Text numberOfLines={2} style={[dim, styles.shrink]}>
          {caption(kayit, rol, now)}
        </Text>
      </View>
      {kayit.mod !== undefined && <Text style={dim}>{modeLine(kayit.mod)}</Text>}
      {kayit.kaynak && <Text style={[line, styles.strong]}>{switchLine(kayit.kaynak)}</Text>}
      {kayit.neden !== undefined && <Text style={line}>{kayit.neden}</Text>}
      {kayit.ozet?.length ? <Text style={line}>{kayit.ozet.join('\n')}</Text> : null}
      {kayit.degisenler?.map(({ id, once, sonra }) => (
        <View key={id} style={[styles.change, { borderTopColor: fr.ince }]}>
          <Text style={[styles.name, { color: fr.ad }]}>{urunAdi({ id })}</Text>
          <Text style={[styles.line, { color: fr.soluk }]}>
            <Text style={styles.old}>{pairText(once)}</Text>
            {'  →  '}
            <Text style={[RAKAM, { color: fr.rakam }]}>{pairText(sonra)}</Text>
          </Text>
        </View>
      ))}
      {aciklama ? (
        <View style={styles.why}>
          <Simge ad="bilgi" boyut={15} renk={fr.soluk} />
          <Text style={[dim, styles.shrink]}>{aciklama}</Text>
        </View>
      ) : null}
      {(undo || take || revert) && (
        <View style={styles.buttons}>
          {undo && (
            <RecordButton
              text="Geri al"
              fr={fr}
              look="filled"
              disabled={gonderiliyor}
              onPress={() => geriAl(kayit)}
            />
          )}
          {take && <RecordButton text="Taslağa al" fr={fr} onPress={() => taslagaAl(kayit)} />}
          {revert && <RecordButton text="Eski kurallara dön" fr={fr} look="thin" onPress={eskiyeDon} />}
        </View>
      )}
    </View>
  );
}

interface ButtonProps {
  text: string;
  fr: FrRenkleri;
  look?: 'filled' | 'outlined' | 'thin';
  disabled?: boolean;
  onPress: () => void;
}

export function RecordButton({ text, fr, look = 'outlined', disabled = false, onPress }: ButtonProps) {
  const filled = look === 'filled';
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={() => onPress()}
      style={({ pressed }) => [
        styles.button,
        filled
          ? { backgroundColor: fr.bordo }
          : { backgroundColor: fr.zemin, borderColor: fr.cizgi, borderWidth: look === 'thin' ? 1 : 1.5 },
        (pressed || disabled) && styles.faint,
      ]}
    >
      <Text style={[styles.buttonText, { color: filled ? fr.bordoYazi : fr.ad }]}>{text}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 14, padding: 12, gap: 6 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 4 },
  badge: { maxWidth: '100%', borderRadius: 8, paddingHorizontal: 8, paddingVertical: 3 },
  badgeText: { fontSize: 12, fontWeight: '700' },
  small: { fontSize: 12.5 },
  shrink: { flexShrink: 1 },
  line: { fontSize: 13.5, lineHeight: 19, fontVariant: ['tabular-nums'] },
  strong: { fontWeight: '600' },
  change: { borderTopWidth: 1, paddingTop: 6 },
  name: { fontFamily: SERIF, fontSize: 15, fontWeight: '700' },
  old: { textDecorationLine: 'line-through' },
  why: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 4 },
  button: {
    minHeight: 44,
    maxWidth: '100%',
    borderRadius: 12,
    paddingHorizontal: 16,
    justifyContent: 'center',
  },
  buttonText: { fontSize: 14.5, fontWeight: '700', textAlign: 'center' },
  faint: { opacity: 0.6 },
});
