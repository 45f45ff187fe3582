/**
 * What a failure says of itself, else the given sentence. A `SyntaxError` speaks to developers: it means that something
 * else has answered in the service's place, such as the log-in page of a Wi-Fi.
 */
export function errorText(error: unknown, fallback: string) {
  const speaks = error instanceof Error && !(error instanceof SyntaxError);
  const message = speaks ? error.message : undefined;
  return message?.trim() ? message : fallback;
}

/** What went wrong, in a sentence for the user. Only errors and texts can say it. */
export const describeError = (error: unknown) =>
  (typeof error === "string" && error) || errorText(error, "Something went wrong.");

const offlineWords = /timed out|network request failed|failed to fetch|load failed|offline/i;

/** Whether the phone probably had no connection. */
export const isNetworkFailure = (error: unknown) => offlineWords.test(describeError(error));
