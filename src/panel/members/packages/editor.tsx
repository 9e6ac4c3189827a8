import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ALAN_ADI, ALANLAR, PAKETLER, paketAyariCoz } from '@/core/members/packages';
import { kisaZaman } from '@/panel/kit/dates';
import { Bold, NARROW, Note, SaveRow, Section } from '@/panel/kit/pieces';
import { Muted } from '@/panel/kit/text';
import type { PaketAyarCevabi } from './answer';
import { PaketRozet } from './badge';
import { Confirmation } from './confirmation';
import { premiumDusukUyarisi } from './draft';
import { Adimlayici } from './stepper';
import type { PaketTaslagi } from './use-draft';

export function LimitsEditor({ cevap, draft }: { cevap: PaketAyarCevabi; draft: PaketTaslagi }) {
  const narrow = useWindowDimensions().width < NARROW;
  const varsayilan = paketAyariCoz(cevap.varsayilan);
  const uyari = premiumDusukUyarisi(draft.taslak);
  const zaman = kisaZaman(cevap.guncelleme?.zaman);
  return (
    <>
      <Muted>
        Paketin herkese verdiği sınırlar. <Bold>Kapalı</Bold> = özellik yok. Tek bir kuyumcuya fazlası,
        kartındaki <Bold>Ekstra</Bold> bölümünden verilir.
      </Muted>
      {!narrow && (
        <View style={styles.row}>
          {PAKETLER.map((paket) => (
            <View key={paket} style={styles.head}>
              <PaketRozet p={paket} uzun />
            </View>
          ))}
        </View>
      )}
      {ALANLAR.map((alan) => (
        <Section key={alan}>
          <Muted tone="ink">
            <Bold>{ALAN_ADI[alan]}</Bold>
          </Muted>
          <View style={narrow ? styles.stack : styles.row}>
            {PAKETLER.map((paket) => (
              <View key={paket} style={[styles.row, !narrow && styles.half]}>
                {narrow && (
                  <View style={styles.label}>
                    <PaketRozet p={paket} />
                  </View>
                )}
                <Adimlayici
                  alan={alan}
                  paket={paket}
                  deger={draft.taslak[paket][alan]}
                  varsayilan={varsayilan[paket][alan]}
                  kayitli={cevap.ayar[paket][alan]}
                  disabled={draft.mesgul}
                  degistir={(deger) => draft.degistir(paket, alan, deger)}
                />
              </View>
            ))}
          </View>
        </Section>
      ))}
      {uyari !== null && <Note tone="down">{uyari}</Note>}
      {draft.etkilenen ? (
        <Confirmation rows={draft.etkilenen} draft={draft} />
      ) : (
        <SaveRow
          label="Kaydet"
          busyLabel="Denetleniyor…"
          cancelLabel="Geri al"
          busy={draft.mesgul}
          disabled={!draft.degisti}
          onSave={draft.kaydet}
          onCancel={draft.degisti ? draft.geriAl : undefined}
        />
      )}
      {zaman !== null && (
        <Note tone="inkFaint">{`Son değişiklik: ${[zaman, cevap.guncelleme?.kim].filter(Boolean).join(' · ')}`}</Note>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  stack: { gap: 10 },
  half: { flex: 1 },
  head: { flex: 1, alignItems: 'center' },
  label: { width: 104, paddingTop: 9 },
});
