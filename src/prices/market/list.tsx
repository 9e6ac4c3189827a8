import { StyleSheet, Text, View } from 'react-native';
import type { PiyasaVerisi } from '@/core/api/market';
import { rozetMetni } from '@/core/market/freshness';
import { DIGER_GRUP } from '@/core/market/rows';
import { agSeridi, durumSatiri, type PiyasaEkrani, piyasaDipnotu, piyasaEkrani } from '@/core/market/state';
import { useApp } from '@/shell/state/use-app';
import { Announced } from '@/ui/accessibility/announced';
import { Icon, type IconName } from '@/ui/icon';
import { useStore } from '@/ui/use-store';
import { GrupBasligi } from './group-header';
import { SatirIc } from './row';
import { MarketStatus } from './status';
import { digerGrubuCevir, digerGrupAcik } from './store';
import { usePiyasa } from './use-market';

/** The live market page of the prices tab, for signed-in jewelers. */
export function PiyasaListesi() {
  const { jewelerToken } = useApp();
  // Another account gets a list of its own, without a trace of the last one's.
  return jewelerToken && <Liste key={jewelerToken} jeton={jewelerToken} />;
}

function Liste({ jeton }: { jeton: string }) {
  const { colors } = useApp();
  const { durum, simdi, etkin } = usePiyasa(jeton);
  const ekran = piyasaEkrani(durum, simdi, etkin);
  const { mesaj, soluk, sinirli, beklemeMetni } = ekran;
  return (
    <>
      <MarketStatus {...durumSatiri(ekran)} colors={colors} />
      {mesaj === null && durum.alinan ? (
        <Gruplar veri={durum.alinan.veri} ekran={ekran} />
      ) : (
        // The countdown is not read out.
        <Announced text={sinirli ? null : mesaj} style={styles.bos}>
          <Text style={[styles.mesaj, { color: colors.inkFaint }]}>{mesaj}</Text>
        </Announced>
      )}
      {mesaj === null && soluk && (
        <Announced text={agSeridi(durum)}>
          <Serit simge="cloud-offline-outline" renk={colors.down} metin={agSeridi(durum)} />
        </Announced>
      )}
      {mesaj === null && sinirli && (
        <Serit
          simge="time-outline"
          renk={colors.inkDim}
          metin={beklemeMetni}
          okunan="Çok sık yenilendi; biraz sonra yeniden denenecek. Son alınan değerler gösteriliyor."
        />
      )}
      <Text style={[styles.dipnot, { color: colors.inkFaint }]}>{piyasaDipnotu(ekran)}</Text>
    </>
  );
}

function Gruplar({ veri, ekran: { ozet, soluk } }: { veri: PiyasaVerisi; ekran: PiyasaEkrani }) {
  const { colors, buyukYazi } = useApp();
  const digerAcik = useStore(digerGrupAcik);
  const { gruplar, eskiSema } = veri;
  return (
    <View>
      {gruplar.map(({ id, ad, kalemler }, i) => {
        const acilir = !eskiSema && id === DIGER_GRUP && gruplar.length > 1;
        return (
          <View key={id}>
            {!eskiSema && (
              <GrupBasligi
                ad={ad}
                colors={colors}
                ilk={i === 0}
                acilir={acilir}
                acik={digerAcik}
                sayi={kalemler.length}
                onDegistir={digerGrubuCevir}
              />
            )}
            {(!acilir || digerAcik) &&
              kalemler.map((kalem) => (
                <SatirIc
                  key={kalem.id}
                  k={kalem}
                  grup={id}
                  colors={colors}
                  soluk={soluk}
                  rozet={rozetMetni(ozet.yaslar.get(kalem.id) ?? null, ozet.enTaze, ozet.durumYasi)}
                  buyuk={buyukYazi}
                />
              ))}
          </View>
        );
      })}
    </View>
  );
}

interface SeritProps {
  simge: IconName;
  renk: string;
  metin: string;
  okunan?: string;
}

function Serit({ simge, renk, metin, okunan }: SeritProps) {
  return (
    <View accessible role="group" aria-label={okunan ?? metin} style={styles.serit}>
      <Icon name={simge} size={16} color={renk} />
      <Text style={[styles.seritYazi, { color: renk }]}>{metin}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bos: { paddingVertical: 56, paddingHorizontal: 20 },
  mesaj: { fontSize: 14.5, lineHeight: 21, textAlign: 'center' },
  serit: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 7 },
  seritYazi: {
    flexShrink: 1,
    fontSize: 12.5,
    lineHeight: 18,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
  },
  dipnot: { fontSize: 11, lineHeight: 16, textAlign: 'center', paddingHorizontal: 12 },
});
