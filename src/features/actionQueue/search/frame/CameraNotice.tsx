import { getLabelImageSearchString } from '@/store/search/model/labelText';
import { BarcodeCallout } from '@/widgets/search/callouts/BarcodeCallout';
import { CalloutArea } from '@/widgets/search/callouts/CalloutArea';
import { LabelImageCallout } from '@/widgets/search/callouts/LabelImageCallout';

import type { CameraResult } from './useCameraResult';

export function CameraNotice({ isNoticeOpen, closeNotice, capture, barcode }: CameraResult) {
  if (!isNoticeOpen || !(capture?.ImageUrl || barcode)) return null;
  return (
    <CalloutArea>
      {capture?.ImageUrl ? (
        <LabelImageCallout
          endFlow={closeNotice}
          imageUri={capture.ImageUrl}
          labelSearchTerm={getLabelImageSearchString(capture.SelectedResult)}
        />
      ) : (
        <BarcodeCallout barcode={barcode ?? ''} endFlow={closeNotice} />
      )}
    </CalloutArea>
  );
}
