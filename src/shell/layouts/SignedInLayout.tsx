import { EventActionModalProvider } from '@/design-system/sheets/choices/EventActionModalProvider';
import { BackToPortal } from '@/navigation/BackToPortal';
import { InAppMessagesProvider } from '@/widgets/inbox/InAppMessagesProvider';
import { IterableProvider } from '@/widgets/inbox/IterableProvider';
import { useIsSignedIn } from '@/store/session/useIsSignedIn';

import { SheetsLayout } from './sheets/SheetsLayout';

export const SignedInLayout = () =>
  useIsSignedIn() ? (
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
