import { createContext, useContext, useMemo, useState, type ComponentType, type ReactNode } from 'react';

import { ConfirmationModal, type ConfirmationRequest } from './ConfirmationModal';

type ConfirmationModalOperations = {
  /** Replaces the request that is shown, if any. */
  openModal: (request: ConfirmationRequest) => void;
  closeModal: () => void;
};

const ConfirmationModalContext = createContext<ConfirmationModalOperations | undefined>(undefined);

export function ConfirmationModalProvider({ children }: { children: ReactNode }) {
  const [request, setRequest] = useState<ConfirmationRequest>();
  const operations = useMemo(() => ({ openModal: setRequest, closeModal: () => setRequest(undefined) }), []);
  return (
    <ConfirmationModalContext value={operations}>
      {children}
      {request && <ConfirmationModal {...request} visible />}
    </ConfirmationModalContext>
  );
}

export function useConfirmationModal(): ConfirmationModalOperations {
  const operations = useContext(ConfirmationModalContext);
  if (!operations) throw new Error('useConfirmationModal must be used within a ConfirmationModalContext');
  return operations;
}

export function withConfirmationModal<Props extends object>(Component: ComponentType<Props>) {
  const WithConfirmationModal = (props: Props) => (
    <ConfirmationModalProvider>
      <Component {...props} />
    </ConfirmationModalProvider>
  );
  WithConfirmationModal.displayName = `withConfirmationModal(${Component.displayName ?? (Component.name || 'Component')})`;
  return WithConfirmationModal;
}
