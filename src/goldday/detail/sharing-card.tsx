import { filledText } from '@/core/base/readers';
import { type AltinGunuGrubu, katilimciMi, type OrtakDurum } from '@/core/goldday/group';
import { Metin, Note, shared } from '@/goldday/text';
import { paylasiliyor } from '@/platform/one-share';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Press } from '@/ui/controls/press';
import { Caption } from '@/ui/text/caption';
import { useStore } from '@/ui/use-store';
import { ortakBasligi, ortakMetni, retMetni } from './texts';

interface Props {
  g: AltinGunuGrubu;
  ortak: OrtakDurum;
  benDegis: () => void;
  baglantiPaylas: () => void;
}

/** How a shared group stands with the server. */
export function OrtakKarti({ g, ortak, benDegis, baglantiPaylas }: Props) {
  const katilimci = katilimciMi(g);
  const refusal = katilimci ? null : filledText(ortak.gonderilemedi);
  const own = g.uyeler.find(({ ben }) => ben)?.ad ?? '—';
  const sharing = useStore(paylasiliyor);
  return (
    <Card look={ortak.silindi ? 'red' : 'gold'} style={shared.section}>
      <Caption role="heading" tone="accent">
        {ortakBasligi(ortak, katilimci)}
      </Caption>
      {katilimci && !ortak.silindi && (
        <Press hitSlop={12} onPress={benDegis}>
          <Metin bold tone="accent">
            {ortak.benId ? `Sen: ${own} · değiştir` : 'Listede sen hangisisin? Seç'}
          </Metin>
        </Press>
      )}
      <Note size={14}>{ortakMetni(ortak, katilimci)}</Note>
      {refusal && (
        <Note size={14} tone="down">
          {retMetni(refusal)}
        </Note>
      )}
      {!ortak.silindi && (
        <Button
          look="outlined"
          icon="link"
          label="Katılım bağlantısını paylaş"
          busy={sharing}
          onPress={baglantiPaylas}
        />
      )}
    </Card>
  );
}
