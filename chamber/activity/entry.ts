export interface ActivityEntry {
  /** A code that the app has a label for. */
  action: string;
  date: string;
  user: string;
  role: string;
  detail: string;
}
