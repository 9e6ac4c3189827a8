export { IstatistikStoryOnizleme as default } from '@/panel/admin/statistics-preview';
