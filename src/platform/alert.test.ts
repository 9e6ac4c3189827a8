import { Alert } from 'react-native';
import { installAlerts, showAlert } from './alert';

test('a double tap asks one question, which can be asked again once it is answered', async () => {
  const phone = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
  const ask = () =>
    new Promise((answer) =>
      showAlert('Silinsin mi?', '', [{ text: 'Sil', onPress: () => answer('yes') }], {
        onDismiss: () => answer('no'),
      }),
    );
  const [first, second] = [ask(), ask()];
  expect(await second).toBe('no');
  expect(phone).toHaveBeenCalledTimes(1);
  phone.mock.calls[0]?.[2]?.[0]?.onPress?.();
  expect(await first).toBe('yes');
  void ask();
  expect(phone).toHaveBeenCalledTimes(2);
  phone.mockRestore();
});

test('every alert has a button, its own buttons stay as they are, and a failing action is caught', async () => {
  const phone = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
  const error = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  installAlerts();
  installAlerts();

  Alert.alert('Olmadı');
  Alert.alert('Olmadı', 'Tekrar dene.', []);
  const remove = {
    text: 'Sil',
    style: 'destructive' as const,
    onPress: jest.fn().mockRejectedValue(new Error()),
  };
  showAlert('Silinsin mi?', '', [{ text: 'Vazgeç', style: 'cancel' }, remove], { cancelable: true });

  expect(phone.mock.calls.map((call) => call[2]?.map((button) => button.text))).toEqual([
    ['Tamam'],
    ['Tamam'],
    ['Vazgeç', 'Sil'],
  ]);
  expect(phone.mock.calls[2]?.[3]).toEqual({ cancelable: true });
  phone.mock.calls[2]?.[2]?.[1]?.onPress?.();
  await Promise.resolve();
  await Promise.resolve();
  expect(remove.onPress).toHaveBeenCalledTimes(1);
  expect(error).toHaveBeenCalledTimes(1);
});
