import { useEffect, useState } from 'react';
import { Muted } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Caption } from '@/ui/text/caption';
import { useInSight } from '@/ui/use-in-sight';
import { useNow } from '@/ui/use-now';
import { useStore } from '@/ui/use-store';
import { ReadFailure } from '../card-pieces';
import { ANA_KURLAR, kipDestegi, kiptekiler } from './checks';
import type { Kapsam } from './draft';
import type { EditorProps } from './editor';
import { BulkButtons, BulkDialog } from './modes/bulk';
import { SwitchDialog } from './modes/single';
import { editorOf, leave, openEditor } from './open-editor';
import { LiveRow } from './rows/live';
import { ManualRow } from './rows/manual';
import { aciklama, Help, LockStrip, SaveBar, StatusBox } from './sections';

export const VEKALET_DOVIZ_METNI =
  'Vekaleten kayıt yapılamaz — süper admin değişikliği kendi ekranından (Fiyat › Döviz) yapar.';

const POLL_MS = 60_000;

/** How the exchange rates are published. With `kilit`, which says why, it can only be read. */
export function DovizFarkKarti({ kapsam = 'admin', kilit }: { kapsam?: Kapsam; kilit?: string }) {
  const { adminToken, jewelerToken } = useApp();
  const token = kapsam === 'admin' ? adminToken : jewelerToken;
  return (
    <Card title={kapsam === 'admin' ? '💱 Döviz Fiyat Farkı' : '💱 Döviz Kurları'}>
      {token ? <Body key={kapsam + token} token={token} kapsam={kapsam} kilit={kilit} /> : null}
    </Card>
  );
}

function Body({ token, kapsam, kilit }: { token: string; kapsam: Kapsam; kilit?: string }) {
  const [editor] = useState(() => editorOf(token, kapsam));
  const { editing, loadError, writing, gecis, toplu, unclear } = useStore(editor.store);
  const now = useNow();
  useInSight(editor.poll, false);
  useEffect(() => {
    void editor.load();
    const timer = setInterval(editor.poll, POLL_MS);
    openEditor.set(editor);
    return () => {
      clearInterval(timer);
      openEditor.set(null);
      leave(token, kapsam, editor);
    };
  }, [editor, token, kapsam]);

  if (!editing)
    return loadError === null ? (
      <Muted>Yükleniyor…</Muted>
    ) : (
      <ReadFailure text={loadError} retry={editor.load} />
    );

  const props = { editor, editing, writing, readOnly: !!kilit };
  return (
    <>
      <Muted>{aciklama(editing)}</Muted>
      {!!kilit && <LockStrip text={kilit} />}
      <StatusBox editing={editing} now={now} />
      {kapsam === 'admin' && kipDestegi(editing.kayit) && !kilit && <BulkButtons {...props} />}
      <Help editing={editing} />
      <Rows {...props} now={now} />
      {!kilit && <SaveBar {...props} unclear={unclear} />}
      {gecis && <SwitchDialog {...props} gecis={gecis} />}
      {toplu && <BulkDialog {...props} hedef={toplu} />}
    </>
  );
}

function Rows({ now, ...props }: EditorProps & { now: number }) {
  const canli = kiptekiler(props.editing, 'canli');
  const elle = kiptekiler(props.editing, 'elle');
  const ana = canli.filter((kod) => ANA_KURLAR.includes(kod));
  const diger = canli.filter((kod) => !ANA_KURLAR.includes(kod));
  const canliBasligi = ana.length > 0 ? 'DİĞER CANLI KURLAR' : 'CANLI KURLAR';
  return (
    <>
      {ana.map((kod) => (
        <LiveRow key={kod} {...props} kod={kod} />
      ))}
      {diger.length > 0 && (
        <Caption>{kipDestegi(props.editing.kayit) ? canliBasligi : 'DİĞER KURLAR'}</Caption>
      )}
      {diger.map((kod) => (
        <LiveRow key={kod} {...props} kod={kod} />
      ))}
      {elle.length > 0 && (
        <>
          <Caption>ELLE FİYATLI KURLAR</Caption>
          <Muted>
            Alış ve satışı siz girersiniz; virgülden sonra en çok 3 hane (0,280). Her kurun son güncelleme anı
            satırında yazar; 24 saatten eskisi sarıyla işaretlenir. 72 saat güncellenmezse listede "son fiyat"
            olarak görünür, 10 gün sonra listeden kalkar. Fiyat değişmediyse "Fiyatlar aynı — onayla" yeter.
          </Muted>
        </>
      )}
      {elle.map((kod) => (
        <ManualRow key={kod} {...props} kod={kod} now={now} />
      ))}
    </>
  );
}
