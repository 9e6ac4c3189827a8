import { View } from 'react-native';
import { useApp } from '@/shell/state/use-app';
import { Button } from '@/ui/controls/button';
import { Chip } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { BottomSheet } from '@/ui/sheet/bottom-sheet';
import { Caption } from '@/ui/text/caption';
import { layout, Words } from '../kit/texts';
import {
  birimIsareti,
  birimSec,
  HEDEF_AD_SINIRI,
  type HedefTaslagi,
  hedefBirimleri,
  hedefMiktariBicimle,
} from './rules';

interface Props {
  open: boolean;
  draft: HedefTaslagi;
  saving: boolean;
  onChange: (draft: HedefTaslagi) => void;
  onClose: () => void;
  onSave: () => void;
  /** Null while there is no goal. */
  onRemove: (() => void) | null;
}

export function HedefSayfasi({ open, draft, saving, onChange, onClose, onSave, onRemove }: Props) {
  const { products } = useApp();
  const lira = draft.kod === 'TL';
  const isaret = birimIsareti(draft.kod, products);
  return (
    <BottomSheet
      open={open}
      onClose={onClose}
      locked={saving}
      title="Birikim hedefi"
      label="Birikim hedefi"
      closeText={null}
      tapBeside="keyboard-first"
      footer={
        <View style={layout.footer}>
          <Button label="Kaydet" busy={saving} onPress={onSave} />
          {onRemove && (
            <Button label="Hedefi kaldır" look="text" low tone="down" disabled={saving} onPress={onRemove} />
          )}
        </View>
      }
    >
      <Field
        label="NE İÇİN? (İSTEĞE BAĞLI)"
        aria-label="Ne için, isteğe bağlı"
        placeholder="örn. Düğün, Ev"
        maxLength={HEDEF_AD_SINIRI}
        value={draft.ad}
        onChangeText={(ad) => onChange({ ...draft, ad })}
      />
      <View style={layout.stack}>
        <Caption>HEDEF</Caption>
        <View style={layout.wrap}>
          {hedefBirimleri(products).map(({ kod, ad }) => (
            <Chip
              key={kod}
              role="button"
              label={ad}
              selected={kod === draft.kod}
              onPress={() => onChange(birimSec(draft, kod))}
            />
          ))}
        </View>
      </View>
      <View style={layout.row}>
        <Field
          large
          selectTextOnFocus
          aria-label={`Hedef miktarı, ${lira ? 'lira' : isaret}`}
          keyboardType={lira ? 'number-pad' : 'decimal-pad'}
          placeholder={lira ? 'örn. 250.000' : 'örn. 20'}
          value={draft.miktar}
          onChangeText={(text) => onChange({ ...draft, miktar: hedefMiktariBicimle(draft.kod, text) })}
          style={layout.fill}
        />
        <Words kind="name" tone="inkDim">
          {isaret}
        </Words>
      </View>
    </BottomSheet>
  );
}
