import { Text } from 'react-native';
import { ALAN_ADI, type SinirAlani, sinirYazi } from '@/core/members/packages';
import { unbroken } from '@/core/text/unbroken';
import { Bold, Box, Note, SaveRow } from '@/panel/kit/pieces';
import { Muted } from '@/panel/kit/text';
import { useTheme } from '@/ui/theme';
import { TouchRest } from '@/ui/touch-rest';
import type { EtkilenenSatir } from './answer';
import { PAKET_ETIKETI } from './badge';
import type { PaketTaslagi } from './use-draft';

const LISTED = 12;

/** Names the members whose rights a change lowers, before anything is written. */
export function Confirmation({ rows, draft }: { rows: EtkilenenSatir[]; draft: PaketTaslagi }) {
  const { colors } = useTheme();
  const kapanan = (alan: SinirAlani) => rows.some((row) => row.alan === alan && row.yeni === 0);
  return (
    <TouchRest atFirst since="">
      <Box border={colors.down}>
        <Muted role="alert" tone="down">
          <Bold>{`Bu değişiklik ${new Set(rows.map(({ id }) => id)).size} üyenin hakkını azaltır:`}</Bold>
        </Muted>
        {rows.slice(0, LISTED).map(({ id, ad, paket, alan, eski, yeni, kullanim, asim }) => (
          <Note key={`${id} ${alan}`} tone="ink">
            {`• ${ad} · ${PAKET_ETIKETI[paket]} · ${ALAN_ADI[alan]}: `}
            {unbroken(`${sinirYazi(eski)} → ${sinirYazi(yeni)}`)}{' '}
            <Text
              style={{ color: asim ? colors.down : colors.inkFaint }}
            >{`(kullanım ${kullanim}${asim ? ' — sınırı aşıyor' : ''})`}</Text>
          </Note>
        ))}
        {rows.length > LISTED && <Note>{`… ve ${rows.length - LISTED} satır daha`}</Note>}
        <Note>
          {
            'Fazla ürün silinmez, yayından çıkar (kuyumcunun sırasıyla ilk N yayında kalır); fazla çalışan hesabı kapanmaz, yalnız yenisi açılamaz.'
          }
          {kapanan('vitrin') && ' Vitrini KAPANAN üyenin ürünleri hemen yayından kalkar (silinmez).'}
          {kapanan('hikayeGunluk') && ' Hikâyesi KAPANAN üyenin yayındaki hikâyeleri hemen listeden kalkar.'}
          {' Kaydedilsin mi?'}
        </Note>
        <SaveRow
          danger
          label="Evet, kaydet"
          busyLabel="Kaydediliyor…"
          busy={draft.mesgul}
          onSave={draft.onayla}
          onCancel={draft.vazgec}
        />
      </Box>
    </TouchRest>
  );
}
