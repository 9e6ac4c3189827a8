import { createContext, type ReactNode, useContext } from 'react';
import { type Palette, palette } from '@/core/theme';

interface Look {
  colors: Palette;
  isDark: boolean;
  /** The user has asked the app for larger text, beside what the phone is set to. */
  large: boolean;
}

const LookContext = createContext<Look>({ colors: palette.light, isDark: false, large: false });

/** The colours that the pieces of this room draw with. */
export const useTheme = (): Look => useContext(LookContext);

/** The app's provider fills it once. A ground of another colour, like a burgundy sheet, gives its own palette here. */
export function Theme({ children, ...changes }: Partial<Look> & { children: ReactNode }) {
  const above = useTheme();
  return <LookContext value={{ ...above, ...changes }}>{children}</LookContext>;
}
