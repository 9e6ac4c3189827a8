import { StyleSheet } from 'react-native';
import { durumSatiri } from '@/core/bill/closed-spreads';
import { taslakKur } from '@/core/bill/closed-spreads-draft';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, TextLink } from '@/panel/kit/text';
import { Announced } from '@/ui/accessibility/announced';
import { Card } from '@/ui/card';
import { SwitchRow } from '@/ui/controls/switch-row';
import { Icon } from '@/ui/icon';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { EditorSheet } from '../editor-sheet';
import { SpreadRow } from './row';
import { BASLIK, tonRengi, zamanYaz } from './texts';
import { type MakasSayfasiProps, useEditor } from './use-editor';

const ICONS = { isletme: 'moon', ara: 'pause-circle-outline', oda: 'sunny-outline' } as const;

export function MakasSayfasi(props: MakasSayfasiProps) {
  const { saltOkunur, kapat } = props;
  const { colors } = useTheme();
  const { taban, acik, taslak, mesaj, changed, fault, mesgul, edit, kaydet } = useEditor(props);
  const locked = saltOkunur || mesgul;
  const { metin, ton } = durumSatiri(taban);
  const tone = tonRengi(ton);
  const { guncelleme, kapanis } = taban;
  return (
    <EditorSheet
      caption="PANEL · PANONUZ VE HIZLI HESAP"
      title={BASLIK}
      onClose={kapat}
      result={mesaj ?? (fault ? { tur: 'kotu', metin: fault } : null)}
      save={saltOkunur ? null : { busy: mesgul, changed, faulty: fault !== null, run: kaydet }}
      notes={[
        guncelleme &&
          `Son değişiklik: ${zamanYaz(guncelleme.zaman)}${guncelleme.kim ? ` · ${guncelleme.kim}` : ''}`,
        kapanis && `Oda fiyatlarının zamanı: ${zamanYaz(kapanis)}`,
      ]}
    >
      <Announced
        text={metin}
        style={[panelStyles.row, styles.status, { backgroundColor: `${colors[tone]}18` }]}
      >
        <Icon name={ICONS[ton]} size={20} color={colors[tone]} />
        <Muted tone={tone} style={[panelStyles.grow, panelStyles.bold]}>
          {metin}
        </Muted>
      </Announced>
      <Muted>
        Oda'nın fiyat yayını kapalıyken (fiyat saatleri dışında: Pazar, akşam ve Cumartesi öğleden sonra)
        panonuz ve Hızlı Hesap'ınız Oda'nın son kapanışına buradaki makası ekler; Oda yayını açılınca
        kendiliğinden Oda fiyatına döner. Müşteri panoda bu fiyatları
        <Muted style={panelStyles.bold}> “işletmenin kendi fiyatı”</Muted> yazısıyla görür — Oda fiyatı olarak
        gösterilmez. Fark yalnız makası açar ve ürünün Oda fiyatının en fazla %5'i olabilir. Fiyat Arası'nda
        (Oda yayını durdurulduğunda) uygulanmaz; uygulamadaki genel fiyat tablosu değişmez.
      </Muted>
      <Muted>
        Her ürün ayrı ayarlanır: Çeyrek'e verdiğiniz fark Yarım'a, Ata'ya verdiğiniz fark Beşli'ye
        kendiliğinden geçmez. Hızlı Hesap'ta uygulanması için uygulamanın güncel olması gerekir
        (çalışanlarınızınki de).
      </Muted>
      {!taban.tvPanosu && (
        <Muted tone="ink">
          {taban.tvNeden === 'gorunurluk'
            ? "Panonuz şu an bu fiyatı gösteremiyor (işletmeniz rehberde görünmüyor): makasınız yalnız Hızlı Hesap'ınızda uygulanır."
            : "TV panosu Premium pakette: makasınız şu an yalnız Hızlı Hesap'ınızda uygulanır."}
        </Muted>
      )}
      {saltOkunur && (
        <Muted tone="down">Vekaleten girişte yalnız görüntülenir; kaydı kuyumcunun kendisi yapar.</Muted>
      )}
      <Card look={acik ? 'gold' : 'plain'}>
        <SwitchRow
          label="Kapalı saatlerde makasımı uygula"
          detail="Anahtar kapalıysa panonuz ve Hızlı Hesap'ınız her zaman Oda fiyatını gösterir."
          value={acik}
          disabled={locked}
          onChange={(on) => edit(() => ({ acik: on }))}
        />
      </Card>
      <Caption role="heading" tone="goldDim">
        {`ÜRÜN · ODA'NIN ${taban.yayinDurumu === 'kapali' ? 'SON KAPANIŞI' : 'ŞU ANKİ FİYATI'}`}
      </Caption>
      {taban.satirlar.map((satir) => (
        <SpreadRow
          key={satir.code}
          satir={satir}
          kural={taslak[satir.code]}
          kayitli={taban.kurallar[satir.code]}
          saltOkunur={locked}
          onChange={(yon, deger) =>
            edit(({ taslak: draft }) => ({
              taslak: { ...draft, [satir.code]: { ...draft[satir.code], [yon]: deger } },
            }))
          }
        />
      ))}
      {!saltOkunur && (
        <TextLink
          label="Tüm farkları sıfırla"
          disabled={mesgul}
          style={styles.reset}
          onPress={() => edit(() => ({ taslak: taslakKur({ kurallar: {} }) }))}
        />
      )}
    </EditorSheet>
  );
}

const styles = StyleSheet.create({
  status: { borderRadius: 14, padding: 12 },
  reset: { alignSelf: 'center' },
});
