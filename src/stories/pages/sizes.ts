/** A story's page can't scroll: its texts follow the phone's font scale only this far. */
export const MAX_SCALE = 1.3;

/** Under white words on a photo, which may be bright there. */
export const SHADOW = {
  textShadowColor: 'rgba(0, 0, 0, 0.7)',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 5,
};
