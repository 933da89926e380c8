import { useNavigation } from 'expo-router';
import { useEffect, useState } from 'react';

type SheetNavigation = { setParams: (params: { attachmentUris: string }) => void };

/** The photos of a report: the camera hands new ones over in `attachmentUris`, joined by commas. */
export function useAttachments(attachmentUris = '') {
  const navigation = useNavigation<SheetNavigation>();
  const [receivedUris, setReceivedUris] = useState('');
  const [attachments, setAttachments] = useState<string[]>([]);

  if (attachmentUris !== receivedUris) {
    setReceivedUris(attachmentUris);
    setAttachments([...attachmentUris.split(',').filter(Boolean), ...attachments]);
  }

  // A browser that loads the page anew no longer has the photos.
  useEffect(() => {
    if (attachmentUris) navigation.setParams({ attachmentUris: '' });
  }, [attachmentUris, navigation]);

  const removeAttachment = (uri: string) => setAttachments((current) => current.filter((one) => one !== uri));
  return { attachments, removeAttachment };
}
