import { StyleSheet, Text, View } from 'react-native';
import { unbrokenFacts } from '@/core/text/unbroken';
import { Announced } from '@/ui/accessibility/announced';
import { Strip } from '../kit/card';
import { useFR } from '../kit/colors';
import { RAKAM } from '../kit/type';
import { type GecisOzeti, gecisOzeti } from './rules/preview';
import { equalisationLine, type Known, ownDataFresh, previewOf } from './rules/sources';

export function Warning({ text }: { text: string }) {
  const fr = useFR();
  return (
    <Announced text={text}>
      <Text style={[styles.line, styles.strong, { color: fr.kirmizi }]}>{text}</Text>
    </Announced>
  );
}

/** What a switch to the own source would do to customers, and what forbids it. */
export function OwnSourceNotes({ known, now }: { known: Known; now: number }) {
  const fr = useFR();
  const ozet = gecisOzeti(previewOf(known));
  const equalised = equalisationLine(known, now);
  return (
    <>
      {ozet && <Summary ozet={ozet} />}
      {equalised && (
        <Text style={[styles.line, styles.strong, { color: equalised.good ? fr.yesil : fr.kirmizi }]}>
          {equalised.text}
        </Text>
      )}
      {known.saglik && !ownDataFresh(known, now) && (
        <Warning text="Kendi kaynağımızdan 15 dakikadır veri gelmiyor; bu durumda geçiş yapılamaz. Piyasa kapalıysa normaldir." />
      )}
    </>
  );
}

function Summary({ ozet: { ayni, baslik, esitlemeYazi, satirlar, hasNotu, neden } }: { ozet: GecisOzeti }) {
  const fr = useFR();
  return (
    <Strip
      accessible
      aria-label={[baslik, esitlemeYazi, ...satirlar, hasNotu, neden]
        .filter(Boolean)
        .join('. ')
        .replaceAll(':.', ':')}
      look={ayni ? 'same' : 'different'}
      icon={ayni ? 'tamam' : 'uyari'}
    >
      <View style={styles.texts}>
        <Text style={[styles.title, { color: ayni ? fr.odaAyniYazi : fr.odaFarkYazi }]}>{baslik}</Text>
        {esitlemeYazi !== '' && <Text style={[styles.line, { color: fr.yazi }]}>{esitlemeYazi}</Text>}
        {satirlar.map((satir) => (
          <Text key={satir} style={[styles.line, RAKAM, { color: fr.rakam }]}>
            {unbrokenFacts(satir)}
          </Text>
        ))}
        {hasNotu !== '' && <Text style={[styles.line, { color: fr.soluk }]}>{hasNotu}</Text>}
        {neden !== '' && <Text style={[styles.line, { color: ayni ? fr.soluk : fr.kirmizi }]}>{neden}</Text>}
      </View>
    </Strip>
  );
}

const styles = StyleSheet.create({
  line: { fontSize: 13.5, lineHeight: 19 },
  strong: { fontWeight: '600' },
  texts: { flex: 1, gap: 3 },
  title: { fontSize: 15, fontWeight: '700' },
});
