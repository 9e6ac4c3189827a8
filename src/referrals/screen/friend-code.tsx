import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { quietly } from '@/core/base/async';
import { kodGirdisi, kodTemizle, PANODA_KOD_YOK } from '@/core/invites/codes';
import type { DavetDurumu } from '@/core/invites/state';
import type { Palette } from '@/core/theme';
import { panoOkunabilir } from '@/platform/clipboard';
import { davetKoduKullan, gecReddiSoyle } from '@/shell/invites/invites';
import { panodanDavetKodu } from '@/shell/invites/sharing';
import { Announced } from '@/ui/accessibility/announced';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Chip } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { Icon } from '@/ui/icon';
import { useOnChange } from '@/ui/use-on-change';
import { useStillOpen } from '@/ui/use-still-open';
import { Message, shared } from './kit';

interface Props {
  durum: DavetDurumu;
  /** A code that a link has brought. */
  onDoldur: string;
  colors: Palette;
}

/** Takes the code of the friend who sent the invitation, once. */
export function KodGir({ durum, onDoldur, colors }: Props) {
  const linked = kodTemizle(onDoldur).slice(0, 6);
  const [text, setText] = useState(linked);
  const [error, setError] = useState<string | null>(null);
  const [notice, setNotice] = useState<string | null>(null);
  const [inviter, setInviter] = useState<string | null>(null);
  const { mesgul, calistir } = useIslemKilidi();

  const stillOpen = useStillOpen();
  // The link may be tapped while this screen is open.
  useOnChange(linked, () => linked && !mesgul && change(linked));

  function change(typed: string) {
    setText(kodGirdisi(typed));
    setError(null);
    setNotice(null);
  }

  async function paste() {
    const found = await panodanDavetKodu();
    if (found) change(found);
    else setNotice(PANODA_KOD_YOK);
  }

  const submit = () =>
    calistir(async () => {
      setError(null);
      const answer = await davetKoduKullan(text);
      if (!stillOpen()) quietly(gecReddiSoyle(answer));
      else if (answer.tamam) setInviter(answer.davetEden ?? '');
      else setError(answer.mesaj ?? null);
    });

  if (inviter !== null) return <Confirmation inviter={inviter} colors={colors} />;
  // The state forbids a code a moment before the answer arrives here: the card must not blink in between.
  if (!durum.kodGirilebilir && !mesgul) return null;
  const message = error ?? notice;
  return (
    <Card>
      <View style={shared.row}>
        <Text role="heading" style={[shared.fill, styles.title, { color: colors.ink }]}>
          Davet kodun var mı?
        </Text>
        {panoOkunabilir && (
          <Chip
            label="Yapıştır"
            spoken="Davet kodunu panodan yapıştır"
            before={<Icon name="clipboard-outline" size={15} color={colors.accent} />}
            disabled={mesgul}
            onPress={paste}
          />
        )}
      </View>
      <Text style={[shared.note, { color: colors.inkDim }]}>
        Seni davet eden arkadaşının kodunu yaz. Kurulumdan sonraki 7 gün içinde ve bir kez girilebilir.
      </Text>
      <View style={styles.entry}>
        <Field
          aria-label="Arkadaşının davet kodu"
          placeholder="K7QM4A"
          editable={!mesgul}
          value={text}
          onChangeText={change}
          onSubmitEditing={submit}
          autoCapitalize="characters"
          autoComplete="off"
          textContentType="none"
          importantForAutofill="no"
          spellCheck={false}
          autoCorrect={false}
          returnKeyType="done"
          wrong={error !== null}
          figures
          large
          spaced
          style={shared.fill}
        />
        <Button
          label="Kaydet"
          busy={mesgul}
          disabled={text.trim() === ''}
          dim={{ disabled: 0.55 }}
          onPress={submit}
        />
      </View>
      {message !== null && <Message text={message} color={error === null ? colors.inkDim : colors.down} />}
    </Card>
  );
}

function Confirmation({ inviter, colors }: { inviter: string; colors: Palette }) {
  const text = `Davet kodu kaydedildi — seni ${inviter} davet etti.`;
  return (
    <Card>
      <Announced text={text} style={shared.row}>
        <Icon name="checkmark-circle" size={24} color={colors.up} />
        <Text style={[shared.fill, shared.body, { color: colors.ink }]}>{text}</Text>
      </Announced>
    </Card>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 16, fontWeight: '700' },
  entry: { flexDirection: 'row', gap: 8 },
});
