import { CannotTell, type Look, readFirst, refusal } from "@/api/lostAnswers";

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
  const found = await readFirst(() =>
    look().catch((failure) => {
      // Without a list from before, nobody is kept from anything.
      if (failure instanceof CannotTell) return undefined;
      throw failure;
    }),
  );
  if (found !== undefined) throw refusal(news(found));
  return send();
}
