import { JsStack } from '@/navigation/JsStack';

export const BulkImportLayout = () => (
  <JsStack initialRouteName="bulkImportReview" screenOptions={{ headerShown: false }} />
);
