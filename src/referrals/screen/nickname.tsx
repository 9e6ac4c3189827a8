import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { maskeliKod, takmaAdHatasi } from '@/core/invites/codes';
import type { DavetDurumu } from '@/core/invites/state';
import { GIZLILIK_ADRESI } from '@/core/settings';
import type { Palette } from '@/core/theme';
import { showAlert } from '@/platform/alert';
import { baglantiAc } from '@/platform/links/links';
import { takmaAdKaydet } from '@/shell/invites/invites';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Field } from '@/ui/controls/field';
import { Press } from '@/ui/controls/press';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { Icon } from '@/ui/icon';
import { Caption } from '@/ui/text/caption';
import { useStillOpen } from '@/ui/use-still-open';
import { Message, shared } from './kit';

interface Props {
  durum: DavetDurumu;
  colors: Palette;
}

/** The name under which this phone's code stands in the rankings. */
export function TakmaAd({ durum, colors }: Props) {
  const [editing, setEditing] = useState(false);
  return (
    <Card>
      <Caption role="heading">SIRALAMADA GÖRÜNEN ADIN</Caption>
      {editing ? (
        <Editor takmaAd={durum.takmaAd} close={() => setEditing(false)} colors={colors} />
      ) : (
        <ShownName durum={durum} edit={() => setEditing(true)} colors={colors} />
      )}
      <Text style={[shared.note, { color: colors.inkDim }]}>
        İsteğe bağlı. Gerçek adını yazmak zorunda değilsin; telefon numarası ya da isim istenmez. Takma adın
        herkese açık sıralamada görünür; istediğin zaman kaldırabilirsin.
      </Text>
      <Press role="link" hitSlop={10} onPress={() => baglantiAc(GIZLILIK_ADRESI)}>
        <Text style={[shared.note, shared.bold, { color: colors.accent }]}>
          Davet ve kampanyada hangi veriler işleniyor? Gizlilik ve KVKK ›
        </Text>
      </Press>
    </Card>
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
        <Button low look="outlined" label={takmaAd ? 'Düzenle' : 'Ekle'} onPress={edit} />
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
  const stillOpen = useStillOpen();

  /** Null removes the nickname. */
  const save = (name: string | null) =>
    calistir(async () => {
      // Checked here: the service would take an empty text for a removal.
      const fault = name === null ? null : takmaAdHatasi(name);
      setError(fault);
      if (fault) return;
      const result = await takmaAdKaydet(name);
      if (result.tamam) close();
      else if (stillOpen()) setError(result.mesaj);
      // Whoever took the name away and left would think that nobody sees it any more.
      else showAlert('Takma ad', result.mesaj);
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
        // What was typed while it is sent would go with the editor.
        editable={!mesgul}
        value={text}
        onChangeText={change}
        onSubmitEditing={() => save(text)}
        maxLength={20}
        autoFocus
        autoCorrect={false}
        returnKeyType="done"
        wrong={error !== null}
      />
      {error !== null && <Message text={error} color={colors.down} />}
      <View style={shared.buttons}>
        <Button label="Kaydet" busy={mesgul} onPress={() => save(text)} style={shared.grow} />
        {takmaAd && (
          <Button look="outlined" tone="down" label="Kaldır" disabled={mesgul} onPress={() => save(null)} />
        )}
        <Button look="outlined" tone="inkDim" label="Vazgeç" disabled={mesgul} onPress={close} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  name: { fontSize: 16, fontWeight: '700' },
});
