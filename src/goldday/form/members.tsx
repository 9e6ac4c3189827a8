import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { type AltinGunuGrubu, yeniKimlik } from '@/core/goldday/group';
import { UYE_ADI_SINIRI, UYE_SINIRI } from '@/core/goldday/shared-copy';
import type { SecilenKisi } from '@/goldday/contacts/book';
import { RehberSecici } from '@/goldday/contacts/picker';
import { Metin, Note, shared } from '@/goldday/text';
import { showAlert } from '@/platform/alert';
import { adimiOku, adimiYaz } from '@/shell/goldday/own-name';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Field } from '@/ui/controls/field';
import { Press } from '@/ui/controls/press';
import { Caption } from '@/ui/text/caption';
import type { SectionProps } from './draft';
import { MemberRow, NAME } from './member-row';

/** Who takes part, and in which order. */
export function Members({ taslak, change, mevcut }: SectionProps & { mevcut?: AltinGunuGrubu }) {
  const { uyeler, kilitAcik } = taslak;
  const [typed, setTyped] = useState('');
  const [ownName, setOwnName] = useState('');
  const [picking, setPicking] = useState(false);
  useEffect(() => {
    adimiOku().then((stored) => stored && setOwnName((now) => now || stored));
  }, []);

  const drawn = mevcut?.sira?.tur === 'kura';
  const locked = drawn && !kilitAcik;
  const numbered = Boolean(mevcut) || taslak.yontem === 'elle';
  const kalanHak = Math.max(0, UYE_SINIRI - uyeler.length);

  function hasRoom() {
    if (kalanHak === 0) showAlert('Çok kalabalık', `En fazla ${UYE_SINIRI} kişi eklenebilir.`);
    return kalanHak > 0;
  }

  function append(people: SecilenKisi[]) {
    const added = people.slice(0, kalanHak).map((kisi) => ({ id: yeniKimlik(), ...kisi }));
    change({ uyeler: [...uyeler, ...added] });
  }

  function addTyped() {
    if (!typed.trim() || !hasRoom()) return;
    append([{ ad: typed.trim().slice(0, UYE_ADI_SINIRI) }]);
    setTyped('');
  }

  function addSelf() {
    const name = ownName.trim();
    if (!name) return showAlert('Adın', 'Listede görünecek adını yaz.');
    if (!hasRoom()) return;
    adimiYaz(name);
    const self = { id: yeniKimlik(), ad: name.slice(0, UYE_ADI_SINIRI), ben: true } as const;
    change({ uyeler: locked ? [...uyeler, self] : [self, ...uyeler] });
  }

  function openPicker() {
    if (!hasRoom()) return;
    Keyboard.dismiss();
    setPicking(true);
  }

  return (
    <View style={styles.section}>
      <Caption role="heading">
        {numbered ? 'KİŞİLER · SIRAYLA' : 'KİŞİLER'} ({uyeler.length})
      </Caption>

      {!uyeler.some(({ ben }) => ben) && (
        <Card look="lit" style={styles.notice}>
          <Metin bold>Sen de bu günde misin?</Metin>
          <Note>Kendini ekle; listede "SEN" yazar, sıran gelince sana özel hatırlatma görürsün.</Note>
          <View style={styles.add}>
            <Field
              {...NAME}
              placeholder="Adın"
              value={ownName}
              onChangeText={setOwnName}
              style={shared.fill}
            />
            <Button label="Beni ekle" onPress={addSelf} />
          </View>
        </Card>
      )}

      {drawn && <LockNotice locked={locked} unlock={() => change({ kilitAcik: true })} />}

      {uyeler.length > 0 && (
        <Card style={shared.rows}>
          {uyeler.map((uye, i) => (
            <MemberRow
              key={uye.id}
              uye={uye}
              place={i}
              last={i === uyeler.length - 1}
              numbered={numbered}
              movable={numbered && !locked}
              change={change}
            />
          ))}
        </Card>
      )}

      <View style={styles.add}>
        <Field
          {...NAME}
          placeholder="Kişi adı"
          returnKeyType="done"
          submitBehavior="submit"
          // The browser knows only the older name of the line above.
          blurOnSubmit={false}
          value={typed}
          onChangeText={setTyped}
          onSubmitEditing={addTyped}
          style={shared.fill}
        />
        <Button look="outlined" label="+ Ekle" onPress={addTyped} />
      </View>

      <Button look="outlined" icon="people-outline" label="Rehberden ekle" onPress={openPicker} />
      <Note size={12}>
        Rehberden eklenen numara yalnız bu telefonda kalır; "Hatırlat" doğrudan o kişinin WhatsApp'ını açar.
      </Note>
      <RehberSecici
        acik={picking}
        kapat={() => setPicking(false)}
        ekle={append}
        kalanHak={kalanHak}
        mevcutAdlar={uyeler.map(({ ad }) => ad)}
      />
    </View>
  );
}

function LockNotice({ locked, unlock }: { locked: boolean; unlock: () => void }) {
  const ask = () =>
    showAlert(
      'Kura sırası değişsin mi?',
      'Sıra kura ile belirlendi. Değiştirirsen grupta "Sıra kuradan sonra elle değiştirildi" yazacak.',
      [
        { text: 'Vazgeç', style: 'cancel' },
        { text: 'Kilidi aç', style: 'destructive', onPress: unlock },
      ],
    );
  return (
    <Card look="lit" style={styles.notice}>
      <Note tone="ink">
        {locked
          ? '🔒 Sıra kura ile belirlendi ve kilitli. Ad düzeltebilir, kişi ekleyebilirsin (sona eklenir).'
          : '🔓 Kilit açık: sırayı oklarla değiştirebilirsin. Kaydedince "sıra elle değiştirildi" olarak görünür.'}
      </Note>
      {locked && (
        <Press hitSlop={12} onPress={ask} style={styles.unlock}>
          <Metin size={14} bold tone="accent" style={styles.link}>
            Kilidi aç
          </Metin>
        </Press>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10 },
  notice: { padding: 14, gap: 6 },
  add: { flexDirection: 'row', gap: 8, marginTop: 2 },
  unlock: { alignSelf: 'flex-start' },
  link: { textDecorationLine: 'underline' },
});
