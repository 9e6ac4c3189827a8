export { SayfaBulunamadi as default } from '@/shell/frame/not-found';
