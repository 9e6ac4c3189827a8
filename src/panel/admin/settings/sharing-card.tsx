import { useState } from 'react';
import { setMobilAyar } from '@/core/api/admin/accounts';
import { certain } from '@/core/api/certain';
import { bildir } from '@/panel/kit/dialogs';
import { yazmaHatasi } from '@/panel/kit/errors';
import { Muted } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { SwitchRow } from '@/ui/controls/switch-row';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';

/** Whether customers without a login may share the price list. */
export function MobilAyarKarti() {
  const { adminToken, odaInfo } = useApp();
  // The chamber's document follows a change only later.
  const [chosen, setChosen] = useState<boolean | null>(null);
  const { mesgul, calistir } = useIslemKilidi('sharing');

  async function change(paylasimHerkese: boolean) {
    if (!adminToken) return;
    setChosen(paylasimHerkese);
    const outcome = await certain({ send: () => setMobilAyar(adminToken, { paylasimHerkese }) });
    if (outcome.kind === 'done') return;
    // Without an answer only the chamber's document can tell.
    setChosen(outcome.kind === 'unknown' ? null : !paylasimHerkese);
    bildir('Olmadı', yazmaHatasi(outcome));
  }

  return (
    <Card title="Mobil Ayarlar">
      <SwitchRow
        label="Fiyat paylaşımı herkese açık"
        detail="Açıkken giriş yapmamış kullanıcılar da fiyat listesini paylaşabilir. Kapalıyken yalnız üye kuyumcular paylaşır."
        value={chosen ?? odaInfo?.mobil?.paylasimHerkese === true}
        disabled={mesgul}
        onChange={(value) => calistir(() => change(value))}
      />
      <Muted tone="inkFaint">Değişiklik cihazlara birkaç dakika içinde yansır.</Muted>
    </Card>
  );
}
