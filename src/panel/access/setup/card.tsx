import { useState } from 'react';
import { ApiHatasi, yanitBelirsizMi } from '@/core/api/client';
import { completeSetup, sozlesmeMetni, updateProfile } from '@/core/api/jeweler';
import type { UyelikSozlesmesi } from '@/core/api/records';
import { quietly } from '@/core/base/async';
import { GIZLILIK_ADRESI } from '@/core/settings';
import { explained, sifreBelirsiz } from '@/panel/kit/changes/outcome';
import { bildir, olmadi } from '@/panel/kit/dialogs';
import { hataMesaji } from '@/panel/kit/errors';
import { Muted, TextLink } from '@/panel/kit/text';
import { showAlert } from '@/platform/alert';
import { baglantiAc } from '@/platform/links/links';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Chip } from '@/ui/controls/chip';
import { Field, PasswordField } from '@/ui/controls/field';
import { SwitchRow } from '@/ui/controls/switch-row';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { useLoad } from '@/ui/use-load';
import { SozlesmeOkuma } from '../contract/reader';
import { ayniSozlesme, bedelEki } from '../contract/texts';
import { saysFinished, useNewPassword } from '../credentials/new-password';
import { geciciSifreHatasiMi, gidenSifre } from '../credentials/temporary-passwords';

const PASSWORD_HINT = 'Yeni şifre (en az 6 karakter)';
const ADDRESS_HINT = 'Dükkân adresi (rehberde görünür)';

interface Props {
  /** The setup is finished, or was found finished. */
  onDone: () => void;
  calisan?: boolean;
  gizli?: boolean;
}

/** The first login: an own password and the consents. A shop's owner also gives the address and approves the contract. */
export function SetupCard({ onDone, calisan = false, gizli = false }: Props) {
  const { jewelerToken: token, setJewelerToken, jetonunOturumunuKapat, rehberYenile } = useApp();
  const sahip = !calisan && !gizli;
  const [password, setPassword] = useState('');
  const [again, setAgain] = useState('');
  const [adres, setAdres] = useState('');
  const [kvkk, setKvkk] = useState(false);
  /** The very text that was read and accepted. */
  const [onaylanan, setOnaylanan] = useState<UyelikSozlesmesi | null>(null);
  const [reading, setReading] = useState(false);
  const sozlesme = useLoad(sahip ? token : null, sozlesmeMetni);
  const { mesgul, calistir } = useIslemKilidi();
  const newPassword = useNewPassword();

  // With the new token the panel may replace this card. The steps go on to their end all the same.
  async function complete() {
    if (password.length < 6) return bildir('Şifre kısa', 'Yeni şifre en az 6 karakter olmalı.');
    if (password !== again) return bildir('Uyuşmuyor', 'Şifreler aynı değil.');
    if (!kvkk || (sahip && !onaylanan))
      return bildir(
        'Onay gerekli',
        sahip
          ? 'Her iki metni de onaylamalısın. Sözleşme onayı metnin sonundaki düğmeyle verilir.'
          : 'KVKK metnini onaylamalısın.',
      );
    if (!token) return;
    const sifre = gidenSifre(password);
    const held = await newPassword.held(sifre, token);
    if (!held && onaylanan) {
      // The server records the text in force, and the card may have stood open since yesterday.
      const current = await sozlesmeMetni(token).catch((error) => {
        if (!yanitBelirsizMi(error)) throw error;
        // No password has gone out yet: none may be said to hold.
        olmadi(error);
      });
      if (!current) return;
      if (!ayniSozlesme(current, onaylanan)) {
        sozlesme.set(current);
        setOnaylanan(null);
        return bildir(
          'Sözleşme güncellendi',
          'Sen okuduktan sonra sözleşmenin metni ya da bedeli değişti. Yeni metni okuyup onayla.',
        );
      }
    }
    const renewed = held ?? (await newPassword.save(sifre, token, () => completeSetup(token, sifre, !gizli)));
    if (renewed) setJewelerToken(renewed, token);
    const address = adres.trim();
    if (sahip && address)
      await updateProfile(renewed ?? token, { address }).then(
        () => quietly(rehberYenile()),
        // The setup stands without it, and the address can be given in the panel.
        () => {},
      );
    bildir(
      'Tamamlandı',
      `Hesabın kuruldu. Yeni şifreni unutma!${sahip ? ' Mağaza logonu da Mağaza bölümünden ekleyebilirsin.' : ''}`,
    );
    onDone();
  }

  function failed(error: unknown) {
    if (error instanceof ApiHatasi && geciciSifreHatasiMi(error.kod))
      return showAlert('Yeni şifre gerekli', hataMesaji(error), [
        { text: 'Tamam', onPress: () => token && jetonunOturumunuKapat(token) },
      ]);
    if (!saysFinished(error)) return explained(sifreBelirsiz('geçici'))(error);
    bildir(
      'Kurulum zaten tamamlanmış',
      'Yazdığın yeni şifre kaydedilmedi. Şifreni Hesap › Şifre Değiştir bölümünden değiştirebilirsin.',
    );
    onDone();
  }

  const longestHint = sahip ? ADDRESS_HINT : PASSWORD_HINT;
  return (
    <Card title="Hesap Kurulumu (ilk giriş)">
      <Muted>
        {sahip
          ? 'Yeni şifreni belirle, dükkân adresini gir ve iki metni onayla. Onayların tarih, saat, metin sürümü ve IP adresiyle kayda işlenir.'
          : 'Yeni şifreni belirle ve KVKK metnini onayla. Onayın tarih, saat, metin sürümü ve IP adresiyle kayda işlenir.'}
      </Muted>
      <PasswordField
        label="YENİ ŞİFRE"
        placeholder={PASSWORD_HINT}
        hintLike={longestHint}
        editable={!mesgul}
        value={password}
        onChangeText={setPassword}
      />
      <PasswordField
        label="YENİ ŞİFRE (TEKRAR)"
        placeholder="Yeni şifre (tekrar)"
        hintLike={longestHint}
        editable={!mesgul}
        value={again}
        onChangeText={setAgain}
      />
      {sahip && (
        <>
          <Field
            label="DÜKKÂN ADRESİ"
            placeholder={ADDRESS_HINT}
            editable={!mesgul}
            value={adres}
            onChangeText={setAdres}
          />
          <Chip
            label={`📄 Üyelik Sözleşmesini Oku${bedelEki(sozlesme.value)}`}
            tone="accent"
            onPress={() => setReading(true)}
          />
        </>
      )}
      <TextLink label="KVKK Aydınlatma Metni’ni oku ↗" onPress={() => baglantiAc(GIZLILIK_ADRESI)} />
      {sahip && (
        <SozlesmeOkuma
          metin={sozlesme.value}
          gorunur={reading}
          kapat={() => setReading(false)}
          onayla={() => {
            setOnaylanan(sozlesme.value ?? null);
            setReading(false);
          }}
          hata={sozlesme.error !== null && !sozlesme.loading}
          tekrar={sozlesme.reload}
        />
      )}
      <SwitchRow
        label="KVKK Aydınlatma Metni’ni okudum, onaylıyorum"
        value={kvkk}
        disabled={mesgul}
        onChange={setKvkk}
      />
      {sahip && (
        <SwitchRow
          label="Üyelik Sözleşmesi’ni okudum, kabul ediyorum"
          hint="Sözleşme metnini açar; onay metnin sonundaki düğmeyle verilir"
          value={onaylanan !== null}
          disabled={mesgul}
          onChange={(on) => (on ? setReading(true) : setOnaylanan(null))}
        />
      )}
      <Button
        label="Kurulumu Tamamla"
        busy={mesgul}
        busyLabel="Kaydediliyor…"
        onPress={() => calistir(complete).catch(failed)}
      />
    </Card>
  );
}
