import { EventActionModalProvider } from '@/design-system/sheets/choices/EventActionModalProvider';
import { BackToPortal } from '@/navigation/BackToPortal';
import { InAppMessagesProvider } from '@/widgets/inbox/InAppMessagesProvider';
import { IterableProvider } from '@/widgets/inbox/IterableProvider';
import { selectToken } from '@/store/session/authSlice';
import { isSessionValid } from '@/store/session/isSessionValid';
import { useAppSelector } from '@/store/store';

import { SheetsLayout } from './sheets/SheetsLayout';

/** Everything that needs a signed-in member. Nothing below is drawn without a valid session. */
export const SignedInLayout = () =>
  isSessionValid(useAppSelector(selectToken)) ? (
    <IterableProvider>
      <InAppMessagesProvider>
        <EventActionModalProvider>
          <SheetsLayout />
        </EventActionModalProvider>
      </InAppMessagesProvider>
    </IterableProvider>
  ) : (
    <BackToPortal />
  );
