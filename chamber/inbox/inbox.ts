import { Table } from '../base/table';

/** A message to the chamber. */
export interface Inquiry {
  id: number;
  name: string;
  message: string;
  createdAt: string;
  read: boolean;
}

export class Inbox {
  readonly inquiries = new Table<Inquiry>();
}
