import type { Wine } from '@/api/records/wine';
import { ROUTES } from '@/constants/routes';
import { useOpenRoute } from '@/navigation/opening/openRoute';

export function useOpenGallery({ iWine, Vintage }: Pick<Wine, 'iWine' | 'Vintage'>) {
  const openRoute = useOpenRoute();
  return (image?: { initialLabelId: number }) =>
    openRoute(ROUTES.WINE_PHOTO_GALLERY, {
      iWine: String(iWine),
      ...(Vintage && { vintage: String(Vintage) }),
      ...(image && { initialLabelId: String(image.initialLabelId) }),
    });
}
