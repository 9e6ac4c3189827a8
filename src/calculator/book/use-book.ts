import { useEffect, useMemo } from 'react';
import { quietly } from '@/core/base/async';
import { finiteNumber } from '@/core/base/readers';
import type { Store } from '@/core/base/store';
import { jetonKimligi } from '@/core/session/token';
import { useApp } from '@/shell/state/use-app';
import type { AcikHesap } from '../account/account';
import { type Book, createBook } from './book';

/** The bill book of the jeweler who is logged in. */
export function useBook(hesap: Store<AcikHesap>, uyariGoster: (text: string) => void): Book {
  const { jewelerToken, jeweler } = useApp();
  const kuyumcu = jetonKimligi(jewelerToken).kuyumcuNo ?? finiteNumber(jeweler?.id);
  // Another owner, another book; a renewed token keeps it.
  const book = useMemo(() => createBook(kuyumcu, hesap, uyariGoster), [kuyumcu, hesap, uyariGoster]);
  useEffect(() => quietly(book.ac()), [book]);
  return book;
}
