import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';

import { TastingNoteScreen, tastingNoteParams } from './TastingNoteScreen';

export const EditTastingNote = withConfirmationModal(withRouteParams(tastingNoteParams, TastingNoteScreen));
