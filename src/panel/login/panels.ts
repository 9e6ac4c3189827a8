// One piece for both: what two lazily loaded pieces share, the bundler loads with the app's start.
export { AdminPanel } from '@/panel/admin/panel';
export { KuyumcuPanel } from '../jeweler/shell/panel';
