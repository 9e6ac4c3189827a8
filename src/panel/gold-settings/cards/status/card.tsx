import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AltinAyarDurumu } from '@/core/gold/replies/status';
import { saatYaz, yasYaz } from '@/core/gold/texts';
import { ToolButton } from '@/panel/gold-settings/kit/button';
import { Ayrac, Kart, Strip } from '@/panel/gold-settings/kit/card';
import { useFR } from '@/panel/gold-settings/kit/colors';
import { Simge } from '@/panel/gold-settings/kit/icon';
import { parts } from '@/panel/gold-settings/kit/parts';
import { Metin, Note } from '@/panel/gold-settings/kit/words';
import { type SettledView, useAltinAyar } from '@/panel/gold-settings/provider/context';
import { kuralHatasiMetni } from '@/panel/gold-settings/provider/screen-context';
import { durumBasligi, hasEtiketi, yalinHasBlogu } from '@/panel/gold-settings/view/main/status';
import { useNow } from '@/ui/use-now';
import { HasBlok } from './has';
import { YuvarlamaGrubu } from './rounding';

/** Which source is on air, the has that everything follows, and the ways to the history and the source. */
export function DurumKarti() {
  const { durum, v } = useAltinAyar();
  if (!durum) return null;
  return (
    <Kart role="group" aria-label="Yayın durumu ve kaynak">
      {v ? <FullForm durum={durum} v={v} /> : <ReducedForm durum={durum} />}
      <AltDugmeler />
    </Kart>
  );
}

function FullForm({ durum, v }: { durum: AltinAyarDurumu; v: SettledView }) {
  const fr = useFR();
  const now = useNow();
  // The label trusts a has unless told otherwise; this line doubts it unless told otherwise.
  const staleSince = durum.kaynak?.hamTaze === true ? Number.NaN : Date.parse(durum.kaynak?.hamZamani ?? '');
  return (
    <>
      <Header durum={durum} title={v.durumBaslik}>
        <Note>{v.durumAlt}</Note>
        {v.esitlemeVar && (
          <View style={styles.checked}>
            <Simge ad="tamam" boyut={14} renk={fr.yesil} />
            <Note renk="yesil" style={[parts.shrink, styles.said]}>
              {v.esitlemeYazi}
            </Note>
          </View>
        )}
        <Warning renk="kirmizi" text={kuralHatasiMetni(durum)} />
        {durum.yayinDurdu && <YayinDurdu metin={durum.yayinDurdu.metin} />}
        {Number.isFinite(staleSince) && (
          <Warning renk="kirmizi" text={`Has fiyatı ${yasYaz(staleSince, now)} geldi`} />
        )}
        <Warning renk="altin" text={v.genelCakisma} />
        <Warning renk="altin" text={v.eskiTaslakYazi} />
      </Header>
      <Ayrac />
      <HasBlok
        etiket={v.hasEtiket}
        alis={v.hasAlis}
        satis={v.hasSatis}
        alt={v.hasKaynakYazi}
        erisim={v.hasEtiketErisim}
      />
      <Ayrac />
      <YuvarlamaGrubu v={v} />
    </>
  );
}

function ReducedForm({ durum }: { durum: AltinAyarDurumu }) {
  const { duzenlenemez, sessiz } = useAltinAyar();
  const now = useNow();
  const { kaynak } = durum;
  const mod = durum.mod ?? 'oda';
  const has = yalinHasBlogu(kaynak, mod);
  return (
    <>
      <Header durum={durum} title={durumBasligi(mod)}>
        <Warning renk="kirmizi" text={duzenlenemez} />
        {durum.yayinDurdu && <YayinDurdu metin={durum.yayinDurdu.metin} />}
      </Header>
      {has && (
        <>
          <Ayrac />
          <HasBlok
            etiket={hasEtiketi(mod, saatYaz(kaynak?.hamZamani, now), kaynak?.hamTaze !== false && !sessiz)}
            {...has}
          />
        </>
      )}
    </>
  );
}

function Header({ durum, title, children }: { durum: AltinAyarDurumu; title: string; children: ReactNode }) {
  const fr = useFR();
  const { durumZamani, sessiz } = useAltinAyar();
  const now = useNow();
  const dot = durum.mod === 'kendi' ? '#2f8f5b' : durum.mod === 'manuel' ? fr.c.down : '#a07c1f';
  return (
    <View style={styles.lines}>
      <View style={parts.row}>
        <View style={[styles.dot, { backgroundColor: dot }]} />
        <Metin role="heading" style={[parts.fill, styles.title]}>
          {title}
        </Metin>
      </View>
      <View style={[styles.lines, styles.underTitle]}>
        {children}
        {sessiz && (
          <Warning
            renk="kirmizi"
            text={`Sunucuya ulaşılamıyor · fiyatlar ${saatYaz(durumZamani, now)} itibarıyla`}
          />
        )}
      </View>
    </View>
  );
}

function Warning({ renk, text }: { renk: 'kirmizi' | 'altin'; text: string | null }) {
  if (!text) return null;
  return (
    <Note renk={renk} style={styles.said}>
      {text}
    </Note>
  );
}

const YayinDurdu = ({ metin = 'Fiyat yayını durduruldu' }: { metin?: string }) => (
  <Strip accessible role="alert" look="alarm" icon="uyari" style={styles.banner}>
    <Note renk="kirmizi" style={[parts.fill, parts.bold]}>
      {metin}
    </Note>
  </Strip>
);

function AltDugmeler() {
  const { rol, durum, setAcikSayfa } = useAltinAyar();
  const kaynak = durum?.mod === 'kendi' ? 'kendi kaynağımız' : durum?.mod === 'manuel' ? 'manuel' : 'oda';
  return (
    <View style={parts.row}>
      <ToolButton
        label="Geçmiş"
        icon="gecmis"
        arrow="sag"
        spoken="Fiyat ayarı geçmişi"
        onPress={() => setAcikSayfa('gecmis')}
        style={parts.fill}
      />
      {rol === 'super' && (
        <ToolButton
          label="Kaynak"
          icon="kaynak"
          arrow="sag"
          spoken={`Fiyat kaynağı: ${kaynak}, değiştir`}
          onPress={() => setAcikSayfa('kaynak')}
          style={parts.fill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 3 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  title: { fontSize: 16, fontWeight: '700' },
  underTitle: { marginLeft: 18 },
  checked: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  said: { fontWeight: '600' },
  banner: { marginVertical: 3 },
});
