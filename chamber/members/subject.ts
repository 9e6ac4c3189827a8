import { subject } from '../base/subject';
import { Members } from './members';

export const members = subject({
  state: Members,
  routes: { 'GET /api/jewelers': ({ use }) => ({ jewelers: use(Members).publicJewelers() }) },
});
