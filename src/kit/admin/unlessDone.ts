import { ApiError, isRefusal } from "@/api/client";
import { type Look, NotSent } from "@/api/lostAnswers";

class Unchecked extends NotSent {
  override message = "Nothing was done, as the present state couldn’t be read. Please try again.";
}

/** Reads how things stand before something is sent. What the service refuses is told as it says it. */
export const readFirst = <Data>(read: () => Promise<Data>) =>
  read().catch((cause) => {
    throw isRefusal(cause) ? cause : new Unchecked("", { cause });
  });

/**
 * Sends a decision of the staff, unless a colleague has settled the matter since the list was read. `look` finds that, often
 * the same one as after a lost answer, and `news` tells it. It counts as a refusal by the service, so that the panel reads
 * anew what it shows.
 */
export async function unlessDone<Found, Answer>(
  look: Look<Found>,
  news: (found: Found) => string,
  send: () => Promise<Answer>,
): Promise<Answer> {
  const found = await readFirst(look);
  if (found !== undefined) throw new ApiError(409, { error: news(found) });
  return send();
}
