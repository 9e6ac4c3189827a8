import { useToday } from '@/ui/use-now';

/**
 * The phone's clock at this drawing, and a drawing on each new day: the invite store stays silent while its state stays
 * the same, and "gün kaldı" must not stand still on a tab that lives for days.
 */
export function useDrawingMoment(): number {
  'use no memo';
  useToday();
  return Date.now();
}
