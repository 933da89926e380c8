import { useNavigation } from 'expo-router';
import { useEffect, useState } from 'react';

type SheetNavigation = { setParams: (params: { attachmentUris: string }) => void };

/** Photos of a report. The camera adds new ones through the param `attachmentUris`, separated by commas. */
export function useAttachments(attachmentUris = '') {
  const navigation = useNavigation<SheetNavigation>();
  const [receivedUris, setReceivedUris] = useState('');
  const [attachments, setAttachments] = useState<string[]>([]);

  if (attachmentUris !== receivedUris) {
    setReceivedUris(attachmentUris);
    setAttachments([...attachmentUris.split(',').filter(Boolean), ...attachments]);
  }

  // Clears the param, because a reloaded browser page no longer has the photos.
  useEffect(() => {
    if (attachmentUris) navigation.setParams({ attachmentUris: '' });
  }, [attachmentUris, navigation]);

  const removeAttachment = (uri: string) => setAttachments((current) => current.filter((one) => one !== uri));
  return { attachments, removeAttachment };
}
