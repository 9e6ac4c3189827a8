import { useState } from 'react';
import { certain } from '@/core/api/certain';
import { getMe, sozlesmeBelgesi, sozlesmeMetni, sozlesmeOnayla } from '@/core/api/jeweler';
import { inForce } from '@/panel/kit/changes/outcome';
import { bildir, olmadi } from '@/panel/kit/dialogs';
import { errorSays, hataMesaji } from '@/panel/kit/errors';
import { ErrorLink, Muted } from '@/panel/kit/text';
import { cacheFiles } from '@/platform/media/cache-files';
import { shareFile } from '@/platform/one-share';
import { canShareFiles } from '@/platform/share';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Chip } from '@/ui/controls/chip';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { useLoad } from '@/ui/use-load';
import { Terms } from './document';
import { RETRY_TEXT, SozlesmeOkuma } from './reader';
import { bedelEki, nedenMetni, ozetSatirlari, vekilNedenMetni } from './texts';

interface Props {
  /** "paket", "surum", or anything else for a missing approval. */
  neden: string;
  onaylandi: () => void;
}

/** Asks the owner to approve the contract again. A proxy is only told so. */
export function SozlesmeYenidenOnayKarti(props: Props) {
  const { vekil } = useApp();
  if (vekil === null) return <Approval {...props} />;
  return (
    <Card look="gold" title="📄 Sözleşme Onayı Bekleniyor">
      <Muted>{vekilNedenMetni(props.neden)}</Muted>
    </Card>
  );
}

function Approval({ neden, onaylandi }: Props) {
  const { jewelerToken: token } = useApp();
  const { value, error, loading, reload } = useLoad(token, sozlesmeMetni);
  const [open, setOpen] = useState(false);
  const { mesgul, calistir } = useIslemKilidi('contract');
  const failed = error !== null && !loading;
  // A text that is being read anew is out of date, also when that reading fails.
  const metin = loading || failed ? undefined : value;

  async function approve() {
    if (!metin || !token) return;
    setOpen(false);
    const outcome = await certain({
      send: () => sozlesmeOnayla(token, metin),
      read: () => getMe(token),
      holds: ({ sozlesmeGuncel }) => sozlesmeGuncel === true,
    });
    if (outcome.kind === 'refused') throw outcome.error;
    if (!inForce(outcome)) return;
    bildir(
      'Onaylandı ✓',
      'Sözleşme onayın kaydedildi. Onaylı nüshanı Hesap › Üyelik Sözleşmem bölümünden indirebilirsin.',
    );
    onaylandi();
  }
  function refused(failure: unknown) {
    bildir('Onay kaydedilmedi', hataMesaji(failure));
    if (errorSays(failure, 'okurken güncellendi')) void reload();
  }

  return (
    <Card look="gold" title="📄 Sözleşme Onayın Bekleniyor">
      <Muted tone="ink">{nedenMetni(neden, metin)}</Muted>
      <Muted>Önceki onayın silinmez; hangi sürüme ve pakete verildiğiyle saklanır.</Muted>
      {failed ? (
        <ErrorLink text={RETRY_TEXT} onPress={reload} />
      ) : (
        <Button
          label={metin ? `Sözleşmeyi Oku ve Onayla${bedelEki(metin)}` : 'Yükleniyor…'}
          busy={mesgul}
          busyLabel="Kaydediliyor…"
          disabled={!metin}
          onPress={() => setOpen(true)}
        />
      )}
      <SozlesmeOkuma
        metin={metin}
        gorunur={open}
        kapat={() => setOpen(false)}
        onayla={() => calistir(approve).catch(refused)}
        hata={failed}
        tekrar={reload}
      />
    </Card>
  );
}

async function shareCopy(token: string) {
  const name = 'uyelik-sozlesmesi.html';
  const uri = await cacheFiles.write(name, await sozlesmeBelgesi(token));
  if (await canShareFiles()) await shareFile(uri, { type: 'text/html', title: 'Üyelik Sözleşmesi', name });
  else bildir('Paylaşım kapalı', 'Bu cihazda dosya paylaşımı kullanılamıyor.');
}

/** The owner's contract, to read and to keep a copy of. */
export function SozlesmemKarti() {
  const { jewelerToken: token } = useApp();
  const { value: metin } = useLoad(token, sozlesmeMetni);
  const [open, setOpen] = useState(false);
  const { mesgul, calistir } = useIslemKilidi();
  if (!metin || !token) return null;
  return (
    <Card title="📄 Üyelik Sözleşmem">
      <Terms rows={ozetSatirlari(metin)} />
      <Chip label="Sözleşmeyi Oku" tone="accent" onPress={() => setOpen(true)} />
      <Button
        label="Nüshamı İndir / Paylaş"
        busy={mesgul}
        busyLabel="Hazırlanıyor…"
        onPress={() => calistir(() => shareCopy(token)).catch(olmadi)}
      />
      <SozlesmeOkuma metin={metin} gorunur={open} kapat={() => setOpen(false)} />
    </Card>
  );
}
