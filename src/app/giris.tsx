export { GirisScreen as default } from '@/panel/access/login/screen';
