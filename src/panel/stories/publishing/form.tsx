import { Image, StyleSheet, Text, View } from 'react-native';
import type { HikayeDugmesi } from '@/core/stories/feed';
import type { KuyumcuHikayeCevabi } from '@/core/stories/lists';
import { panelStyles } from '@/panel/kit/styles';
import type { ComingPhoto } from '@/panel/kit/use-coming-photo';
import { showAlert } from '@/platform/alert';
import { pickPhoto } from '@/platform/media/photo-picker';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Chip } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { Press } from '@/ui/controls/press';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { useNow } from '@/ui/use-now';
import { Waiting } from '@/ui/waiting';
import { type Draft, quotaTexts } from './draft';
import { PremiumLink } from './offers';
import { TagEditor } from './tag-editor';

const BUTTONS: [HikayeDugmesi, string][] = [
  ['wa', 'WhatsApp'],
  ['ara', 'Ara'],
  ['magaza', 'Mağaza'],
];

interface Props {
  answer: KuyumcuHikayeCevabi;
  draft: Draft;
  change: (fields: Partial<Draft>) => void;
  photo: ComingPhoto;
  /** The story is on its way: what is typed now would be lost. */
  busy: boolean;
  onSend: () => void;
}

export function StoryForm({ answer, draft, change, photo, busy, onSend }: Props) {
  const { colors } = useTheme();
  const quota = quotaTexts(answer, useNow());
  return (
    <Card>
      {quota.warning && (
        <View style={styles.full}>
          <Text style={[styles.warning, { color: colors.down }]}>{quota.warning}</Text>
          {!answer.premium && <PremiumLink />}
        </View>
      )}
      <PhotoBox uri={draft.photo} busy={busy} photo={photo} />
      <Field
        editable={!busy}
        label="BAŞLIK"
        aria-label="Başlık"
        placeholder="örn. Yeni burma bilezik modelleri vitrinde"
        maxLength={80}
        value={draft.baslik}
        onChangeText={(baslik) => change({ baslik })}
      />
      <Field
        editable={!busy}
        label="AÇIKLAMA (İSTEĞE BAĞLI)"
        aria-label="Açıklama"
        placeholder="örn. 22 ayar, 20–40 gr arası. Bu hafta işçilikte %10 indirim."
        multiline
        maxLength={240}
        value={draft.aciklama}
        onChangeText={(aciklama) => change({ aciklama })}
      />
      <TagEditor draft={draft} change={change} busy={busy} />
      <Field
        editable={!busy}
        label="KAMPANYA (İSTEĞE BAĞLI)"
        aria-label="Kampanya"
        placeholder="örn. Uygulamadan gelene işçilikte %10"
        maxLength={60}
        value={draft.kampanya}
        onChangeText={(kampanya) => change({ kampanya })}
      />
      <Caption role="heading">MÜŞTERİ NE YAPSIN?</Caption>
      <View style={panelStyles.wrap}>
        {BUTTONS.map(([key, label]) => {
          const on = draft.dugmeler.includes(key);
          const dugmeler = on ? draft.dugmeler.filter((other) => other !== key) : [...draft.dugmeler, key];
          return (
            <Chip
              key={key}
              even
              disabled={busy}
              look="soft"
              label={on ? `✓ ${label}` : label}
              spoken={label}
              selected={on}
              onPress={() => change({ dugmeler })}
            />
          );
        })}
      </View>
      <Button
        label="Paylaş"
        busyLabel="Paylaşılıyor…"
        busy={busy}
        disabled={quota.full}
        dim={{ disabled: 0.55 }}
        onPress={onSend}
      />
      <Text style={[styles.small, { color: colors.inkFaint }]}>
        Yalnız kendi ürün ve kampanyaların. Yanıltıcı fiyat, başkasına ait fotoğraf veya uygunsuz içerik
        kaldırılır; tekrarında hikâye hakkı kapatılır.
      </Text>
      <Text style={[styles.small, styles.quota, { color: colors.inkDim }]}>{quota.line}</Text>
    </Card>
  );
}

interface PhotoProps {
  uri: string | null;
  busy: boolean;
  photo: ComingPhoto;
}

async function fotoSec(): Promise<string | null> {
  const picked = await pickPhoto({ quality: 0.7 });
  if (picked.kind === 'refused')
    showAlert('İzin gerekli', 'Fotoğraf seçmek için galeri erişim izni vermelisin.');
  if (picked.kind === 'failed') showAlert('Olmadı', 'Fotoğraf açılamadı. Başka bir fotoğraf dene.');
  return picked.kind === 'photo' ? picked.uri : null;
}

function PhotoBox({ uri, busy, photo }: PhotoProps) {
  const { colors } = useTheme();
  return (
    <Press
      disabled={busy || photo.coming}
      dim={{ disabled: 1 }}
      onPress={() => photo.choose(fotoSec)}
      style={[styles.box, { borderColor: colors.goldDim, backgroundColor: colors.appBg2 }]}
    >
      {photo.coming ? (
        <Waiting spoken="Fotoğraf hazırlanıyor" color={colors.accent} />
      ) : uri ? (
        <>
          <Image source={{ uri }} resizeMode="cover" style={StyleSheet.absoluteFill} />
          <View style={styles.pill}>
            <Text style={styles.pillText}>Fotoğrafı değiştir</Text>
          </View>
        </>
      ) : (
        <Text style={[styles.choose, { color: colors.accent }]}>+ Fotoğraf seç</Text>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  full: { gap: 8 },
  warning: { fontSize: 13, lineHeight: 18, fontWeight: '700' },
  box: {
    height: 260,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderRadius: 14,
  },
  choose: { fontSize: 16, fontWeight: '700' },
  pill: {
    position: 'absolute',
    bottom: 12,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 99,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  pillText: { fontSize: 13, fontWeight: '700', color: '#fff' },
  small: { fontSize: 11.5, lineHeight: 16, textAlign: 'center' },
  quota: { fontSize: 12, fontWeight: '700' },
});
