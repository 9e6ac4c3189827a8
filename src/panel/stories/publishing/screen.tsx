import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ListedStory } from '@/core/stories/lists';
import { unsavedForms } from '@/panel/kit/unsaved';
import { useComingPhoto } from '@/panel/kit/use-coming-photo';
import { showAlert } from '@/platform/alert';
import { useApp } from '@/shell/state/use-app';
import { useIslemKilidi, useRenewedAfter } from '@/ui/controls/use-action-lock';
import { TitleBand } from '@/ui/screen/title-band';
import { useKeyboardRoom } from '@/ui/screen/use-keyboard';
import { useTheme } from '@/ui/theme';
import { Waiting } from '@/ui/waiting';
import { tellFailure } from '../dialogs';
import { CLEARED, type Draft, isEmpty, NEW_DRAFT, objection, storiesAllowed } from './draft';
import { StoryForm } from './form';
import { PackageCard } from './offers';
import { OwnStories } from './own-stories';
import { HikayeIstatistikKarti } from './statistics-card';
import { useOwnStories } from './use-own-stories';

/** Not the panel's: a push may open that one over a half-written story. */
const { leaveForm, useAskedLeave, useUnsaved } = unsavedForms();

/** Afresh for each account: what was typed for one shop must not go out in another's name. */
export function HikayePaylasScreen() {
  const { kuyumcuPanelAnahtari } = useApp();
  return <Publishing key={kuyumcuPanelAnahtari} />;
}

/** A jeweler publishes a story, and sees how the earlier ones did. */
function Publishing() {
  const { products } = useApp();
  const { colors } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardRoom();
  const { answer, loadError, reload, publish, remove } = useOwnStories();
  const { mesgul, calistir } = useIslemKilidi('story');
  useRenewedAfter(mesgul, reload);
  // Kept here, not in the form: the reload after a failure may take the form away for a while.
  const [draft, setDraft] = useState(NEW_DRAFT);
  const change = (fields: Partial<Draft>) => setDraft((current) => ({ ...current, ...fields }));

  const photo = useComingPhoto((uri) => change({ photo: uri }));
  useUnsaved(!isEmpty(draft) && !mesgul);
  useAskedLeave();

  async function send() {
    const late = await photo.arrived();
    const whole = late ? { ...draft, photo: late } : draft;
    const alert = objection(whole, products);
    if (alert) return showAlert(...alert);
    if (!(await publish(whole.photo ?? '', whole))) return;
    change(CLEARED);
    showAlert(
      'Yayında ✓',
      'Hikâyen 24 saat boyunca uygulamanın en üstünde, fiyatların hemen üzerinde görünür.',
    );
  }
  const gonder = () => calistir(() => send().catch(tellFailure));

  const kaldir = ({ id }: ListedStory) => remove(id).catch(tellFailure);

  return (
    <View style={{ flex: 1, backgroundColor: colors.appBg }}>
      <TitleBand title="Hikâye Paylaş" leave={leaveForm} />
      <ScrollView
        {...keyboard}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ padding: 16, paddingBottom: bottom + 24, gap: 12 }}
      >
        {loadError && (
          <Text role="alert" style={[styles.error, { color: colors.down }]}>
            {loadError}
          </Text>
        )}
        {!answer && !loadError && (
          <Waiting spoken="Yükleniyor" color={colors.accent} style={styles.spinner} />
        )}
        {answer && (
          <>
            {storiesAllowed(answer) ? (
              <StoryForm
                answer={answer}
                draft={draft}
                change={change}
                photo={photo}
                busy={mesgul}
                onSend={gonder}
              />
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

const styles = StyleSheet.create({
  error: { fontSize: 13.5, lineHeight: 19 },
  spinner: { marginTop: 40 },
});
