import { ApiError } from "@/api/client";
import { readFirst, refusal } from "@/api/lostAnswers";

/** The refusal of edits that would replace somebody else's, with the record as it is now. */
export class Overtaken extends ApiError {
  now: object;
  constructor(now: object) {
    super(409, {
      error:
        "Somebody else has changed the same meanwhile, so nothing was saved. Save again to put yours in its place.",
    });
    this.now = now;
  }
}

/** The service takes the blanks off the ends of texts, and drafts come back from their file without what was undefined. */
const inWords = (value: unknown) =>
  JSON.stringify(value, (_, part) => (typeof part === "string" ? part.trim() : part));

/**
 * The edits over the record as it is now. Refuses if an edited field holds what is neither the edit itself nor among the
 * `known` values: somebody else has put it there.
 */
export async function overPresent<Values extends object>(
  read: () => Promise<Values | undefined>,
  edits: Partial<Values>,
  known: readonly Partial<Values>[],
): Promise<Values> {
  const now = await readFirst(read);
  if (!now) {
    throw refusal("This has been deleted meanwhile, so nothing was saved.", 410);
  }
  const isOthers = (field: keyof Values) =>
    ![edits, ...known].some((values) => inWords(values[field]) === inWords(now[field]));
  if ((Object.keys(edits) as (keyof Values)[]).some(isOthers)) throw new Overtaken(now);
  return { ...now, ...edits };
}
