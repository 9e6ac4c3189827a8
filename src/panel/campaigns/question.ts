/** What the admin is asked before a write. */
export interface Question {
  title: string;
  text: string;
  action: string;
  destructive?: boolean;
}
