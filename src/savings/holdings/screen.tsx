import { useFocusEffect } from 'expo-router';
import { ScrollView, StyleSheet, View } from 'react-native';
import { quietly } from '@/core/base/async';
import { onReturn } from '@/platform/lifecycle/app-state';
import { useAltBarPayi } from '@/shell/frame/tab-bar';
import { dunkuKapanislar, useDunkuKapanis } from '@/shell/live/yesterday-closings';
import { WhileFocused } from '@/shell/state/while-focused';
import { Button } from '@/ui/controls/button';
import { Caption } from '@/ui/text/caption';
import { useToday } from '@/ui/use-now';
import { BirikimHedefi } from '../goal/card';
import { ReadFailed } from '../kit/read-failed';
import { layout, Words } from '../kit/texts';
import { useFiyatlar } from '../kit/use-prices';
import { useSaved } from '../kit/use-saved';
import { birikimDeposu } from '../stores';
import { dovizVarlikMi, kalemleriOku } from '../valuation';
import { SummaryBand } from './band';
import { VarlikSayfasi } from './editor';
import { EmptySavings, ValuationNotes } from './notes';
import { VarlikSatiri } from './row';
import { portfoyOzeti } from './summary';
import { BirikimAraclari } from './tools';
import { type PortfoyKaydet, useHoldingEditor } from './use-editor';

const SECTIONS = [
  { sekme: 'altin', title: 'ALTINLARIM', add: 'Altın ekle' },
  { sekme: 'doviz', title: 'DÖVİZ · GÜMÜŞ', add: 'Döviz ya da gümüş ekle' },
] as const;

/** The tab stays mounted for days and never polls: it asks for what is due whenever it comes into sight. */
function renewWhileFocused() {
  const renew = () => quietly(dunkuKapanislar());
  renew();
  return onReturn(renew);
}

export function Portfoy() {
  useFocusEffect(renewWhileFocused);
  return (
    <WhileFocused>
      <Savings />
    </WhileFocused>
  );
}

function Savings() {
  const saved = useSaved(birikimDeposu);
  const fiyatlar = useFiyatlar(useToday());
  const dunku = useDunkuKapanis();
  const bottom = useAltBarPayi() + 30;
  const portfoyKaydet: PortfoyKaydet = (apply) => saved.save(() => birikimDeposu.change(apply));
  const editor = useHoldingEditor(fiyatlar.products, portfoyKaydet);
  const { formuAc, silOnayi } = editor;
  const kalemler = kalemleriOku(saved.value ?? []);
  const ozet = kalemler.length > 0 ? portfoyOzeti(kalemler, fiyatlar, dunku) : null;
  const held = {
    altin: kalemler.filter(({ code }) => !dovizVarlikMi(code)),
    doviz: kalemler.filter(({ code }) => dovizVarlikMi(code)),
  };
  return (
    <View style={layout.fill}>
      <SummaryBand ozet={ozet} />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: bottom }]}
      >
        <BirikimAraclari varlikEkle={() => formuAc(null)} />
        {/* Without the holdings, the goal would claim that nothing has been saved towards it. */}
        {saved.failed ? <ReadFailed saved={saved} /> : <BirikimHedefi deger={ozet ? ozet.deger : 0} />}
        {!saved.value && !saved.failed && <Words style={styles.loading}>Yükleniyor…</Words>}
        {saved.value && !ozet && <EmptySavings />}
        {SECTIONS.filter(({ sekme }) => held[sekme].length > 0).map(({ sekme, title, add }) => (
          <View key={sekme} style={layout.stack}>
            <View style={[layout.row, styles.header]}>
              <Caption role="heading" style={layout.fill}>
                {title}
              </Caption>
              <Button
                label="+ Ekle"
                spoken={add}
                look="text"
                low
                tone="accent"
                onPress={() => formuAc(null, sekme)}
                style={layout.word}
              />
            </View>
            {held[sekme].map((kalem) => (
              <VarlikSatiri
                key={kalem.id}
                kalem={kalem}
                fiyatlar={fiyatlar}
                onEdit={formuAc}
                onDelete={silOnayi}
              />
            ))}
          </View>
        ))}
        {ozet && <ValuationNotes ozet={ozet} dovizVar={held.doviz.length > 0} eski={fiyatlar.eski} />}
      </ScrollView>
      <VarlikSayfasi editor={editor} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { width: '100%', maxWidth: 640, alignSelf: 'center', padding: 14, gap: 12 },
  header: { marginTop: -4, marginBottom: -8, paddingLeft: 4 },
  loading: { textAlign: 'center', paddingVertical: 24 },
});
