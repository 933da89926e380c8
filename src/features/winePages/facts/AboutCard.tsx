import type { Wine } from '@/store/wines/model/mapWineResponse';

type AboutCardProps = { wine: Wine };

export function AboutCard(_props: AboutCardProps) {
  return null;
}
