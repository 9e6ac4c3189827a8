/** A browser reports no drag. The nearest to one is a finger that comes down, or a wheel that turns sideways. */
export const dragStartProps = (onStart: () => void) => ({
  onTouchStart: onStart,
  onWheel: ({ deltaX, deltaY }: WheelEvent) => {
    if (Math.abs(deltaX) > Math.abs(deltaY)) onStart();
  },
});

/** A browser snaps to what is drawn: a jump to a page that is not there yet ends on the last one that is. */
export const pagesToDraw = (count: number): number => count;
