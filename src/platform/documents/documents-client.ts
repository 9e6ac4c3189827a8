import { initializeApp } from 'firebase/app';
import {
  connectFirestoreEmulator,
  deleteDoc,
  deleteField,
  doc,
  getDocFromServer,
  getFirestore,
  onSnapshot,
  setDoc,
  updateDoc,
} from 'firebase/firestore';
import { BULUT_AYARI, BULUT_YEREL_ADRES } from '@/core/settings';
import { DELETE_FIELD, type DocumentData, type DocumentError } from './documents.types';

const db = getFirestore(initializeApp(BULUT_AYARI));

if (BULUT_YEREL_ADRES) {
  const { hostname, port, protocol } = new URL(BULUT_YEREL_ADRES);
  connectFirestoreEmulator(db, hostname, Number(port) || (protocol === 'https:' ? 443 : 80));
}

// Without a connection the client answers from its own cache: with what it heard last, or that there is no such document.
// Nobody here may take that for news.

export const listen = (
  path: string,
  onData: (data: DocumentData | undefined) => void,
  onError: (error: DocumentError) => void,
) =>
  onSnapshot(
    doc(db, path),
    // Without these, a document that the server confirms anew after a lost connection would not be heard of.
    { includeMetadataChanges: true },
    (belge) => {
      if (!belge.metadata.fromCache) onData(belge.data());
    },
    onError,
  );

export const get = async (path: string): Promise<DocumentData | undefined> =>
  (await getDocFromServer(doc(db, path))).data();

export const set = (path: string, data: DocumentData): Promise<void> => setDoc(doc(db, path), data);

export const update = (path: string, fields: DocumentData): Promise<void> =>
  updateDoc(
    doc(db, path),
    Object.fromEntries(Object.entries(fields).map(([k, v]) => [k, v === DELETE_FIELD ? deleteField() : v])),
  );

export const remove = (path: string): Promise<void> => deleteDoc(doc(db, path));
