import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import type { HikayeDugmesi } from '@/core/stories/feed';
import type { KuyumcuHikayeCevabi } from '@/core/stories/lists';
import { fixed } from '@/core/theme';
import { showAlert } from '@/platform/alert';
import { pickPhoto } from '@/platform/media/photo-picker';
import { useApp } from '@/shell/state/use-app';
import { Field } from '@/ui/controls/field';
import { Chip, Chips, SectionLabel, StoryCard } from '../controls';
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
  busy: boolean;
  onSend: () => void;
}

export function StoryForm({ answer, draft, change, busy, onSend }: Props) {
  const { colors } = useApp();
  const quota = quotaTexts(answer);
  const disabled = busy || quota.full;
  return (
    <StoryCard>
      {quota.warning && (
        <View style={styles.full}>
          <Text style={[styles.warning, { color: colors.down }]}>{quota.warning}</Text>
          {!answer.premium && <PremiumLink />}
        </View>
      )}
      <PhotoBox photo={draft.photo} onPicked={(photo) => change({ photo })} />
      <SectionLabel text="BAŞLIK" />
      <Field
        aria-label="Başlık"
        placeholder="örn. Yeni burma bilezik modelleri vitrinde"
        maxLength={80}
        value={draft.baslik}
        onChangeText={(baslik) => change({ baslik })}
      />
      <SectionLabel text="AÇIKLAMA (İSTEĞE BAĞLI)" />
      <Field
        aria-label="Açıklama"
        placeholder="örn. 22 ayar, 20–40 gr arası. Bu hafta işçilikte %10 indirim."
        multiline
        maxLength={240}
        value={draft.aciklama}
        onChangeText={(aciklama) => change({ aciklama })}
      />
      <TagEditor draft={draft} change={change} />
      <SectionLabel text="KAMPANYA (İSTEĞE BAĞLI)" />
      <Field
        aria-label="Kampanya"
        placeholder="örn. Uygulamadan gelene işçilikte %10"
        maxLength={60}
        value={draft.kampanya}
        onChangeText={(kampanya) => change({ kampanya })}
      />
      <SectionLabel text="MÜŞTERİ NE YAPSIN?" />
      <Chips>
        {BUTTONS.map(([key, label]) => {
          const on = draft.dugmeler.includes(key);
          const dugmeler = on ? draft.dugmeler.filter((other) => other !== key) : [...draft.dugmeler, key];
          return (
            <Chip
              key={key}
              checkbox
              equal
              text={on ? `✓ ${label}` : label}
              spoken={label}
              selected={on}
              onPress={() => change({ dugmeler })}
            />
          );
        })}
      </Chips>
      <Pressable
        role="button"
        disabled={disabled}
        onPress={onSend}
        style={({ pressed }) => [styles.send, pressed && styles.pressed, disabled && styles.dimmed]}
      >
        <Text style={styles.sendText}>{busy ? 'Paylaşılıyor…' : 'Paylaş'}</Text>
      </Pressable>
      <Text style={[styles.small, { color: colors.inkFaint }]}>
        Yalnız kendi ürün ve kampanyaların. Yanıltıcı fiyat, başkasına ait fotoğraf veya uygunsuz içerik
        kaldırılır; tekrarında hikâye hakkı kapatılır.
      </Text>
      <Text style={[styles.small, styles.quota, { color: colors.inkDim }]}>{quota.line}</Text>
    </StoryCard>
  );
}

function PhotoBox({ photo, onPicked }: { photo: string | null; onPicked: (photo: string) => void }) {
  const { colors } = useApp();
  async function fotoSec() {
    const picked = await pickPhoto({ quality: 0.7 });
    if (picked.kind === 'photo') onPicked(picked.uri);
    else if (picked.kind === 'refused')
      showAlert('İzin gerekli', 'Fotoğraf seçmek için galeri erişim izni vermelisin.');
    else if (picked.kind === 'failed') showAlert('Olmadı', 'Fotoğraf açılamadı. Başka bir fotoğraf dene.');
  }
  return (
    <Pressable
      role="button"
      onPress={fotoSec}
      style={[styles.box, { borderColor: colors.goldDim, backgroundColor: colors.appBg2 }]}
    >
      {photo ? (
        <>
          <Image source={{ uri: photo }} resizeMode="cover" style={StyleSheet.absoluteFill} />
          <View style={styles.pill}>
            <Text style={styles.pillText}>Fotoğrafı değiştir</Text>
          </View>
        </>
      ) : (
        <Text style={[styles.choose, { color: colors.accent }]}>+ Fotoğraf seç</Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  full: { gap: 8, marginBottom: 14 },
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
  send: {
    minHeight: 50,
    marginTop: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: fixed.bordo,
  },
  pressed: { backgroundColor: fixed.bordo2 },
  dimmed: { opacity: 0.55 },
  sendText: { fontSize: 16, fontWeight: '700', color: fixed.cream },
  small: { marginTop: 10, fontSize: 11.5, lineHeight: 16, textAlign: 'center' },
  quota: { fontSize: 12, fontWeight: '700' },
});
