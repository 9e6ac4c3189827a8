import { showAlert } from './alert';

/** A question that a phone's system would ask, put as a dialog by the browser's twins. */
export const systemQuestion = (title: string, message: string, no: string, yes: string) =>
  new Promise<boolean>((resolve) =>
    showAlert(title, message, [
      { text: no, style: 'cancel', onPress: () => resolve(false) },
      { text: yes, onPress: () => resolve(true) },
    ]),
  );
