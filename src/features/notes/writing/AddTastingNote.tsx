import { testAddTastingNoteScreen } from '@/constants/testIds';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';

import { TastingNoteScreen, tastingNoteParams } from './TastingNoteScreen';

export const AddTastingNote = withConfirmationModal(
  withRouteParams(tastingNoteParams, (params) => <TastingNoteScreen {...params} testID={testAddTastingNoteScreen} />),
);
