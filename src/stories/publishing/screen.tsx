import { useState } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ListedStory } from '@/core/stories/lists';
import { fixed, serif } from '@/core/theme';
import { showAlert } from '@/platform/alert';
import { useApp } from '@/shell/state/use-app';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { useKeyboardRoom } from '@/ui/screen/use-keyboard';
import { useAyril } from '@/ui/screen/use-leave';
import { askToRemove, tellFailure } from '../dialogs';
import { CLEARED, type Draft, NEW_DRAFT, objection, storiesAllowed } from './draft';
import { StoryForm } from './form';
import { PackageCard } from './offers';
import { OwnStories } from './own-stories';
import { HikayeIstatistikKarti } from './statistics-card';
import { useOwnStories } from './use-own-stories';

/** A jeweler publishes a story, and sees how the earlier ones did. */
export function HikayePaylasScreen() {
  const { colors, products } = useApp();
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardRoom();
  const { answer, loadError, publish, remove } = useOwnStories();
  const { mesgul, calistir } = useIslemKilidi();
  // Kept here, not in the form: the reload after a failure may take the form away for a while.
  const [draft, setDraft] = useState(NEW_DRAFT);
  const change = (fields: Partial<Draft>) => setDraft((current) => ({ ...current, ...fields }));

  function gonder() {
    const alert = objection(draft, products);
    if (alert) return showAlert(...alert);
    calistir(() =>
      publish(draft.photo ?? '', draft).then(() => {
        change(CLEARED);
        showAlert(
          'Yayında ✓',
          'Hikâyen 24 saat boyunca uygulamanın en üstünde, fiyatların hemen üzerinde görünür.',
        );
      }, tellFailure),
    );
  }

  const kaldir = ({ id, baslik }: ListedStory) => askToRemove(baslik, () => remove(id).catch(tellFailure));

  return (
    <View style={{ flex: 1, backgroundColor: colors.appBg }}>
      <Header />
      <ScrollView
        {...keyboard}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ padding: 16, paddingBottom: bottom + 24 }}
      >
        {loadError && (
          <Text role="alert" style={[styles.error, { color: colors.down }]}>
            {loadError}
          </Text>
        )}
        {!answer && !loadError && (
          <ActivityIndicator aria-label="Yükleniyor" color={colors.accent} style={styles.spinner} />
        )}
        {answer && (
          <>
            {storiesAllowed(answer) ? (
              <StoryForm answer={answer} draft={draft} change={change} busy={mesgul} onSend={gonder} />
            ) : (
              <PackageCard />
            )}
            {answer.istatistik?.ay && answer.istatistik.ay.hikaye > 0 && (
              <HikayeIstatistikKarti ist={answer.istatistik} />
            )}
            {answer.hikayeler.length > 0 && <OwnStories stories={answer.hikayeler} onRemove={kaldir} />}
          </>
        )}
      </ScrollView>
    </View>
  );
}

function Header() {
  const { top } = useSafeAreaInsets();
  const close = useAyril('/');
  return (
    <View style={[styles.header, { paddingTop: top + 14 }]}>
      <Text role="heading" style={styles.title}>
        Hikâye Paylaş
      </Text>
      <Pressable role="button" aria-label="Kapat" hitSlop={14} onPress={close}>
        <Text allowFontScaling={false} style={styles.close}>
          ✕
        </Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 18,
    paddingBottom: 14,
    backgroundColor: fixed.bordo,
  },
  title: { flex: 1, fontFamily: serif, fontSize: 22, fontWeight: '700', color: fixed.cream },
  close: { fontSize: 20, color: fixed.cream },
  error: { marginBottom: 12, fontSize: 13.5, lineHeight: 19 },
  spinner: { marginTop: 40 },
});
