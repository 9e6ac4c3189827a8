import type { FiyatTablosu } from '@/core/gold/types';
import type { Rol } from '../../state/types';

/** What the view models read beside the editing state. The provider derives it from the server's status. */
export interface EkranBaglami {
  /** The chamber's list, scaled to the has in use. */
  oda: FiyatTablosu | null;
  /** The chamber is the source, and its list is arriving. */
  odaGoster: boolean;
  /** "oda", "kendi" or "manuel"; a status may name none. */
  mod?: string | null;
  piyasaAcik: boolean;
  /** When the list was last equalised with the chamber's, as a text. */
  esitleme: string | null;
  hamSaat: string | null;
  hamTaze: boolean;
  simdiMs: number;
  rol: Rol;
}

/** How the page records mark a selected control. */
type Basili = 'true' | 'false';

export const basili = (selected: boolean): Basili => (selected ? 'true' : 'false');
