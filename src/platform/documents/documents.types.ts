// What the handle and its lazily loaded client both speak of.

export type DocumentData = Record<string, unknown>;

/** What a failed read, write or listener carries, such as "permission-denied" or "not-found". */
export interface DocumentError extends Error {
  code?: string;
}

export const DELETE_FIELD: unique symbol = Symbol('delete field');
