import {
  fetchInsightsFoodPairingsThunk,
  fetchInsightsSimilarWinesThunk,
  fetchInsightsSummarizeWineThunk,
  fetchInsightsWillILikeThisWineThunk,
} from '@/store/assistant/assistantThunks';
import {
  primaryInsightsQuestions,
  similarWineFilters,
  type InsightsSelection,
} from '@/store/assistant/model/insightsQuestions';
import { useAppDispatch } from '@/store/store';

const { wiltw, similar, pairings, summary } = primaryInsightsQuestions;

const FILTERS: readonly string[] = Object.values(similarWineFilters);

export function useAskAboutWine(iWine: number) {
  const dispatch = useAppDispatch();
  return async ([question, detail]: readonly InsightsSelection[]) => {
    switch (question?.response) {
      case wiltw:
        return dispatch(fetchInsightsWillILikeThisWineThunk(iWine)).unwrap();
      case similar: {
        // The service numbers the filters from 1.
        const filter = detail && FILTERS.indexOf(detail.response) + 1;
        return dispatch(fetchInsightsSimilarWinesThunk({ iWine, filter })).unwrap();
      }
      case pairings:
        return dispatch(fetchInsightsFoodPairingsThunk(iWine)).unwrap();
      case summary:
        return dispatch(fetchInsightsSummarizeWineThunk(iWine)).unwrap();
      default:
        return undefined;
    }
  };
}
