// One editor's time with the tool, from the opening of a panel to its closing.

import { rolGecer, saltOkunurGecer } from '../../state/filters';
import type { DuzenlemeEylemi } from '../../state/types';
import type { AltinAyarApi } from '../api';
import { createCore, type Editor } from './core';
import { createDraftKeeper } from './draft-keeper';
import { createMigration } from './migration';
import { createPublish } from './publish';
import { watchReview } from './review-check';
import { createStatus } from './status';
import { createThreshold } from './threshold';
import { createUndo } from './undo';

export function createSession(editor: Editor, api: AltinAyarApi) {
  const core = createCore(editor, api);
  const drafts = createDraftKeeper(core);
  const status = createStatus(core, drafts);
  const migrate = createMigration(core, status, drafts);

  function d(action: DuzenlemeEylemi) {
    if (core.locked && !saltOkunurGecer(action)) return;
    if (rolGecer(core.rol, core.get().st, action)) core.dispatch(action);
  }

  return {
    store: core.store,
    look: status.look,
    storeDraftNow: drafts.flush,

    setApi(next: AltinAyarApi) {
      core.api = next;
    },

    /** Gives the function that ends the session's own timers. Requests under way still end as they should. */
    start(): () => void {
      const stops = [drafts.watch(), watchReview(core)];
      return () => {
        for (const stop of stops) stop();
      };
    },

    /** What the screens may do. */
    operations: {
      d,
      tazele: status.tazele,
      yayinla: createPublish(core, status, drafts),
      geriAl: createUndo(core, status),
      gecisYap: () => migrate('yap'),
      gecisGeriAl: () => migrate('geri-al'),
      ...createThreshold(core, status),
    },
  };
}

export type Session = ReturnType<typeof createSession>;
