import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { hikayeHakYazi } from '@/core/members/packages';
import type { Hikaye } from '@/core/stories/feed';
import { sayiYaz } from '@/core/text/numbers';
import { Heading } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, TextLink } from '@/panel/kit/text';
import { useNow } from '@/ui/use-now';
import { HikayeGorselPaylas } from './share-dialog';
import { InviteCard, NewStoryTile, StoryTile } from './tiles';
import { type HikayelerimVerisi, useHikayelerim } from './use-stories';

interface Props {
  /** The package allows stories. */
  acik: boolean;
  veri: ReturnType<typeof useHikayelerim>;
  yeniKutu?: boolean;
  hakSatiri?: boolean;
}

/** The shop's latest stories with their counters. */
export function HikayeSirasi({ acik, veri, yeniKutu = false, hakSatiri = false }: Props) {
  const [chosen, setChosen] = useState<Hikaye | null>(null);
  if (!acik)
    return (
      <InviteCard
        title="Hikâye paylaşımı paketinde yok"
        text="Hikâyeler uygulamanın en üstünde, fiyatların hemen üzerinde 24 saat görünür. Bilgi için bize yaz."
      />
    );
  const { liste, okunamadi, yenile } = veri;
  const empty = liste?.length === 0;
  return (
    <View style={styles.block}>
      <Head veri={veri} hakSatiri={hakSatiri} />
      {empty && !yeniKutu ? (
        <InviteCard
          dashed
          title="Henüz hikâye paylaşmadın"
          text="Yeni ürün, kampanya, stok — 24 saat fiyatların hemen üstünde görünür. Kaç kişinin gördüğünü buradan izlersin."
        />
      ) : liste || yeniKutu ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tiles}>
          {yeniKutu && <NewStoryTile />}
          {liste?.map((h) => (
            <StoryTile key={h.id} h={h} onShare={() => setChosen(h)} />
          ))}
          {empty && (
            <View style={styles.hint}>
              <Muted>
                Yeni ürün, kampanya, stok — 24 saat fiyatların hemen üstünde. Kaç kişinin gördüğünü buradan
                izle.
              </Muted>
            </View>
          )}
        </ScrollView>
      ) : (
        !okunamadi && <Muted>Yükleniyor…</Muted>
      )}
      {okunamadi && (
        <TextLink label="Hikâyeler alınamadı. Tekrar denemek için dokun." tone="down" onPress={yenile} />
      )}
      {chosen && <HikayeGorselPaylas key={chosen.id} h={chosen} kapat={() => setChosen(null)} />}
    </View>
  );
}

function Head({ veri: { hak, sayac }, hakSatiri }: { veri: HikayelerimVerisi; hakSatiri: boolean }) {
  const now = useNow();
  const quota = hakSatiri ? hikayeHakYazi(hak, now) : null;
  const counts = [
    sayac?.yayinda && `${sayiYaz(sayac.yayinda)} yayında`,
    sayac?.bitti && `${sayiYaz(sayac.bitti)} bitti`,
  ];
  return (
    <View style={panelStyles.row}>
      <Heading>HİKÂYELERİM</Heading>
      <PanelText
        tone={quota?.dolu ? 'down' : quota?.sinirsiz ? 'goldDim' : 'inkDim'}
        numberOfLines={quota ? 2 : 1}
        style={styles.aside}
      >
        {quota?.metin ?? counts.filter(Boolean).join(' · ')}
      </PanelText>
    </View>
  );
}

/** For a package that has stories but no showcase. */
export function VitrinHikayeleri() {
  const veri = useHikayelerim(true);
  return <HikayeSirasi acik veri={veri} yeniKutu hakSatiri />;
}

const styles = StyleSheet.create({
  block: { gap: 10 },
  aside: { flex: 1, fontSize: 12, textAlign: 'right' },
  tiles: { gap: 10 },
  hint: { width: 180, alignSelf: 'center' },
});
