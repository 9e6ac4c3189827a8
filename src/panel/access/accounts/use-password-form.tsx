import { useState } from 'react';
import { gidenSifre } from '@/panel/access/credentials/temporary-passwords';
import { bildir } from '@/panel/kit/dialogs';
import { PasswordField } from '@/ui/controls/field';

const LONGEST = 'Yeni şifre (en az 6 karakter)';

/**
 * The three fields of a password change. `mismatch` is what the user reads when the new one was not repeated rightly.
 * They rest while it is sent: else another password could stand there than the one that holds.
 */
export function usePasswordForm(mismatch: string, busy: boolean) {
  const [current, setCurrent] = useState('');
  const [next, setNext] = useState('');
  const [again, setAgain] = useState('');

  /** Says what is wrong, or sends the two passwords; the fields empty only after a success. */
  async function submit(send: (current: string, next: string) => Promise<void>) {
    if (!current) return bildir('Eksik bilgi', 'Mevcut şifreni gir.');
    if (next.length < 6) return bildir('Şifre kısa', 'Yeni şifre en az 6 karakter olmalı.');
    if (next !== again) return bildir('Uyuşmuyor', mismatch);
    await send(gidenSifre(current), gidenSifre(next));
    setCurrent('');
    setNext('');
    setAgain('');
  }

  const fields = (
    <>
      <PasswordField
        label="MEVCUT ŞİFRE"
        placeholder="Mevcut şifre"
        hintLike={LONGEST}
        autoComplete="current-password"
        editable={!busy}
        value={current}
        onChangeText={setCurrent}
      />
      <PasswordField
        label="YENİ ŞİFRE"
        placeholder={LONGEST}
        editable={!busy}
        value={next}
        onChangeText={setNext}
      />
      <PasswordField
        label="YENİ ŞİFRE (TEKRAR)"
        placeholder="Yeni şifre (tekrar)"
        hintLike={LONGEST}
        editable={!busy}
        value={again}
        onChangeText={setAgain}
      />
    </>
  );
  return { fields, submit };
}
