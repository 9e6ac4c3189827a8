import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { maskeliKod, takmaAdHatasi } from '@/core/invites/codes';
import type { DavetDurumu } from '@/core/invites/state';
import { GIZLILIK_ADRESI } from '@/core/settings';
import type { Palette } from '@/core/theme';
import { baglantiAc } from '@/platform/links/links';
import { takmaAdKaydet } from '@/shell/invites/invites';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { Icon } from '@/ui/icon';
import { Button, Field, Label, Message, SaveButton, Section, shared } from './kit';

interface Props {
  durum: DavetDurumu;
  colors: Palette;
}

/** The name under which this phone's code stands in the rankings. */
export function TakmaAd({ durum, colors }: Props) {
  const [editing, setEditing] = useState(false);
  return (
    <Section colors={colors}>
      <Label text="SIRALAMADA GÖRÜNEN ADIN" color={colors.inkDim} />
      {editing ? (
        <Editor takmaAd={durum.takmaAd} close={() => setEditing(false)} colors={colors} />
      ) : (
        <ShownName durum={durum} edit={() => setEditing(true)} colors={colors} />
      )}
      <Text style={[shared.note, { color: colors.inkDim }]}>
        İsteğe bağlı. Gerçek adını yazmak zorunda değilsin; telefon numarası ya da isim istenmez. Takma adın
        herkese açık sıralamada görünür; istediğin zaman kaldırabilirsin.
      </Text>
      <Pressable
        role="link"
        hitSlop={10}
        onPress={() => baglantiAc(GIZLILIK_ADRESI)}
        style={({ pressed }) => pressed && shared.pressed}
      >
        <Text style={[shared.note, shared.bold, { color: colors.accent }]}>
          Davet ve kampanyada hangi veriler işleniyor? Gizlilik ve KVKK ›
        </Text>
      </Pressable>
    </Section>
  );
}

function ShownName({ durum, edit, colors }: Props & { edit: () => void }) {
  const { kod, takmaAd, takmaAdGizli } = durum;
  return (
    <>
      <View style={shared.row}>
        <Icon name="person-circle-outline" size={32} color={colors.accent} />
        <View style={shared.fill}>
          <Text style={[styles.name, { color: colors.ink }]}>
            {takmaAd && !takmaAdGizli ? takmaAd : maskeliKod(kod)}
          </Text>
          {!takmaAd && (
            <Text style={[shared.note, { color: colors.inkFaint }]}>Takma ad yok — kodun gizli görünür</Text>
          )}
        </View>
        <Button
          text={takmaAd ? 'Düzenle' : 'Ekle'}
          color={colors.accent}
          outline={colors.hair}
          onPress={edit}
        />
      </View>
      {takmaAd && takmaAdGizli && (
        <Text style={[shared.note, { color: colors.down }]}>
          {`“${takmaAd}” takma adın yönetim tarafından gizlendi; sıralamada kodun gizli görünür.`}
        </Text>
      )}
    </>
  );
}

function Editor({ takmaAd, close, colors }: { takmaAd: string | null; close: () => void; colors: Palette }) {
  const [text, setText] = useState(takmaAd ?? '');
  const [error, setError] = useState<string | null>(null);
  const { mesgul, calistir } = useIslemKilidi();

  /** Null removes the nickname. */
  const save = (name: string | null) =>
    calistir(async () => {
      // Checked here: the service would take an empty text for a removal.
      const fault = name === null ? null : takmaAdHatasi(name);
      setError(fault);
      if (fault) return;
      const result = await takmaAdKaydet(name);
      if (result.tamam) close();
      else setError(result.mesaj);
    });

  function change(typed: string) {
    setText(typed);
    setError(null);
  }

  return (
    <>
      <Field
        aria-label="Takma ad"
        placeholder="ör. Ayşe K."
        value={text}
        onChangeText={change}
        onSubmitEditing={() => save(text)}
        maxLength={20}
        autoFocus
        wrong={error !== null}
        colors={colors}
      />
      {error !== null && <Message text={error} color={colors.down} />}
      <View style={shared.buttons}>
        <SaveButton
          busy={mesgul}
          disabled={mesgul}
          dimmed={0.6}
          style={shared.grow}
          onPress={() => save(text)}
        />
        {takmaAd && (
          <Button
            text="Kaldır"
            color={colors.down}
            outline={colors.hair}
            disabled={mesgul}
            onPress={() => save(null)}
          />
        )}
        <Button text="Vazgeç" color={colors.inkDim} outline={colors.hair} disabled={mesgul} onPress={close} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  name: { fontSize: 16, fontWeight: '700' },
});
