import { usePreventRemove } from 'expo-router/react-navigation';
import { useEffect } from 'react';
import { createStore } from '@/core/base/store';
import { askLeave } from '@/ui/screen/ask-leave';
import { useStore } from '@/ui/use-store';

/** The open forms that hold something typed. */
const unsaved = createStore<readonly object[]>([]);

/** While `dirty`, its screen asks before it goes elsewhere: what was typed would be gone. */
export function useUnsaved(dirty: boolean): void {
  useEffect(() => {
    if (!dirty) return;
    const form = {};
    unsaved.set((forms) => [...forms, form]);
    return () => unsaved.set((forms) => forms.filter((each) => each !== form));
  }, [dirty]);
}

export function leaveForm(leave: () => void): void {
  if (unsaved.get().length === 0) {
    leave();
    return;
  }
  askLeave(() => {
    unsaved.set([]);
    leave();
  });
}

/** Android's back and the swipe that closes an iPhone's sheet ask as well. */
export function useAskedLeave(): void {
  usePreventRemove(useStore(unsaved).length > 0, ({ repeat }) => leaveForm(repeat));
}
