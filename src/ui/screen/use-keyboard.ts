import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** Whether the keyboard covers part of the screen. */
export function useKeyboard(): boolean {
  const [acik, setAcik] = useState(false);
  useEffect(() => {
    // iOS tells beforehand, Android only afterwards.
    const dinleyenler = [
      Keyboard.addListener('keyboardWillShow', () => setAcik(true)),
      Keyboard.addListener('keyboardDidShow', () => setAcik(true)),
      Keyboard.addListener('keyboardWillHide', () => setAcik(false)),
      Keyboard.addListener('keyboardDidHide', () => setAcik(false)),
    ];
    return () => {
      for (const dinleyen of dinleyenler) dinleyen.remove();
    };
  }, []);
  return acik;
}
