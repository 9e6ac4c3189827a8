import type { Sinir } from '@/core/members/packages';

export class Staff {
  /** Stands in for every package's limit of employees. */
  limit: Sinir | null = null;
}
