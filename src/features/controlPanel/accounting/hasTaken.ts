/** As it is sent. Whoever stores it may leave out blanks at the ends. */
const written = (input: object) =>
  JSON.stringify(input, (_, value) => (typeof value === "string" ? value.trim() : value));

/** Whether a record holds the edits by now: to send them would change nothing. */
export function hasTaken<Draft extends object>(
  now: Draft | undefined,
  edits: Partial<Draft>,
  inputOf: (draft: Draft) => object,
) {
  return !!now && written(inputOf(now)) === written(inputOf({ ...now, ...edits }));
}
