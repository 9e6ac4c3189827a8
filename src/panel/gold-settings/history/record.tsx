import { StyleSheet, Text, View } from 'react-native';
import { urunAdi } from '@/core/gold/products';
import type { AltinAyarGecmisKaydi } from '@/core/gold/replies/history';
import { tied } from '@/core/text/tied';
import { unbroken } from '@/core/text/unbroken';
import { ToolButton } from '../kit/button';
import { Kart } from '../kit/card';
import type { FrRenkleri } from '../kit/colors';
import { Simge } from '../kit/icon';
import { ToolBadge } from '../kit/marks';
import { RAKAM, SERIF } from '../kit/type';
import { gecmisGeriAl, gecmisRozet, gecmisTaslagaAlinir } from '../view/main/history';
import { badgeText, caption, modeLine, pairText, switchLine } from './texts';

const BADGES = { oto: 'same', kaynak: 'different', elle: 'draft', diger: 'plain' } as const;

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
  /** What this record's button started is still running. */
  busy: boolean;
  geriAl: (kayit: AltinAyarGecmisKaydi) => void;
  taslagaAl: (kayit: AltinAyarGecmisKaydi) => void;
  eskiyeDon: (kayit: AltinAyarGecmisKaydi) => void;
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
  busy,
  geriAl,
  taslagaAl,
  eskiyeDon,
}: Props) {
  const { dugme, aciklama } = gecmisGeriAl(kayit, kilitli);
  const undo = dugme && duzenlenir;
  const take = duzenlenir && gecmisTaslagaAlinir(kayit, kilitli);
  const revert = kayit.tur === 'gecis' && rol === 'super' && odaMod && kuralVar;
  const dim = [styles.small, { color: fr.soluk }];
  const line = [styles.line, { color: fr.yazi }];
  return (
    <Kart style={styles.card}>
      <View style={styles.head}>
        <ToolBadge text={badgeText(kayit)} look={BADGES[gecmisRozet(kayit.tur)]} />
        <Text numberOfLines={2} style={[dim, styles.shrink]}>
          {tied(caption(kayit, rol, now))}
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
            <Text style={styles.old}>{unbroken(pairText(once))}</Text>
            {'  →  '}
            <Text style={[RAKAM, { color: fr.rakam }]}>{unbroken(pairText(sonra))}</Text>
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
            <ToolButton
              look="main"
              label="Geri al"
              busy={busy}
              disabled={gonderiliyor && !busy}
              onPress={() => geriAl(kayit)}
            />
          )}
          {take && <ToolButton label="Taslağa al" onPress={() => taslagaAl(kayit)} style={styles.take} />}
          {revert && <ToolButton label="Eski kurallara dön" busy={busy} onPress={() => eskiyeDon(kayit)} />}
        </View>
      )}
    </Kart>
  );
}

const styles = StyleSheet.create({
  card: { padding: 12, gap: 6 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 4 },
  small: { fontSize: 12.5 },
  shrink: { flexShrink: 1 },
  line: { fontSize: 13.5, lineHeight: 19, fontVariant: ['tabular-nums'] },
  strong: { fontWeight: '600' },
  change: { borderTopWidth: 1, paddingTop: 6 },
  name: { fontFamily: SERIF, fontSize: 15, fontWeight: '700' },
  old: { textDecorationLine: 'line-through' },
  why: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 4 },
  take: { borderWidth: 1.5 },
});
