import { StyleSheet, View } from 'react-native';
import { type BildiriKaydi, bildiriAyarla, bildiriDurum } from '@/core/api/admin/operations';
import { yanitBelirsizMi } from '@/core/api/client';
import { fixed } from '@/core/theme';
import { bildir, olmadi } from '@/panel/kit/dialogs';
import { errorSays } from '@/panel/kit/errors';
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

type Outcome = { fields: Partial<BildiriKaydi> } & ({ saved: true } | { saved: false; error: unknown });

/** Without a word from the server the strip may be on air all the same: a read tells. */
async function send(token: string, sent: BildiriKaydi): Promise<Outcome> {
  try {
    return { saved: true, fields: { acik: sent.acik, ...(await bildiriAyarla(token, sent)) } };
  } catch (error) {
    const unanswered = yanitBelirsizMi(error) || errorSays(error, 'İşlem yapılamadı');
    const stored = unanswered ? await bildiriDurum(token).catch(() => null) : null;
    if (!stored) return { saved: false, error, fields: {} };
    const fields = { acik: stored.acik };
    const arrived = sent.acik
      ? stored.acik && stored.metin === sent.metin && stored.tur === sent.tur
      : !stored.acik;
    return arrived ? { saved: true, fields } : { saved: false, error, fields };
  }
}

export function BildiriKarti() {
  const { adminToken, colors } = useApp();
  const { value: bildiri, error, loading, reload, set } = useLoad(adminToken, bildiriDurum);
  const { mesgul, calistir } = useIslemKilidi();
  if (!bildiri || !adminToken)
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

  const edit = (fields: Partial<BildiriKaydi>) => set((current) => ({ ...(current ?? bildiri), ...fields }));

  const kaydet = (acik: boolean) =>
    calistir(async () => {
      const metin = bildiri.metin.trim();
      if (acik && !metin) return bildir('Eksik', 'Bildiri metni gerekli.');
      const outcome = await send(adminToken, { acik, metin, tur: bildiri.tur });
      edit(outcome.fields);
      if (!outcome.saved) olmadi(outcome.error);
      else if (acik) bildir('Bildiri yayında ✓', 'Fiyat ekranının üstünde herkese anında görünür.');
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
          <Muted tone="ink">{metin}</Muted>
        </View>
      )}
      <Caption>HAZIR METİNLER</Caption>
      <View style={styles.group}>
        {BILDIRI_SABLONLARI.map((text) => (
          <Press
            key={text}
            onPress={() => edit({ metin: text })}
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
        onChangeText={(text) => edit({ metin: text })}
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
            onPress={() => edit({ tur })}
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
