// What live and manual rows have in common.

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { dovizTanimi } from '@/core/rates/currencies';
import { hamSaglam } from '@/core/rates/manual';
import { ciftYaz, type KurYaDaYok } from '@/core/rates/spreads';
import { unbroken } from '@/core/text/unbroken';
import { fixed } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, TextLink } from '@/panel/kit/text';
import { useTheme } from '@/ui/theme';
import { disaridanDegisti, kipDestegi, kipi, kisaAd, uzunAd } from '../checks';
import { type Kod, sonDegisiklikYazi } from '../draft';
import type { EditorProps } from '../editor';
import { KipEtiketi, KipSecici } from './inputs';

export type RowProps = EditorProps & { kod: Kod };

/** A row's frame and head. `main` makes it stand out. */
export function Row(props: RowProps & { main?: boolean; right?: ReactNode; children: ReactNode }) {
  const { editor, editing, writing, readOnly, kod, main, right, children } = props;
  const { colors } = useTheme();
  const tanim = dovizTanimi(kod);
  const kip = kipDestegi(editing.kayit) && kipi(editing, kod);
  const borderColor = disaridanDegisti(editing, kod) ? colors.down : main ? `${fixed.gold}88` : colors.hair;
  return (
    <View
      testID={`kur-${kod}`}
      style={[rowStyles.frame, { borderColor, borderWidth: main ? 1.5 : 1, backgroundColor: colors.appBg }]}
    >
      <View style={styles.head}>
        <View aria-hidden style={[styles.disc, { backgroundColor: tanim?.renk ?? fixed.gold }]}>
          <PanelText allowFontScaling={false} style={styles.symbol}>
            {tanim?.simge ?? '?'}
          </PanelText>
        </View>
        <View style={styles.names}>
          <View style={styles.name}>
            <PanelText tone="accent" style={panelStyles.rowTitle}>
              {kisaAd(kod)}
            </PanelText>
            {kip && editing.kapsam === 'kuyumcu' && <KipEtiketi kip={kip} />}
          </View>
          <PanelText tone="inkDim" numberOfLines={1} style={panelStyles.rowDetail}>
            {tanim?.alt}
          </PanelText>
        </View>
        {right}
      </View>
      {kip && editing.kapsam === 'admin' && (
        <KipSecici
          kurAd={uzunAd(kod)}
          deger={kip}
          sec={(hedef) => editor.kipSec(kod, hedef)}
          kilitli={readOnly || writing !== null}
        />
      )}
      {children}
    </View>
  );
}

/** What is on air, or will be after saving. */
export function Footer({ edited, children }: { edited: boolean; children: ReactNode }) {
  const { colors } = useTheme();
  return (
    <View accessible style={[styles.footer, { borderTopColor: colors.hair }]}>
      <PanelText tone={edited ? 'goldDim' : 'inkFaint'} style={rowStyles.caption}>
        {edited ? 'KAYDEDİNCE' : 'YAYINDA'}
      </PanelText>
      {children}
    </View>
  );
}

export function DisaridanUyarisi({ editor, editing, kod }: RowProps) {
  const { colors } = useTheme();
  const { kayit, kapsam } = editing;
  if (!disaridanDegisti(editing, kod)) return null;
  const son = sonDegisiklikYazi(kayit.kodSon[kod] ?? kayit.sonDegisiklik, kapsam);
  return (
    <View style={[styles.notice, { backgroundColor: `${colors.down}1a` }]}>
      <Muted tone="down">
        Siz düzenlerken bu kur değiştirildi{son ? ` — ${son}` : ''}. Bu hâliyle kaydedilemez.
      </Muted>
      <TextLink label="Güncel hâlini al" onPress={() => editor.satiriGuncelle(kod)} />
    </View>
  );
}

/** Asks for attention, and blocks nothing. */
export function Caution({ text }: { text: string }) {
  return (
    <View style={[styles.notice, styles.caution]}>
      <Muted style={rowStyles.amber}>⚠ {text}</Muted>
    </View>
  );
}

export function ProviderLine({ ham }: { ham: KurYaDaYok }) {
  if (!ham) return null;
  const cift = unbroken(ciftYaz(ham));
  if (!hamSaglam(ham)) return <Muted tone="down">Sağlayıcı verisi tutarsız: {cift}</Muted>;
  return <Muted tone="inkFaint">Sağlayıcı verisi (yalnız bilgi): {cift}</Muted>;
}

export const rowStyles = StyleSheet.create({
  frame: { borderWidth: 1, borderRadius: 14, padding: 10, gap: 10 },
  sides: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  caption: { fontSize: 10.5, fontWeight: '700', letterSpacing: 0.8 },
  pair: { fontSize: 17, fontWeight: '700', fontVariant: ['tabular-nums'] },
  word: { fontSize: 13, fontWeight: '600' },
  amber: { color: fixed.amber },
});

const styles = StyleSheet.create({
  head: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', alignItems: 'center', gap: 8 },
  disc: { width: 34, height: 34, borderRadius: 17, alignItems: 'center', justifyContent: 'center' },
  symbol: { color: '#ffffff', fontSize: 14, fontWeight: '700' },
  names: { flexGrow: 1 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 8,
    borderTopWidth: 1,
    paddingTop: 8,
  },
  notice: { borderRadius: 10, paddingHorizontal: 10, paddingVertical: 7 },
  caution: { backgroundColor: `${fixed.amber}1f` },
});
