import { View } from 'react-native';
import {
  GECICI_EN_ILERI_GUN,
  GECICI_EN_UZUN_GUN,
  GECICI_NOT_UZUNLUK,
  type GeciciKapaliKaydi,
  geciciNotu,
} from '@/core/hours/closure';
import { gunEkle, gunFarki, trGun } from '@/core/text/days';
import { GunAdimlayici } from '@/panel/kit/day-stepper';
import { panelStyles } from '@/panel/kit/styles';
import { Muted } from '@/panel/kit/text';
import { Button } from '@/ui/controls/button';
import { Chip } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { ilkGunle, notMetni } from './closure-rules';

const SURELER = [
  [1, '1 gün'],
  [3, '3 gün'],
  [7, '1 hafta'],
  [14, '2 hafta'],
] as const;

interface Props {
  form: GeciciKapaliKaydi;
  now: number;
  mesgul: boolean;
  /** Null closes the form. */
  onChange: (form: GeciciKapaliKaydi | null) => void;
  onSave: () => void;
}

export function ClosureForm({ form, now, mesgul, onChange, onSave }: Props) {
  const bugun = trGun(now);
  const ilk = gunFarki(bugun, form.bas);
  const son = gunFarki(bugun, form.bit);
  const notu = geciciNotu(form, now);
  return (
    <>
      <GunAdimlayici
        etiket="İlk gün"
        deger={ilk}
        min={0}
        max={GECICI_EN_ILERI_GUN}
        disabled={mesgul}
        onChange={(gun) => onChange(ilkGunle(form, gunEkle(bugun, gun)))}
      />
      <GunAdimlayici
        etiket="Son gün"
        deger={son}
        min={ilk}
        max={ilk + GECICI_EN_UZUN_GUN - 1}
        disabled={mesgul}
        onChange={(gun) => onChange({ ...form, bit: gunEkle(bugun, gun) })}
      />
      <View style={panelStyles.wrap}>
        {SURELER.map(([gunler, label]) => (
          <Chip
            key={label}
            label={label}
            selected={son - ilk + 1 === gunler}
            disabled={mesgul}
            onPress={() => onChange({ ...form, bit: gunEkle(form.bas, gunler - 1) })}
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
