import { StyleSheet, Text, View } from 'react-native';
import { type AlarmTarafi, alarmTarafi, type FiyatAlarmi } from '@/core/alarms/record';
import { trKucuk } from '@/core/text/turkish';
import { alarmFiyatOkunan, alarmFiyatYaz, ornekFiyat, TARAF_ADI, yonOkunan } from '@/shell/alarms/texts';
import { Announced } from '@/ui/accessibility/announced';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Choices } from '@/ui/controls/chip';
import { Close } from '@/ui/controls/close';
import { Field } from '@/ui/controls/field';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { type AlarmCardProps, useAlarmCard } from './use-alarm-card';

const SIDES: { key: AlarmTarafi; label: string }[] = [
  { key: 'satis', label: 'Satış' },
  { key: 'alis', label: 'Alış (bozdurma)' },
];

/** Sets and deletes the price alarms of one product or currency. */
export function AlarmKarti(props: AlarmCardProps) {
  const { colors, large } = useTheme();
  const { kod, alis } = props;
  const card = useAlarmCard(props);
  const side = TARAF_ADI[card.taraf];
  const size = large ? larger : usual;
  return (
    <Card title="FİYAT ALARMI">
      <Text style={[size.text, { color: colors.inkDim }]}>
        Bu fiyat belirlediğin değeri geçince telefonuna bildirim gelir. Bildirim bir kez gönderilir.
      </Text>

      {card.permission !== null && card.permission !== 'acik' && <PermissionBox onAllow={card.allow} />}

      <View style={styles.group}>
        <Choices
          label="Hangi fiyat"
          options={SIDES.map((option) => ({ ...option, disabled: option.key === 'alis' && alis === null }))}
          value={card.taraf}
          onChange={card.setTaraf}
          even
          chipStyle={styles.side}
        />
        <Text style={[size.note, { color: colors.inkDim }]}>
          {alis === null ? (
            'Bu üründe alış fiyatı yok — alarm satış fiyatına kurulur.'
          ) : (
            <>
              {side} fiyatı:{' '}
              <Text style={[styles.figures, { color: colors.num }]}>{alarmFiyatYaz(kod, card.fiyat)}</Text>
            </>
          )}
        </Text>
      </View>

      <View style={styles.threshold}>
        <Button
          look="outlined"
          label={card.yon === 'ust' ? '▲ Üstüne çıkarsa' : '▼ Altına düşerse'}
          spoken={`Alarm yönü: ${yonOkunan(card.yon)}`}
          hint="Dokununca yönü değiştirir"
          onPress={card.turn}
          style={styles.direction}
        />
        <Field
          aria-label={`Alarm fiyatı, ${trKucuk(side)} tarafı, lira`}
          keyboardType="decimal-pad"
          returnKeyType="done"
          maxLength={20}
          value={card.typed}
          onChangeText={card.setTyped}
          onSubmitEditing={card.setAlarm}
          placeholder={ornekFiyat(kod, card.fiyat)}
          after={<Text style={[size.note, styles.lira, { color: colors.inkDim }]}>₺</Text>}
          style={styles.field}
        />
      </View>

      <Button label="+ Alarm Kur" spoken="Alarm kur" busy={card.busy} onPress={card.setAlarm} />

      <Announced text={card.message} style={!card.message && styles.empty}>
        {card.message !== '' && (
          <Text style={[styles.message, size.text, { color: colors.accent }]}>{card.message}</Text>
        )}
      </Announced>

      {card.alarms.length > 0 && (
        <View>
          {card.alarms.map((alarm, i) => (
            <AlarmRow key={rowKey(card.alarms, i)} alarm={alarm} onRemove={() => card.remove(alarm)} />
          ))}
        </View>
      )}
    </Card>
  );
}

/** An alarm that is set twice gets a key of its own the second time. */
function rowKey(alarms: FiyatAlarmi[], i: number): string {
  const text = JSON.stringify(alarms[i]);
  return `${text} ${alarms.slice(0, i).filter((each) => JSON.stringify(each) === text).length}`;
}

function PermissionBox({ onAllow }: { onAllow: () => void }) {
  const { colors, large } = useTheme();
  return (
    <Card look="gold">
      <View style={styles.warning}>
        <Icon name="notifications-off-outline" size={20} color={colors.goldDim} />
        <Text style={[styles.flexible, (large ? larger : usual).text, { color: colors.ink }]}>
          Bildirim izni kapalı — alarm çalsa da telefonunda görünmez.
        </Text>
      </View>
      <Button look="outlined" low label="Bildirim iznini aç" onPress={onAllow} />
    </Card>
  );
}

function AlarmRow({ alarm, onRemove }: { alarm: FiyatAlarmi; onRemove: () => void }) {
  const { colors, large } = useTheme();
  const size = large ? larger : usual;
  const side = TARAF_ADI[alarmTarafi(alarm)];
  const threshold = alarmFiyatYaz(alarm.kod, alarm.esik);
  return (
    <View style={[styles.row, { borderTopColor: colors.hair }]}>
      <Text
        accessibilityLabel={`${side} ${alarmFiyatOkunan(alarm.kod, alarm.esik)} ${yonOkunan(alarm.yon)}`}
        style={[styles.figures, styles.flexible, size.price, { color: colors.num }]}
      >
        {alarm.yon === 'ust' ? '▲' : '▼'} {threshold}
        {'  '}
        <Text style={[styles.sideName, size.note, { color: colors.inkDim }]}>{side}</Text>
      </Text>
      <Close spoken={`${side} ${threshold} alarmını sil`} onPress={onRemove} style={styles.cross} />
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: 8 },
  side: { minHeight: 44, borderRadius: 14 },
  // They stand beside each other as long as both have room.
  threshold: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  direction: { flexGrow: 1 },
  field: { flexGrow: 1, flexBasis: 140 },
  lira: { marginRight: 14, pointerEvents: 'none' },
  message: { textAlign: 'center', fontWeight: '700' },
  /** An empty line takes no room, not even the gap before it. */
  empty: { marginTop: -12 },
  row: { flexDirection: 'row', alignItems: 'center', borderTopWidth: 1, minHeight: 50 },
  // Its sign, not its touch area, ends at the card's edge.
  cross: { marginRight: -9 },
  warning: { flexDirection: 'row', gap: 10 },
  flexible: { flex: 1 },
  figures: { fontWeight: '700', fontVariant: ['tabular-nums'] },
  sideName: { fontWeight: '400' },
});

const usual = StyleSheet.create({
  text: { fontSize: 14, lineHeight: 20 },
  note: { fontSize: 13, lineHeight: 18 },
  price: { fontSize: 16 },
});

const larger = StyleSheet.create({
  text: { fontSize: 18, lineHeight: 25 },
  note: { fontSize: 17, lineHeight: 23 },
  price: { fontSize: 21 },
});
