type Threaded<Message> = { messages: Message[] };

type Rules<Message> = {
  /** Whether only this phone knows the message. */
  isPending: (message: Message) => boolean;
  /** Whether it may be the service's copy of the added one. */
  isAlike: (message: Message) => boolean;
};

/**
 * Adds a message until the service's own copy is there. That one has another id, so it is known by what it says and by its
 * place: behind all that stood in the thread at the press. `before` is that thread, if it had been loaded.
 */
export function addPending<Message extends { id: string }, Thread extends Threaded<Message>>(
  message: Message,
  before: Thread | undefined,
  { isPending, isAlike }: Rules<Message>,
) {
  const newest = before?.messages.findLast((each) => !isPending(each))?.id;
  const countAlike = ({ messages }: Thread) =>
    messages.slice(messages.findIndex(({ id }) => id === newest) + 1).filter(isAlike).length;
  const alikeBefore = before ? countAlike(before) : 0;
  return (thread: Thread): Thread => {
    const isThere =
      thread.messages.some(({ id }) => id === message.id) || countAlike(thread) > alikeBefore;
    return isThere ? thread : { ...thread, messages: [...thread.messages, message] };
  };
}
