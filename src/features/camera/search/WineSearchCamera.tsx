import { useEffect, useEffectEvent, useState } from 'react';

import { setSearchCameraMode } from '@/store/preferences/preferencesSlice';
import { useAppDispatch } from '@/store/store';

import { SearchCameraFrame, type SearchCameraHandlers, type SearchCameraMode } from './SearchCameraFrame';

type WineSearchCameraProps = SearchCameraHandlers & { initialCameraMode: SearchCameraMode };

/** A search camera that saves its last mode for the next camera. */
export function WineSearchCamera({ initialCameraMode, ...handlers }: WineSearchCameraProps) {
  const dispatch = useAppDispatch();
  const [mode, setMode] = useState(initialCameraMode);
  const saveMode = useEffectEvent(() => dispatch(setSearchCameraMode(mode)));

  useEffect(() => () => void saveMode(), []);

  return (
    <SearchCameraFrame
      {...handlers}
      mode={mode}
      onChangeMode={setMode}
      testID={`search-camera-${initialCameraMode}-screen`}
    />
  );
}
