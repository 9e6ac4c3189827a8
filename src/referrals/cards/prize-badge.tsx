import { Badge } from '@/ui/badge';

export const OdulRozeti = () => <Badge solid icon="trophy" label="KAZANDIN" />;
