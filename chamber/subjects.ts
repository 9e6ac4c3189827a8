// The chamber's subjects, one line each. The name is the one under which the world shows its state.

export { accounts } from './accounts/subject';
export { activity } from './activity/subject';
export { contracts } from './contracts/subject';
export { directory } from './directory/subject';
export { follows } from './follows/subject';
export { goldDays } from './goldday/subject';
export { history } from './history/subject';
export { inbox } from './inbox/subject';
export { info } from './info/subject';
export { invites } from './invites/subject';
export { market } from './market/subject';
export { members } from './members/subject';
export { notice } from './notice/subject';
export { pictures } from './pictures/subject';
export { prices } from './prices/subject';
export { pushes } from './pushes/subject';
export { rates } from './rates/subject';
export { savings } from './savings/subject';
export { shops } from './shops/subject';
export { showcases } from './showcases/subject';
export { site } from './site/subject';
export { source } from './source/subject';
export { staff } from './staff/subject';
export { stories } from './stories/subject';
export { versions } from './versions/subject';
export { visits } from './visits/subject';
