import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ALARM_LIMIT, ayniAlarm, dovizAlarmKodu, type FiyatAlarmi } from '@/core/alarms/record';
import { showAlert } from '@/platform/alert';
import { Bolum, Satir, shared } from '@/settings/kit';
import { Announced } from '@/ui/accessibility/announced';
import { Chip } from '@/ui/controls/chip';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { openPage, useBoardProducts } from './pages';
import { Price } from './price';
import { kosulMetni, tarafAdi, yonMetinleri } from './texts';

const NOT_DELETED = 'Alarm silinemedi — tekrar dene';

interface Props {
  alarmlar: FiyatAlarmi[];
  failed: FiyatAlarmi | null;
  remove: (alarm: FiyatAlarmi) => unknown;
}

export function Alarmlar({ alarmlar, failed, remove }: Props) {
  const { colors } = useTheme();
  const [picking, setPicking] = useState(false);
  const { products, hasPage } = useBoardProducts();
  const togglePicker = () => setPicking((open) => !open);
  const count = alarmlar.length;
  const failedAt = failed ? alarmlar.findIndex((alarm) => ayniAlarm(alarm, failed)) : -1;
  return (
    <Bolum baslik={count > 0 ? `FİYAT ALARMLARIM (${count})` : 'FİYAT ALARMLARIM'}>
      {count === 0 && (
        <Satir
          ilk
          ikon="notifications-outline"
          yazi="Henüz alarm yok"
          alt="Ürünü seç, beklediğin fiyata gelince bildirim gelsin"
          sag={
            <Text maxFontSizeMultiplier={1.3} style={[styles.add, { color: colors.accent }]}>
              + Alarm kur
            </Text>
          }
          bas={togglePicker}
        />
      )}
      {alarmlar.map((alarm, i) => (
        <AlarmRow
          // biome-ignore lint/suspicious/noArrayIndexKey: two alarms can be equal, and a row holds no state
          key={i}
          alarm={alarm}
          ilk={i === 0}
          failed={i === failedAt}
          remove={remove}
          hasPage={hasPage(alarm.kod)}
        />
      ))}
      {count > 0 && count < ALARM_LIMIT && (
        <Satir
          ikon="add-circle-outline"
          yazi="Yeni alarm kur"
          sag={<Icon name={picking ? 'chevron-up' : 'chevron-down'} size={17} color={colors.inkFaint} />}
          bas={togglePicker}
        />
      )}
      {picking && <Picker products={products} close={() => setPicking(false)} />}
    </Bolum>
  );
}

function AlarmRow({
  alarm,
  ilk,
  failed,
  remove,
  hasPage,
}: {
  alarm: FiyatAlarmi;
  ilk: boolean;
  failed: boolean;
  remove: Props['remove'];
  /** Its product is still on the board. */
  hasPage: boolean;
}) {
  const { colors } = useTheme();
  const { kod, ad, esik } = alarm;
  const yon = yonMetinleri(alarm);
  const ask = () =>
    showAlert('Alarm silinsin mi?', `${ad} · ${kosulMetni(alarm)} haber verecekti.`, [
      { text: 'Vazgeç', style: 'cancel' },
      { text: 'Sil', style: 'destructive', onPress: () => remove(alarm) },
    ]);
  return (
    <>
      <Satir
        ilk={ilk}
        vurgu
        ikon={yon.icon}
        yazi={ad}
        alt={
          <Text style={[shared.small, { color: colors.inkDim }]}>
            {`${tarafAdi(alarm)} · ${yon.Kosul} `}
            <Price kod={kod} value={esik} />
          </Text>
        }
        bas={hasPage ? () => openPage(kod) : undefined}
        etiket={`${ad} alarmı: ${kosulMetni(alarm)}`}
        ipucu={dovizAlarmKodu(kod) ? 'Kur sayfasını açar' : 'Ürün sayfasını açar'}
        sagDugme
        sag={
          <Press spoken={`${ad} alarmını sil`} hitSlop={10} onPress={ask}>
            <Icon name="close-circle" size={24} color={colors.inkFaint} />
          </Press>
        }
      />
      {failed && (
        <Announced text={NOT_DELETED}>
          <Text style={[styles.failure, { color: colors.down }]}>{NOT_DELETED}</Text>
        </Announced>
      )}
    </>
  );
}

function Picker({ products, close }: { products: { code: string; name: string }[]; close: () => void }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.picker, shared.ruled, { borderTopColor: colors.hair }]}>
      <Text style={[shared.small, { color: colors.inkDim }]}>
        {products.length > 0 ? 'Hangi ürün için?' : 'Fiyatlar yükleniyor…'}
      </Text>
      <View style={shared.chips}>
        {products.map(({ code, name }) => (
          <Chip
            key={code}
            label={name}
            tone="accent"
            onPress={() => {
              close();
              openPage(code);
            }}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  add: { fontSize: 13, fontWeight: '700' },
  failure: { paddingLeft: 46, paddingRight: 14, paddingBottom: 10, fontSize: 12.5, fontWeight: '600' },
  picker: { gap: 10, padding: 14 },
});
