import { SharedObject } from '../engine/emitter';
import { type Play, refusal } from '../engine/modules';
import { underSystemScreen } from './system';

export class Contacts {
  permission: 'granted' | 'denied' | 'undetermined' = 'undetermined';
  /** What the user says when the system asks. */
  answer: 'granted' | 'denied' = 'granted';
  book: Record<string, unknown>[] = [];
}

export const play: Play = (host) => {
  const { os, device } = host;
  const state = device.use(Contacts);
  class Contact extends SharedObject {
    /** Only the fields that were asked for, and null for those that a contact lacks. */
    static async getAllDetails(fields: string[]) {
      if (state.permission !== 'granted')
        throw refusal('ERR_MISSING_PERMISSION', 'Missing READ_CONTACTS permission');
      return state.book.map((contact, i) => ({
        id: String(i + 1),
        ...Object.fromEntries(fields.map((field) => [field, contact[field] ?? null])),
      }));
    }
  }
  return {
    expo: {
      ExpoContactsNext: {
        ...(os === 'ios' ? { ContactNext: Contact } : { Contact, ContactNext: undefined }),
        Group: undefined,
        Container: undefined,
        async requestPermissionsAsync() {
          if (state.permission === 'undetermined')
            state.permission = await underSystemScreen(host, () => state.answer);
          const granted = state.permission === 'granted';
          return { status: state.permission, granted, canAskAgain: granted, expires: 'never' };
        },
      },
    },
  };
};
