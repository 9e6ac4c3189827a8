import { StyleSheet, View } from 'react-native';
import { bildiriAyarla, bildiriDurum } from '@/core/api/admin/operations';
import { certain } from '@/core/api/certain';
import { esit } from '@/core/base/equal';
import { fixed } from '@/core/theme';
import { bildir } from '@/panel/kit/dialogs';
import { yazmaHatasi } from '@/panel/kit/errors';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Chip } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { Press } from '@/ui/controls/press';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { useEdits } from '@/ui/use-edits';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';
import { Counter, ReadFailure } from './card-pieces';

export const BILDIRI_METIN_SINIR = 200;

export const BILDIRI_SABLONLARI = [
  'Fiyatlar kısa süreli olarak gecikmeli gelebilir. Planlı bakım çalışması sürüyor.',
  'Fiyat sağlayıcımızda kısa bir kesinti var; en kısa sürede normale dönecek.',
  'Sistem bakımdadır. Fiyatlar bir süre güncellenmeyebilir.',
] as const;

const TURLER = [
  { tur: 'bilgi', label: 'ℹ️ Bilgi' },
  { tur: 'uyari', label: '⚠️ Uyarı' },
] as const;

export function BildiriKarti() {
  const { adminToken: token } = useApp();
  const { colors } = useTheme();
  const { value, error, loading, reload, set } = useLoad(token, bildiriDurum);
  const { mesgul, calistir } = useIslemKilidi('notice');
  const { value: bildiri, edits, change, saved } = useEdits(value, mesgul);
  useInSight(reload, false);
  if (!bildiri || !token)
    return (
      <Card title="Bildiri Şeridi">
        {error && !loading ? (
          <ReadFailure
            text="Mevcut bildiri okunamadı. Yayında bir şerit olabilir — okumadan değiştirme."
            retry={reload}
          />
        ) : (
          <Muted>Yükleniyor…</Muted>
        )}
      </Card>
    );

  const kaydet = (acik: boolean) =>
    calistir(async () => {
      const metin = bildiri.metin.trim();
      if (acik && !metin) return bildir('Eksik', 'Bildiri metni gerekli.');
      // What is on the screen goes out, whatever somebody else has stored since.
      const sent = { metin, tur: bildiri.tur, acik };
      const outcome = await certain({
        send: async () => ({ ...sent, ...(await bildiriAyarla(token, sent)) }),
        read: () => bildiriDurum(token),
        // A strip that is taken down may have lost its words.
        holds: (now) => (acik ? esit(now, sent) : !now.acik),
      });
      const stands = outcome.kind === 'done' ? (outcome.reply ?? outcome.now) : outcome.now;
      if (stands) set(stands);
      if (outcome.kind !== 'done') return bildir('Olmadı', yazmaHatasi(outcome));
      saved(edits);
      if (acik) bildir('Bildiri yayında ✓', 'Fiyat ekranının üstünde herkese anında görünür.');
      else bildir('Bildiri kaldırıldı ✓', 'Şerit artık görünmüyor.');
    });

  const { acik, metin } = bildiri;
  return (
    <Card title="📣 Bildiri Şeridi">
      <Muted>
        Fiyat ekranının en üstünde çıkan kısa not. Bakım, gecikme ya da kaynak değişikliği anlarında kullanıcı
        ne olduğunu bilsin diye. Fiyat hattından bağımsız çalışır — fiyatlar aksasa bile şerit görünür.
      </Muted>
      {acik && (
        <View style={[styles.box, styles.amber]}>
          <PanelText style={styles.onAirTitle}>ŞU AN YAYINDA</PanelText>
          <Muted tone="ink">{value?.metin}</Muted>
        </View>
      )}
      <Caption>HAZIR METİNLER</Caption>
      <View style={styles.group}>
        {BILDIRI_SABLONLARI.map((text) => (
          <Press
            key={text}
            onPress={() => change({ metin: text })}
            style={[styles.box, { borderColor: colors.hair }]}
          >
            <Muted>{text}</Muted>
          </Press>
        ))}
      </View>
      <Field
        label="METİN"
        multiline
        numberOfLines={4}
        maxLength={BILDIRI_METIN_SINIR}
        placeholder="Kullanıcıya gösterilecek not"
        value={metin}
        onChangeText={(text) => change({ metin: text })}
      />
      <Counter warns length={metin.length} limit={BILDIRI_METIN_SINIR} />
      <View role="radiogroup" aria-label="Bildirinin türü" style={panelStyles.row}>
        {TURLER.map(({ tur, label }) => (
          <Chip
            key={tur}
            even
            role="radio"
            look="soft"
            label={label}
            selected={tur === bildiri.tur}
            onPress={() => change({ tur })}
            style={tur === 'uyari' && tur === bildiri.tur && styles.amber}
          />
        ))}
      </View>
      <Button
        label={acik ? 'Metni Güncelle' : 'Bildiriyi Yayınla'}
        busy={mesgul}
        busyLabel="Kaydediliyor…"
        onPress={() => kaydet(true)}
      />
      {acik && <Chip label="Bildiriyi Kaldır" tone="down" disabled={mesgul} onPress={() => kaydet(false)} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  group: { gap: 6 },
  box: { borderWidth: 1, borderRadius: 12, paddingHorizontal: 12, paddingVertical: 10, gap: 4 },
  amber: { borderColor: fixed.amber, backgroundColor: `${fixed.amber}14` },
  onAirTitle: { fontSize: 11, fontWeight: '800', letterSpacing: 0.8, color: fixed.amber },
});
