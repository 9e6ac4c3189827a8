export { SayfaBulunamadi as default } from '@/shell/not-found';
