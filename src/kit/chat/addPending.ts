/**
 * Where a message stands that was pressed: behind all that was known then, since others may say the same. Never counted
 * from the thread's beginning, which moves on. Plain data, for the drafts.
 */
export type Place = {
  /** The newest message that the service had told of; none in an empty thread. */
  after?: string;
  /** How many say the same behind it, as they had just been sent. */
  alike: number;
};

type Message = { id: string };
type IsAlike<Each> = (message: Each) => boolean;

const countBehind = <Each extends Message>(
  messages: readonly Each[],
  after: string | undefined,
  isAlike: IsAlike<Each>,
) => messages.slice(messages.findIndex(({ id }) => id === after) + 1).filter(isAlike).length;

/** The place of a message that is pressed now. `isPending` tells which ones only this phone knows. */
export function placeIn<Each extends Message>(
  thread: { messages: readonly Each[] },
  isPending: (message: Each) => boolean,
  isAlike: IsAlike<Each>,
): Place {
  const after = thread.messages.findLast((each) => !isPending(each))?.id;
  return { after, alike: countBehind(thread.messages, after, isAlike) };
}

/** Adds a message until the service's own copy is there. That one has another id: it is known by its words and place. */
export const addPending =
  <Each extends Message>(message: Each, { after, alike }: Place, isAlike: IsAlike<Each>) =>
  <Thread extends { messages: Each[] }>(thread: Thread): Thread =>
    countBehind(thread.messages, after, isAlike) > alike
      ? thread
      : { ...thread, messages: [...thread.messages, message] };
