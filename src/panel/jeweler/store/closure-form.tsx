import { View } from 'react-native';
import { GECICI_EN_ILERI_GUN, GECICI_NOT_UZUNLUK, geciciNotu } from '@/core/hours/closure';
import { GunAdimlayici } from '@/panel/kit/day-stepper';
import { panelStyles } from '@/panel/kit/styles';
import { Muted } from '@/panel/kit/text';
import { Button } from '@/ui/controls/button';
import { Chip } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { enGecSon, ilkGunle, type KapanisFormu, kapanisKaydi, notMetni } from './closure-rules';

const SURELER = [
  [1, '1 gün'],
  [3, '3 gün'],
  [7, '1 hafta'],
  [14, '2 hafta'],
] as const;

interface Props {
  form: KapanisFormu;
  now: number;
  mesgul: boolean;
  /** Null closes the form. */
  onChange: (form: KapanisFormu | null) => void;
  onSave: () => void;
}

export function ClosureForm({ form, now, mesgul, onChange, onSave }: Props) {
  const { ilk, son } = form;
  const notu = geciciNotu(kapanisKaydi(form, now), now);
  return (
    <>
      <GunAdimlayici
        etiket="İlk gün"
        deger={ilk}
        min={0}
        max={GECICI_EN_ILERI_GUN}
        disabled={mesgul}
        onChange={(gun) => onChange(ilkGunle(form, gun))}
      />
      <GunAdimlayici
        etiket="Son gün"
        deger={son}
        min={ilk}
        max={enGecSon(ilk)}
        disabled={mesgul}
        onChange={(gun) => onChange({ ...form, son: gun })}
      />
      <View style={panelStyles.wrap}>
        {SURELER.map(([gunler, label]) => (
          <Chip
            key={label}
            label={label}
            selected={son - ilk + 1 === gunler}
            disabled={mesgul}
            onPress={() => onChange({ ...form, son: ilk + gunler - 1 })}
          />
        ))}
      </View>
      <Field
        label="NOT"
        placeholder="Not (isteğe bağlı) — örn. Bayram tatili"
        maxLength={GECICI_NOT_UZUNLUK}
        editable={!mesgul}
        value={form.not}
        onChangeText={(not) => onChange({ ...form, not })}
      />
      {notu && (
        <Muted>
          Müşteri görecek:{' '}
          <Muted tone={notu.bugun ? 'down' : 'ink'} style={panelStyles.bold}>
            {notMetni(notu)}
          </Muted>
        </Muted>
      )}
      <View style={panelStyles.row}>
        <View style={panelStyles.grow}>
          <Button label="Kapanışı Kaydet" busy={mesgul} busyLabel="Kaydediliyor…" onPress={onSave} />
        </View>
        <Button look="text" label="Vazgeç" disabled={mesgul} onPress={() => onChange(null)} />
      </View>
    </>
  );
}
