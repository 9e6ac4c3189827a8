export { RehberScreen as default } from '@/directory/directory-screen';
