import { StyleSheet, Text, View } from 'react-native';
import { panoOkunabilir } from '@/platform/clipboard';
import { Announced } from '@/ui/accessibility/announced';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Field } from '@/ui/controls/field';
import { useTheme } from '@/ui/theme';
import type { DavetAdimi } from './use-invite-step';

/** Asks for a friend's invite code. */
export function InviteBox({ step, inFront }: { step: DavetAdimi; inFront: boolean }) {
  const { colors } = useTheme();
  const { kod, hata, not } = step;
  const idle = step.gonderim === 'bos';
  const message = hata ?? not;
  // In a browser the keyboard would otherwise pull this page in from the side.
  const tabIndex = inFront ? 0 : -1;
  return (
    <Card style={styles.box}>
      <Text style={[styles.words, { color: colors.inkDim }]}>Davet kodun var mı? (isteğe bağlı)</Text>
      <View style={styles.row}>
        <Field
          spaced
          aria-label="Davet kodu, isteğe bağlı"
          tabIndex={tabIndex}
          value={kod}
          onChangeText={step.type}
          editable={idle}
          wrong={hata !== null}
          placeholder="K7QM4A"
          autoCapitalize="characters"
          autoCorrect={false}
          autoComplete="off"
          textContentType="none"
          importantForAutofill="no"
          spellCheck={false}
          returnKeyType="done"
          style={styles.field}
        />
        {panoOkunabilir && (
          <Button
            look="outlined"
            icon="clipboard-outline"
            label="Yapıştır"
            spoken="Davet kodunu panodan yapıştır"
            tabIndex={tabIndex}
            disabled={!idle}
            onPress={step.paste}
          />
        )}
      </View>
      <Announced text={message}>
        {message !== null && (
          <Text style={[styles.words, { color: hata === null ? colors.ink : colors.down }]}>{message}</Text>
        )}
      </Announced>
    </Card>
  );
}

const styles = StyleSheet.create({
  box: { marginTop: 20, padding: 14, gap: 8 },
  words: { fontSize: 14, lineHeight: 20 },
  // The whole code shows: with large text the button goes under it.
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  field: { flexGrow: 1, flexBasis: 150 },
});
