import { BULUT_ACIK } from '@/core/settings';
import type { DocumentData, DocumentError } from './documents.types';

// The shared handle to the hosted cloud documents. The client itself is heavy and loads with the first use.

export interface Documents {
  /**
   * Follows a document; a missing one is undefined. After a lost connection it comes again, changed or not. After an error
   * the listener has ended.
   */
  listen(
    path: string,
    onData: (data: DocumentData | undefined) => void,
    onError: (error: DocumentError) => void,
  ): () => void;
  /** Fails without a connection. */
  get(path: string): Promise<DocumentData | undefined>;
  /** Writes the whole document. Offline it settles only once the connection is back. */
  set(path: string, data: DocumentData): Promise<void>;
  /** Changes the named fields of an existing document; `DELETE_FIELD` as a value removes the field. */
  update(path: string, fields: DocumentData): Promise<void>;
  remove(path: string): Promise<void>;
}

type Client = typeof import('./documents-client');
let yukleniyor: Promise<Client> | null = null;

let held = Promise.resolve();

/** Keeps the client from loading while the start has more urgent work. Whoever asks meanwhile waits. Gives the release. */
export function holdDocuments(): () => void {
  let release = () => {};
  held = new Promise((done) => {
    release = done;
  });
  return release;
}

function client(): Promise<Client> {
  yukleniyor ??= held
    .then(() => import('./documents-client'))
    .catch((hata) => {
      yukleniyor = null;
      throw hata;
    });
  return yukleniyor;
}

const acik: Documents = {
  listen(path, onData, onError) {
    let bitti = false;
    let birak: (() => void) | null = null;
    client().then(
      (c) => {
        if (!bitti)
          birak = c.listen(
            path,
            (data) => !bitti && onData(data),
            (hata) => !bitti && onError(hata),
          );
      },
      (hata) => !bitti && onError(hata),
    );
    return () => {
      bitti = true;
      birak?.();
    };
  },
  get: async (path) => (await client()).get(path),
  set: async (path, data) => (await client()).set(path, data),
  update: async (path, fields) => (await client()).update(path, fields),
  remove: async (path) => (await client()).remove(path),
};

/** Null when the build has no cloud backend; every caller then falls back on its own. */
export const documents: Documents | null = BULUT_ACIK ? acik : null;
