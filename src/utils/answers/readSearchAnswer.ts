type SearchAnswer = { Results?: unknown[]; Summary?: unknown };

/**
 * The page of rows that a search has found. One that has found nothing may send `null` for them, or only their number.
 * What has neither, such as a refusal or a web page that comes as a success, says nothing about what there is.
 */
export function readSearchAnswer<Answer extends SearchAnswer>(answer: Answer | null | undefined) {
  const { Results, Summary } = answer ?? {};
  const rows = Results ?? [];
  if (!answer || (Results === undefined && !Summary) || !Array.isArray(rows)) throw new Error('No search answer came');
  return { ...answer, Results: rows as NonNullable<Answer['Results']> };
}
