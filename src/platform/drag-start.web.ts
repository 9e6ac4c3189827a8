/** A browser reports no drag. The nearest to one is a finger that comes down, or a wheel that turns sideways. */
export const dragStartProps = (onStart: () => void) => ({
  onTouchStart: onStart,
  onWheel: ({ deltaX, deltaY }: WheelEvent) => {
    if (Math.abs(deltaX) > Math.abs(deltaY)) onStart();
  },
});
