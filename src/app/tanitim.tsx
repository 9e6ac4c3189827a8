import { later } from '@/start/later';

export default later('TanitimScreen');
