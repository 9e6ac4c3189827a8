// What stands above and below the rows of the currency card.

import { StyleSheet, View } from 'react-native';
import { fixed } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { ErrorLink, Muted, PanelText, TextLink } from '@/panel/kit/text';
import { Button } from '@/ui/controls/button';
import { Chip } from '@/ui/controls/chip';
import { SITE } from '@/ui/picture/canvas';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { degisenKodlar, type Editing, kayitEngelli, kipDestegi, sifirlanacakVar, yayinOzeti } from './checks';
import type { EditorProps } from './editor';
import { GOSTERENLER } from './request';
import { rowStyles } from './rows/pieces';

export function aciklama({ kayit, kapsam }: Editing): string {
  if (kapsam === 'kuyumcu')
    return `Canlı kurlarda piyasa fiyatına alış/satış farkı eklenir, ardından istenirse yuvarlanır; elle fiyatlı kurlarda alış ve satışı siz girersiniz. Kayıt hemen yayına girer; uygulama ve ${SITE} bu fiyatı gösterir.`;
  return kipDestegi(kayit)
    ? `Canlı kurlarda piyasa fiyatına fark eklenir, ardından istenirse yuvarlanır; elle fiyatlı kurlarda alış ve satış doğrudan girilir. Biçimi kurun üstündeki düğmeden ya da aşağıdaki toplu düğmelerle seçersiniz. Uygulamadaki ${GOSTERENLER}`
    : `Piyasa fiyatına eklenir, ardından istenirse yuvarlanır; uygulamadaki ${GOSTERENLER}`;
}

export function LockStrip({ text }: { text: string }) {
  const { colors } = useTheme();
  return (
    <View accessible style={[rowStyles.frame, { borderColor: colors.down, gap: 2 }]}>
      <PanelText tone="down" style={panelStyles.rowTitle}>
        Salt okunur
      </PanelText>
      <Muted>{text}</Muted>
    </View>
  );
}

export function StatusBox({ editing, now }: { editing: Editing; now: number }) {
  const { colors } = useTheme();
  const { duzenlendi, lines } = yayinOzeti(editing, now);
  const looks = {
    main: [panelStyles.bold, { color: colors.ink }],
    late: rowStyles.amber,
    hidden: { color: colors.down },
    note: panelStyles.rowDetail,
  };
  const borderColor = duzenlendi ? fixed.gold : colors.hair;
  return (
    <View style={[rowStyles.frame, { borderColor, backgroundColor: colors.appBg, gap: 4 }]}>
      <Caption>ŞU AN YAYINDA</Caption>
      {lines.map(({ kind, text }) => (
        <Muted key={text} style={looks[kind]}>
          {text}
        </Muted>
      ))}
    </View>
  );
}

export function Help({ editing: { kayit, kapsam } }: { editing: Editing }) {
  return (
    <Muted>
      Fark tutarı TL'dir: 0,050 ₺ = 5 kuruş, yani fiyatın son üç hanesinde 50 (49,075 → 49,025). İşareti
      kutunun solundaki<Muted style={panelStyles.bold}> − / + </Muted>düğmesi belirler; boş kutu = fark yok.
      {kayit.yuvarla && ' Yuvarlama farktan sonra, en yakın adıma yapılır (0,05: 49,037 → 49,050).'}
      {kapsam === 'admin'
        ? ' Gram gümüş ve ons burada ayarlanmaz; piyasa fiyatıyla olduğu gibi yayınlanır.'
        : ' Gümüş ve ons bu ekranda değişmez.'}
    </Muted>
  );
}

export function SaveBar({ editor, editing, writing, unclear }: EditorProps & { unclear: boolean }) {
  const saving = writing === 'save';
  const edited = degisenKodlar(editing).length > 0;
  const blocked = kayitEngelli(editing);
  return (
    <>
      <View style={panelStyles.row}>
        <Chip
          label="Sıfırla"
          tone="down"
          disabled={saving || !sifirlanacakVar(editing)}
          onPress={editor.sifirla}
        />
        <Button
          label="Kaydet"
          busy={saving}
          busyLabel="Kaydediliyor…"
          disabled={!edited || blocked}
          onPress={editor.kaydet}
          style={styles.save}
        />
      </View>
      {unclear ? (
        <ErrorLink
          text="Son kaydın yanıtı alınamadı; yayındaki fiyat değişmiş olabilir. Yeniden bakmak için dokunun."
          onPress={editor.poll}
        />
      ) : blocked ? (
        <Muted tone="down">{BLOCKED}</Muted>
      ) : edited ? (
        <Muted tone="goldDim">Kaydedilmemiş değişiklik var — kaydedene kadar yayındaki fiyat değişmez.</Muted>
      ) : (
        <Muted>Kayıtlı ayar yayında.</Muted>
      )}
      {edited && !saving && <TextLink label="Kayıtlı değerlere dön" onPress={editor.kayitlilaraDon} />}
    </>
  );
}

export const BLOCKED = 'Kırmızı işaretli kurları düzeltmeden kaydedilemez.';

const styles = StyleSheet.create({ save: { flex: 1 } });
