import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Announced } from '@/ui/accessibility/announced';
import { FittingText } from '@/ui/text/fitting-text';
import { TouchRest } from '@/ui/touch-rest';
import { ToolButton } from '../kit/button';
import { type FrRenkleri, useFR } from '../kit/colors';
import { ToolSheet, ToolSheetHeader } from '../kit/sheet';
import { OLCEK } from '../kit/type';
import { useAltinAyar, useTusSayfasi } from '../provider/context';
import { AyrintiSayfasi } from './detail';
import { TusTakimi } from './keys';
import { AdimPaneli, BagliPanel, HataPaneli, UyariPaneli } from './panels';
import { Yazmaclar } from './registers';

/** The editor of one product's buy price, milyem and spread. It shows itself while the editing state has it open. */
export function TusTakimiSayfasi() {
  const { v, d } = useAltinAyar();
  if (!v) return null;
  const { sayfaAcik, ayrintiAcik } = v;
  const label = v.sy.dialogEtiket;
  return (
    <ToolSheet
      open={sayfaAcik}
      label={label}
      onClose={() => d({ tur: ayrintiAcik ? 'ayrintiKapat' : 'sayfaKapat' })}
      header={<Header />}
      overlay={ayrintiAcik ? <AyrintiSayfasi /> : null}
      contentStyle={styles.content}
      // On a short phone the values scroll, and every key stays in sight.
      footer={<Lower />}
    >
      <Body />
    </ToolSheet>
  );
}

function Header() {
  const { v, d } = useAltinAyar();
  const { width, fontScale } = useWindowDimensions();
  if (!v) return null;
  const { baslik, secili, ayri, ayrintiVar } = v.sy;
  // Two buttons side by side would leave the title no room.
  const stacked = ayri && width / Math.min(fontScale, OLCEK) < 360;
  const look = stacked ? { size: 11, style: styles.stacked } : { size: 13, style: styles.inline };
  return (
    <ToolSheetHeader title={baslik} onClose={() => d({ tur: 'sayfaKapat' })}>
      {ayri && (
        <ToolButton
          icon="bag"
          label="Tekrar bağla"
          {...look}
          onPress={() => d({ tur: 'bagla', id: secili })}
        />
      )}
      {ayrintiVar && (
        <ToolButton icon="ayar" label="Ayrıntı" {...look} onPress={() => d({ tur: 'ayrintiAc' })} />
      )}
    </ToolSheetHeader>
  );
}

/** What a key redraws. Its parts hand on plain values, so the keys themselves are not drawn again. */
function Body() {
  const sy = useTusSayfasi();
  const fr = useFR();
  if (!sy) return null;
  return (
    <>
      <Notes fr={fr} ustYazi={sy.ustYazi} hamNotu={sy.hamNotu} />
      <Yazmaclar sy={sy} fr={fr} />
    </>
  );
}

/** The keys, or what stands in their place. */
function Lower() {
  const sy = useTusSayfasi();
  const fr = useFR();
  if (!sy) return null;
  return (
    /* A second tap on a key must not answer the question that it raised, nor one on an answer press a key. */
    <TouchRest
      since={[sy.klavyeGoster, sy.bagliPanel, sy.uyariPanel, sy.adimPanel].join()}
      style={styles.lower}
    >
      {sy.klavyeGoster && <TusTakimi sy={sy} fr={fr} />}
      {sy.bagliPanel && <BagliPanel sy={sy} fr={fr} />}
      {sy.uyariPanel && <UyariPaneli sy={sy} fr={fr} />}
      {sy.adimPanel && <AdimPaneli sy={sy} fr={fr} />}
      {sy.hataPanel && <HataPaneli sy={sy} fr={fr} />}
    </TouchRest>
  );
}

function Notes({ fr, ustYazi, hamNotu }: { fr: FrRenkleri; ustYazi: string; hamNotu: string }) {
  return (
    <View>
      <FittingText maxFontSizeMultiplier={OLCEK} style={[styles.published, { color: fr.soluk }]}>
        {ustYazi}
      </FittingText>
      <Announced text={hamNotu}>
        {hamNotu !== '' && (
          <FittingText
            numberOfLines={2}
            maxFontSizeMultiplier={OLCEK}
            style={[styles.note, { color: fr.altin }]}
          >
            {hamNotu}
          </FittingText>
        )}
      </Announced>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 8 },
  inline: { paddingHorizontal: 10 },
  stacked: { flexDirection: 'column', gap: 1, paddingHorizontal: 6 },
  published: { fontSize: 13, fontVariant: ['tabular-nums'] },
  note: { marginTop: 3, fontSize: 12, fontWeight: '600', fontVariant: ['tabular-nums'] },
  // As high as the keys, whatever it holds: the sheet must not jump under a finger.
  lower: { minHeight: 318, paddingTop: 8, paddingHorizontal: 16 },
});
