import { StyleSheet, Text, View } from 'react-native';
import type { PiyasaVerisi } from '@/core/api/market';
import { rozetMetni } from '@/core/market/freshness';
import { DIGER_GRUP } from '@/core/market/rows';
import { agSeridi, durumSatiri, type PiyasaEkrani, piyasaDipnotu, piyasaEkrani } from '@/core/market/state';
import { useApp } from '@/shell/state/use-app';
import { Announced } from '@/ui/accessibility/announced';
import { Icon, type IconName } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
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
  return jewelerToken && <List key={jewelerToken} jeton={jewelerToken} />;
}

function List({ jeton }: { jeton: string }) {
  const { colors } = useTheme();
  const { durum, now, active } = usePiyasa(jeton);
  const view = piyasaEkrani(durum, now, active);
  const { mesaj, soluk, sinirli: limited, beklemeMetni } = view;
  return (
    <>
      <MarketStatus {...durumSatiri(view)} colors={colors} />
      {mesaj === null && durum.alinan ? (
        <Groups veri={durum.alinan.veri} view={view} />
      ) : (
        // The countdown is not read out.
        <Announced text={limited ? null : mesaj} style={styles.empty}>
          <Text style={[styles.mesaj, { color: colors.inkFaint }]}>{mesaj}</Text>
        </Announced>
      )}
      {mesaj === null && soluk && (
        <Announced text={agSeridi(durum)}>
          <Strip icon="cloud-offline-outline" color={colors.down} text={agSeridi(durum)} />
        </Announced>
      )}
      {mesaj === null && limited && (
        <Strip
          icon="time-outline"
          color={colors.inkDim}
          text={beklemeMetni}
          spoken="Çok sık yenilendi; biraz sonra yeniden denenecek. Son alınan değerler gösteriliyor."
        />
      )}
      <Text style={[styles.footnote, { color: colors.inkFaint }]}>{piyasaDipnotu(view)}</Text>
    </>
  );
}

function Groups({ veri, view: { ozet, soluk } }: { veri: PiyasaVerisi; view: PiyasaEkrani }) {
  const { buyukYazi } = useApp();
  const { colors } = useTheme();
  const otherOpen = useStore(digerGrupAcik);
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
                acik={otherOpen}
                sayi={kalemler.length}
                onDegistir={digerGrubuCevir}
              />
            )}
            {(!acilir || otherOpen) &&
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

interface StripProps {
  icon: IconName;
  color: string;
  text: string;
  spoken?: string;
}

function Strip({ icon, color, text, spoken }: StripProps) {
  return (
    <View accessible role="group" aria-label={spoken ?? text} style={styles.strip}>
      <Icon name={icon} size={16} color={color} />
      <Text style={[styles.stripText, { color }]}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { paddingVertical: 56, paddingHorizontal: 20 },
  mesaj: { fontSize: 14.5, lineHeight: 21, textAlign: 'center' },
  strip: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 7 },
  stripText: {
    flexShrink: 1,
    fontSize: 12.5,
    lineHeight: 18,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
  },
  footnote: { fontSize: 11, lineHeight: 16, textAlign: 'center', paddingHorizontal: 12 },
});
