import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { sayiYaz } from '@/core/text/numbers';
import { Field } from './field';

function Amount() {
  const [value, setValue] = useState('');
  return (
    <Field
      aria-label="Tutar"
      value={value}
      onChangeText={(text) => setValue(sayiYaz(Number(text.replace(/\./g, ''))))}
    />
  );
}

test('an amount has its dots under fast fingers too, and none but its own', async () => {
  await render(<Amount />);
  const field = screen.getByLabelText('Tutar');
  // The phone drops an answer to a key that is no longer the last one.
  for (const [typed, shown, cursor = typed.length] of [
    ['5000', '5.000'],
    ['50000', '50.000'],
    ['500000', '500.000'],
    ['50000', '50.000'],
    ['5000', '5.000'],
    // Its dot is deleted.
    ['5000', '5000', 1],
    // Its first digit, to type another.
    ['000', '000', 0],
    // An Android keypad has a dot, but the amount takes none.
    ['150', '150'],
    ['1.50', '150', 2],
  ] as [string, string, number?][]) {
    await fireEvent(field, 'change', { nativeEvent: { selection: { start: cursor, end: cursor } } });
    await fireEvent.changeText(field, typed);
    expect(field.props.value).toBe(shown);
  }
});

test.each([
  ['decimal-pad', '12,50'],
  [undefined, '١٢٫۵۰'],
] as const)('an Arabic or Persian keyboard writes %s as %s', async (keyboardType, text) => {
  const onChangeText = jest.fn();
  await render(<Field aria-label="Gram" value="" {...{ keyboardType, onChangeText }} />);
  await fireEvent.changeText(screen.getByLabelText('Gram'), '١٢٫۵۰');
  expect(onChangeText).toHaveBeenCalledWith(text);
});
