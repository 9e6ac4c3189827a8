/*
 * Offers switches that refuse or hold writes to `pushTokens` and `takipler`, and that spoil the
 * nickname call in two ways. What is on is read from the document store and the faults each time,
 * not kept here.
 */
import { esit } from '@/core/base/equal';
import { subject } from '../base/subject';
import { faultToggle, toggle } from '../base/switches';
import type { DocumentStore, WriteRefusal } from '../documents/store';

// Each way in which "Verilerimi sil" can be left half done. A collection has one fault at a time.

const NICKNAME = '/api/davet/takma-ad';

/**
 * The two refusals on `pushTokens` differ only in content, {} against { kinds: ['delete'] }, and
 * this comparison tells which button is lit.
 */
const refusing = (label: string, documents: DocumentStore, path: string, refusal: WriteRefusal = {}) =>
  toggle(label, esit(documents.refusalOf(path), refusal), (on) => {
    // Clears whatever the collection has, a held write included, before the new fault is set.
    documents.restore(path);
    if (on) documents.refuseWrites(path, refusal);
  });

const holding = (documents: DocumentStore, path: string) =>
  toggle(`${path} yazımı bekletilir`, documents.isHeld(path), (on) => {
    documents.restore(path);
    if (on) documents.holdWrites(path);
  });

export const deletion = subject({
  switches: (_, { documents, faults }) => [
    {
      title: 'Verilerimi sil',
      switches: [
        refusing('pushTokens yazımı reddedilir', documents, 'pushTokens'),
        refusing('pushTokens yalnız silinemez', documents, 'pushTokens', { kinds: ['delete'] }),
        holding(documents, 'pushTokens'),
        refusing('takipler yazımı reddedilir', documents, 'takipler'),
        holding(documents, 'takipler'),
        faultToggle('Takma ad: hata 500', faults, NICKNAME, { tur: 'durum', durum: 500 }),
        faultToggle('Takma ad: işlenir, yanıtı kaybolur', faults, NICKNAME, { tur: 'kayip' }),
      ],
    },
  ],
});
