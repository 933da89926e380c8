import { BottomSheetBackdrop, type BottomSheetBackdropProps } from '@gorhom/bottom-sheet';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CATEGORIES, CONTAINER_NAME, ENTITY } from '@/constants/analytics';
import {
  DEFAULT_INSIGHTS_BOTTOM_SHEET_SNAPPOINT,
  MEDIUM_BOTTOM_SHEET_SNAPPOINT,
  TALL_BOTTOM_SHEET_SNAPPOINT,
  TALLEST_BOTTOM_SHEET_SNAPPOINT,
  WHAT_DID_YOU_THINK_SHEET_SNAP_POINT,
} from '@/constants/layout';
import { ROUTES } from '@/constants/routes';
import { baseSheetOptions } from '@/design-system/sheets/baseSheetOptions';
import { useCentredMargin } from '@/design-system/scaffolding/useCentredMargin';
import { CustomBottomSheetBackdrop } from '@/design-system/sheets/CustomBottomSheetBackdrop';
import type { SheetOptions } from '@/design-system/sheets/Sheet';
import { BottomSheetLayout } from '@/navigation/sheets/BottomSheetLayout';

import { analyticsParams, consumeParams } from '../initialParams';

/**
 * A press on the backdrop moves the sheet back to its full height instead of closing it. The full sheet hides the
 * backdrop, so keyboards and screen readers skip it.
 */
const FullScreenBackdrop = (props: BottomSheetBackdropProps) => (
  <BottomSheetBackdrop
    {...props}
    accessibilityLabel=""
    accessibilityRole="none"
    accessible={false}
    appearsOnIndex={1}
    pressBehavior={0}
  />
);

const fullScreen: SheetOptions = {
  snapPoints: ['100%'],
  index: 0,
  topInset: 0,
  backdropComponent: FullScreenBackdrop,
  handleComponent: null,
};

const camera: SheetOptions = { ...fullScreen, title: 'Camera' };

/** For sheets whose content scrolls or is dragged itself. */
const stillContent: SheetOptions = { enableContentPanningGesture: false, enableOverDrag: true };

const at = (snapPoint: string): SheetOptions => ({ snapPoints: [snapPoint] });

const reportParams = analyticsParams({
  category: CATEGORIES.REPORT,
  entity: ENTITY.SHEET,
  container_name: CONTAINER_NAME.REPORT_SHEET,
  label: 'Report an Issue',
});
const searchWineParams = analyticsParams({ screen_name: ROUTES.SEARCH_WINE_SHEET, category: CATEGORIES.BULK_IMPORTS });

export function SheetsLayout() {
  const { top } = useSafeAreaInsets();

  const centred = useCentredMargin();
  const fullWidth: SheetOptions = { backdropComponent: CustomBottomSheetBackdrop };
  const standard: SheetOptions = { ...fullWidth, topInset: top, style: centred };

  return (
    <BottomSheetLayout initialRouteName="(content)" screenOptions={baseSheetOptions}>
      <BottomSheetLayout.Screen name="(content)" />
      <BottomSheetLayout.Screen name="(filters)" options={{ ...standard, ...at(TALL_BOTTOM_SHEET_SNAPPOINT) }} />
      <BottomSheetLayout.Screen name="(sheets)/addVintage" options={{ ...fullWidth, ...at('50%') }} />
      <BottomSheetLayout.Screen
        name="(sheets)/feedback"
        options={{ ...standard, ...at(DEFAULT_INSIGHTS_BOTTOM_SHEET_SNAPPOINT) }}
      />
      <BottomSheetLayout.Screen
        name="(sheets)/insights"
        options={{ ...standard, ...at(DEFAULT_INSIGHTS_BOTTOM_SHEET_SNAPPOINT) }}
        // Only the latest answers are kept: two sheets would show the same.
        dangerouslySingular
      />
      <BottomSheetLayout.Screen name="(sheets)/addWineImageCamera" options={camera} />
      <BottomSheetLayout.Screen name="(sheets)/reportAnIssueCamera" options={camera} />
      <BottomSheetLayout.Screen name="(sheets)/profileImageCamera" options={camera} />
      <BottomSheetLayout.Screen name="(sheets)/searchCamera" options={camera} />
      <BottomSheetLayout.Screen name="(sheets)/actionSearchCamera" options={camera} />
      <BottomSheetLayout.Screen
        name="(sheets)/bottomSheetPrompt"
        options={{ ...standard, ...at(MEDIUM_BOTTOM_SHEET_SNAPPOINT) }}
        dangerouslySingular={(_, { id }) => `prompt-sheet-${String(id ?? 1)}`}
      />
      <BottomSheetLayout.Screen
        name="(sheets)/selectVintageSheet"
        options={{ ...fullWidth, topInset: top, ...at(TALL_BOTTOM_SHEET_SNAPPOINT) }}
      />
      <BottomSheetLayout.Screen
        name="(sheets)/reportAnIssue"
        options={{ ...standard, ...at(TALL_BOTTOM_SHEET_SNAPPOINT), title: 'Report An Issue Sheet' }}
        initialParams={reportParams}
      />
      <BottomSheetLayout.Screen
        name="(sheets)/emailVerification"
        options={{ ...standard, ...at(MEDIUM_BOTTOM_SHEET_SNAPPOINT) }}
        // The link and the home screen may both open it.
        dangerouslySingular
      />
      <BottomSheetLayout.Screen
        name="(sheets)/searchWineSheet"
        options={{ ...standard, ...stillContent, ...at('90%') }}
        initialParams={searchWineParams}
      />
      <BottomSheetLayout.Screen
        name="(sheets)/leaveAReviewPromptSheet"
        options={{ ...fullWidth, ...stillContent }}
        initialParams={consumeParams(ROUTES.LEAVE_A_REVIEW_PROMPT_SHEET)}
      />
      <BottomSheetLayout.Screen
        name="(sheets)/selectedBottlesSheet"
        options={fullScreen}
        initialParams={consumeParams(ROUTES.SELECTED_BOTTLES_SHEET)}
      />
      <BottomSheetLayout.Screen
        name="(sheets)/editYourValueSheet"
        options={{ ...standard, ...at(TALLEST_BOTTOM_SHEET_SNAPPOINT) }}
      />
      <BottomSheetLayout.Screen
        name="(sheets)/editYourDrinkingWindowSheet"
        options={{ ...standard, ...at(TALLEST_BOTTOM_SHEET_SNAPPOINT) }}
      />
      <BottomSheetLayout.Screen
        name="(whatDidYouThink)"
        options={{ ...fullWidth, topInset: top, ...at(WHAT_DID_YOU_THINK_SHEET_SNAP_POINT) }}
        initialParams={consumeParams(ROUTES.WHAT_DID_YOU_THINK_SHEET)}
      />
    </BottomSheetLayout>
  );
}
