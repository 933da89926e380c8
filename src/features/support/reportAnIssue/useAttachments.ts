import { useState } from 'react';

/** The photos of a report: the camera hands new ones over in `attachmentUris`, joined by commas. */
export function useAttachments(attachmentUris: string | undefined) {
  const [handedOver, setHandedOver] = useState<string>();
  const [attachments, setAttachments] = useState<string[]>([]);

  if (attachmentUris !== handedOver) {
    setHandedOver(attachmentUris);
    const added = (attachmentUris ?? '').split(',').filter(Boolean);
    setAttachments([...added, ...attachments]);
  }

  const removeAttachment = (uri: string) => setAttachments((current) => current.filter((one) => one !== uri));
  return { attachments, removeAttachment };
}
