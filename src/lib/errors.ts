/** What a failure says of itself, else the given sentence. */
export function errorText(error: unknown, fallback: string) {
  const message = error instanceof Error ? error.message : undefined;
  return message?.trim() ? message : fallback;
}
