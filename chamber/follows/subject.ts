import { subject } from '../base/subject';
import { failingDocument } from '../base/switches';
import { Follows } from './follows';

export const follows = subject({
  state: Follows,
  switches: (_, { documents }) => [
    { title: 'Rehber', switches: [failingDocument(documents, 'app/takipci')] },
  ],
});
