import { StyleSheet, View } from 'react-native';
import { Muted } from '@/panel/kit/text';
import { Button } from '@/ui/controls/button';
import { useTheme } from '@/ui/theme';
import { useStore } from '@/ui/use-store';
import { degisenKodlar, kayitEngelli, kodlarYaz } from './checks';
import type { Editor } from './editor';
import { openEditor } from './open-editor';
import { BLOCKED } from './sections';

/** Fixed under the panel while a rate is edited: the card's own button lies screens below the boxes. */
export function DovizAltCubuk() {
  const editor = useStore(openEditor);
  return editor && <Bar editor={editor} />;
}

function Bar({ editor }: { editor: Editor }) {
  const { colors } = useTheme();
  const { editing, writing } = useStore(editor.store);
  const edited = editing ? degisenKodlar(editing) : [];
  if (!editing || edited.length === 0) return null;
  const blocked = kayitEngelli(editing);
  return (
    <View style={[styles.bar, { backgroundColor: colors.card, borderColor: colors.hair }]}>
      <Muted tone={blocked ? 'down' : 'goldDim'} style={styles.words}>
        {blocked ? BLOCKED : `Kaydedilmedi: ${kodlarYaz(edited)}`}
      </Muted>
      <Button
        label={`${edited.length} kuru kaydet`}
        busy={writing === 'save'}
        busyLabel="Kaydediliyor…"
        disabled={blocked}
        onPress={editor.kaydet}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderTopWidth: 1,
    paddingHorizontal: 16,
    paddingVertical: 9,
  },
  words: { flex: 1 },
});
