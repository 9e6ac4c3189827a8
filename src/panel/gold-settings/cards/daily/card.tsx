import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ToolButton } from '@/panel/gold-settings/kit/button';
import { Kart } from '@/panel/gold-settings/kit/card';
import { useFR } from '@/panel/gold-settings/kit/colors';
import { Simge } from '@/panel/gold-settings/kit/icon';
import { TaslakRozet } from '@/panel/gold-settings/kit/marks';
import { parts } from '@/panel/gold-settings/kit/parts';
import { OLCEK, RAKAM } from '@/panel/gold-settings/kit/type';
import { Metin, Note, Tutar } from '@/panel/gold-settings/kit/words';
import { useAltinAyar } from '@/panel/gold-settings/provider/context';
import type { GunlukKartVerisi } from '@/panel/gold-settings/view/main/daily';
import { Press } from '@/ui/controls/press';
import { FittingText } from '@/ui/text/fitting-text';
import { BagliSatir } from './bound-row';
import { OdaRozeti } from './chamber-badge';

const WIDE = { gap: 6, step: 50, sell: 96, sellNote: 12 };
const NARROW = { gap: 4, step: 44, sell: 86, sellNote: 11 };
const BLANK = '\u00a0';

interface Props {
  k: GunlukKartVerisi;
  /** Keeps room for the lines that come and go with a change, so that nothing under the card moves. */
  steady?: boolean;
}

/** A product that is priced every day: a step down, the keypad, a step up, and its sell. */
export function GunlukKart({ k, steady = false }: Props) {
  const { d } = useAltinAyar();
  const fr = useFR();
  const size = useWindowDimensions().width < 375 ? NARROW : WIDE;
  const { id } = k;
  const bagliId = k.bagliVar ? k.bagli.id : null;

  const step = (yon: 1 | -1) => (
    <ToolButton
      look="step"
      icon={yon > 0 ? 'arti' : 'eksi'}
      label={k.adimYazi}
      size={12}
      oneLine
      spoken={yon > 0 ? k.artiEtiket : k.eksiEtiket}
      onPress={() => d({ tur: 'adimAt', id, yon })}
      style={[styles.step, { width: size.step }]}
    />
  );

  return (
    <Kart
      role="group"
      aria-label={k.ad}
      style={[
        styles.card,
        k.taslak && [styles.draft, { backgroundColor: fr.kartTaslakZemin, borderColor: fr.altinKenar }],
      ]}
    >
      <Header ad={k.ad}>
        {k.odaVar && <OdaRozeti tur={k.odaTur} yazi={k.odaYazi} yukari={k.odaYukari} asagi={k.odaAsagi} />}
      </Header>
      <View style={[styles.main, { gap: size.gap }]}>
        {step(-1)}
        <Press
          spoken={k.duzenleEtiket}
          onPress={() => d({ tur: 'sayfaAc', id, alan: 'alis' })}
          style={[parts.fill, styles.box, { backgroundColor: fr.duzenleZemin, borderColor: fr.duzenleKenar }]}
        >
          <Tutar boyut={25} style={styles.centred}>
            {k.alis}
          </Tutar>
          <View style={styles.corner}>
            <Simge ad="hesap" boyut={12} renk={fr.altin} />
          </View>
        </Press>
        {step(1)}
        <Press
          spoken={k.farkEtiket}
          onPress={() => d({ tur: 'sayfaAc', id, alan: 'fark' })}
          style={[styles.sell, { width: size.sell }]}
        >
          <FittingText style={[styles.right, { fontSize: 12, color: fr.soluk }]}>satış</FittingText>
          <Tutar boyut={19} style={styles.right}>
            {k.satis}
          </Tutar>
          <FittingText style={[styles.right, { fontSize: size.sellNote, color: fr.soluk }]}>
            {k.satisAlt}
          </FittingText>
        </Press>
      </View>
      <Note>{k.formul}</Note>
      {k.odaSatisVar && (
        <Note renk={k.odaSatisAyni ? 'odaAyniYazi' : 'odaFarkYazi'} style={parts.bold}>
          {k.odaSatisYazi}
        </Note>
      )}
      {!!k.cakismaNotu && <Note renk="altin">{k.cakismaNotu}</Note>}
      {k.taslak && <TaslakRozet yazi={k.taslakYazi} />}
      {steady && k.odaVar && !k.odaSatisVar && (
        <Room>
          <Note style={parts.bold}>{BLANK}</Note>
        </Room>
      )}
      {steady && !k.taslak && (
        <Room>
          <TaslakRozet yazi={BLANK} />
        </Room>
      )}
      {bagliId && (
        <BagliSatir
          b={k.bagli}
          ayir={() => d({ tur: 'ayir', id: bagliId })}
          bagla={() => d({ tur: 'bagla', id: bagliId })}
          duzenle={() => d({ tur: 'sayfaAc', id: bagliId, alan: 'alis' })}
        />
      )}
    </Kart>
  );
}

/** A product's place while its rules can't be edited. */
export function GunlukKartBos({ ad }: { ad: string }) {
  const fr = useFR();
  return (
    <Kart style={[styles.card, styles.empty]}>
      <Header ad={ad} />
      <View style={[styles.box, styles.dashed, { borderColor: fr.cizgi }]}>
        <Metin renk="soluk" style={[RAKAM, styles.centred, { fontSize: 25 }]}>
          —
        </Metin>
      </View>
    </Kart>
  );
}

function Room({ children }: { children: ReactNode }) {
  return (
    <View aria-hidden style={styles.unseen}>
      {children}
    </View>
  );
}

/** Large text needs a line each for name and badge on a phone that gives it less width than this. */
const TWO_LINES_UNDER = 290;

// As many lines whatever the badge says: another one would move the step buttons from under the finger.
function Header({ ad, children }: { ad: string; children?: ReactNode }) {
  const fr = useFR();
  const { width, fontScale } = useWindowDimensions();
  const inTwo = width / fontScale < TWO_LINES_UNDER;
  return (
    <View style={inTwo ? styles.twoLines : [parts.row, styles.header]}>
      <View style={[styles.names, !inTwo && parts.fill]}>
        <FittingText style={[parts.name, parts.shrink, { fontSize: 19, color: fr.ad }]}>{ad}</FittingText>
        <Note maxFontSizeMultiplier={OLCEK}>alış</Note>
      </View>
      {children ? <View style={!inTwo && styles.badge}>{children}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 12, gap: 8 },
  // The thicker border takes its room from the padding, so that nothing inside moves.
  draft: { borderWidth: 1.5, padding: 11.5 },
  unseen: { opacity: 0 },
  empty: { opacity: 0.75 },
  header: { minHeight: 26 },
  twoLines: { gap: 4 },
  names: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  badge: { maxWidth: '52%' },
  main: { minHeight: 58, flexDirection: 'row' },
  step: { flexDirection: 'column', gap: 0, paddingHorizontal: 2 },
  box: { minHeight: 58, justifyContent: 'center', borderWidth: 1.5, borderRadius: 12, paddingHorizontal: 4 },
  dashed: { borderStyle: 'dashed' },
  corner: { position: 'absolute', top: 3, right: 3 },
  sell: { justifyContent: 'center' },
  centred: { textAlign: 'center' },
  right: { textAlign: 'right' },
});
