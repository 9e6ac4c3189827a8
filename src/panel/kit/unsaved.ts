import { usePreventRemove } from 'expo-router/react-navigation';
import { useEffect } from 'react';
import { createStore } from '@/core/base/store';
import { askLeave } from '@/ui/screen/ask-leave';
import { useStore } from '@/ui/use-store';

/** What keeps one screen's half-filled forms. Make it once for each such screen: one may lie over the other. */
export function unsavedForms() {
  /** The open forms that hold something typed. */
  const unsaved = createStore<readonly object[]>([]);

  function leaveForm(leave: () => void): void {
    if (unsaved.get().length === 0) {
      leave();
      return;
    }
    askLeave(() => {
      unsaved.set([]);
      leave();
    });
  }

  return {
    leaveForm,
    /** While `dirty`, its screen asks before it goes elsewhere: what was typed would be gone. */
    useUnsaved(dirty: boolean): void {
      useEffect(() => {
        if (!dirty) return;
        const form = {};
        unsaved.set((forms) => [...forms, form]);
        return () => unsaved.set((forms) => forms.filter((each) => each !== form));
      }, [dirty]);
    },
    /** Android's back and the swipe that closes an iPhone's sheet ask as well. */
    useAskedLeave(): void {
      usePreventRemove(useStore(unsaved).length > 0, ({ repeat }) => leaveForm(repeat));
    },
  };
}

/** The jeweler's panel. */
export const { leaveForm, useUnsaved, useAskedLeave } = unsavedForms();
