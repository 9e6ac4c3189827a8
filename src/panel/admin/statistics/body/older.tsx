import { StyleSheet, View } from 'react-native';
import { isRecord } from '@/core/base/readers';
import { Muted } from '@/panel/kit/text';
import { useTheme } from '@/ui/theme';
import { useNow } from '@/ui/use-now';
import { AltinGunuSatirlari } from '../charts/gold-days';
import { SurumDagilimi } from '../charts/versions';
import { acanlarYazi, adet, eskiOlcumGunu, type IstatistikOlcumu, kurulum, olcumZamani } from '../history';
import { istYuzde } from '../numbers';
import { FigureBox, IstatistikSatir, IstEtiket, Note, Ruled } from '../pieces';
import { Hero, HeroLine, Measured } from './hero';
import { RecentOlder } from './recent';

interface Props {
  veri: IstatistikOlcumu;
  onceki?: IstatistikOlcumu;
  gecmis: IstatistikOlcumu[];
}

/** The body for a measurement without a readable detailed block. Its numbers are plain digits. */
export function OlderSummary({ veri, onceki, gecmis }: Props) {
  const { colors } = useTheme();
  const now = useNow();
  const installs = kurulum(veri);
  const week = adet(veri.cihazHafta) || adet(veri.haftaAktif);
  const allowing = adet(veri.toplamCihaz);
  const share = (count: unknown) => `%${istYuzde(adet(count), installs)}`;
  const plain = (count: unknown) => String(adet(count));
  const byPlatform = veri.cihazIos !== undefined || veri.cihazAndroid !== undefined;

  return (
    <View style={styles.body}>
      {!!veri.v2 && (
        <Muted tone="down">
          Bu ölçümde cihaz kayıtları okunamadı — yalnız temel sayılar var. Ayrıntılı görünüm için ↻ Yenile.
        </Muted>
      )}
      <Hero
        label="TOPLAM KURULUM"
        count={installs}
        change={onceki ? installs - kurulum(onceki) : null}
        write={String}
      >
        <HeroLine>
          uygulamayı açmış cihaz{onceki && ` · ${olcumZamani(onceki.guncellendi, now)} ölçümüne göre`}
        </HeroLine>
        <Measured at={veri.guncellendi} now={now} />
      </Hero>

      {byPlatform && (
        <>
          <IstEtiket ilk>CİHAZLAR</IstEtiket>
          <View style={styles.boxes}>
            <FigureBox figure={plain(veri.cihazIos)} label={`🍏 iPhone · ${share(veri.cihazIos)}`} />
            <FigureBox figure={plain(veri.cihazAndroid)} label={`🤖 Android · ${share(veri.cihazAndroid)}`} />
          </View>
        </>
      )}

      <IstEtiket ilk={!byPlatform}>KULLANIM</IstEtiket>
      <View style={styles.boxes}>
        <FigureBox
          figure={plain(adet(veri.cihazBugun) || veri.bugunAktif)}
          label={acanlarYazi(eskiOlcumGunu(veri.guncellendi, now))}
        />
        <FigureBox figure={plain(week)} label="son 7 günde açtı" />
        <FigureBox figure={share(week)} label="haftalık aktiflik" />
      </View>

      <IstEtiket>BİLDİRİM İZNİ</IstEtiket>
      <IstatistikSatir
        etiket="🔔 İzin veren cihaz"
        deger={`${allowing}  (${share(allowing)})`}
        fark={onceki && allowing - adet(onceki.toplamCihaz)}
      />
      <IstatistikSatir etiket="📣 Genel bildirim açık" deger={plain(veri.duyuruAcik)} />
      <IstatistikSatir etiket="📈 Fiyat bildirimi açık" deger={plain(veri.fiyatAcik)} />
      <Note>
        İzin veren cihazlar · iPhone: {plain(veri.ios)} · Android: {plain(veri.android)}
      </Note>

      {isRecord(veri.altinGunu) && (
        <Ruled>
          <IstEtiket ilk>ALTIN GÜNÜ · SON 30 GÜNDE AÇAN CİHAZLAR</IstEtiket>
          <AltinGunuSatirlari ag={veri.altinGunu} />
        </Ruled>
      )}
      <SurumDagilimi surumler={veri.surumler} etiketRengi={colors.ink} />
      <RecentOlder gecmis={gecmis} now={now} />
    </View>
  );
}

const styles = StyleSheet.create({ body: { gap: 8 }, boxes: { flexDirection: 'row', gap: 8 } });
