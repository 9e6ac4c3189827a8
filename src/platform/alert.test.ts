import { Alert } from 'react-native';
import { installAlerts, showAlert } from './alert';

test('every alert has a button, its own buttons stay as they are, and a failing action is caught', async () => {
  const telefon = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
  const hata = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  installAlerts();
  installAlerts();

  Alert.alert('Olmadı');
  Alert.alert('Olmadı', 'Tekrar dene.', []);
  const sil = {
    text: 'Sil',
    style: 'destructive' as const,
    onPress: jest.fn().mockRejectedValue(new Error()),
  };
  showAlert('Silinsin mi?', '', [{ text: 'Vazgeç', style: 'cancel' }, sil], { cancelable: true });

  expect(telefon.mock.calls.map((cagri) => cagri[2]?.map((dugme) => dugme.text))).toEqual([
    ['Tamam'],
    ['Tamam'],
    ['Vazgeç', 'Sil'],
  ]);
  expect(telefon.mock.calls[2]?.[3]).toEqual({ cancelable: true });
  telefon.mock.calls[2]?.[2]?.[1]?.onPress?.();
  await Promise.resolve();
  await Promise.resolve();
  expect(sil.onPress).toHaveBeenCalledTimes(1);
  expect(hata).toHaveBeenCalledTimes(1);
});
