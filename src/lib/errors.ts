/** Android may clear away a picked photo before it is sent. */
export class FileGone extends Error {
  override message = "This photo is no longer on your phone. Please choose it again.";
}

/** A `SyntaxError` means that something else has answered in the service's place, such as the log-in page of a Wi-Fi. */
const isForDevelopers = (error: Error) =>
  error instanceof SyntaxError ||
  error instanceof TypeError ||
  // How the phone's own code begins, before it names its classes.
  /^(Call to function|fetch failed)/.test(error.message);

/** What a failure says of itself, else the given sentence. */
export function errorText(error: unknown, fallback: string) {
  const message = error instanceof Error && !isForDevelopers(error) ? error.message : undefined;
  return message?.trim() ? message : fallback;
}

/**
 * Tells developers what users are told in general words only: a mistake in the app's own code, or an answer in another
 * shape. It would look like a bad connection.
 */
export function logMistake(error: unknown) {
  if (__DEV__ && !errorText(error, "")) console.error(error);
}

/** What went wrong, in a sentence for the user. Only errors and texts can say it. */
export const describeError = (error: unknown) =>
  (typeof error === "string" && error) || errorText(error, "Something went wrong.");

const offlineWords = /timed out|network request failed|failed to fetch|load failed|offline/i;

/** Whether the phone probably had no connection. */
export const isNetworkFailure = (error: unknown) => offlineWords.test(describeError(error));
