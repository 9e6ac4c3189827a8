import { Pressable } from 'react-native';
import { filledText } from '@/core/base/readers';
import { type AltinGunuGrubu, katilimciMi, type OrtakDurum } from '@/core/goldday/group';
import { fixed } from '@/core/theme';
import { Button, Caption, Card, Metin, Note, shared } from '@/goldday/kit';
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
  return (
    <Card edge={ortak.silindi ? 'down' : fixed.gold}>
      <Caption color="accent">{ortakBasligi(ortak, katilimci)}</Caption>
      {katilimci && !ortak.silindi && (
        <Pressable
          role="button"
          hitSlop={12}
          onPress={benDegis}
          style={({ pressed }) => pressed && shared.pressed}
        >
          <Metin bold color="accent">
            {ortak.benId ? `Sen: ${own} · değiştir` : 'Listede sen hangisisin? Seç'}
          </Metin>
        </Pressable>
      )}
      <Note size={14}>{ortakMetni(ortak, katilimci)}</Note>
      {refusal && (
        <Note size={14} color="down">
          {retMetni(refusal)}
        </Note>
      )}
      {!ortak.silindi && <Button text="Katılım bağlantısını paylaş" icon="link" onPress={baglantiPaylas} />}
    </Card>
  );
}
