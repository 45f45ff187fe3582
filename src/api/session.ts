import { createStore } from "@/lib/store";
import { forgetCachedData } from "./queryClient";
import { getToken } from "./tokenStore";

/** How a request or a write ends when its sign-in is over. Nobody is told: whoever asked has left. */
export class SessionOver extends Error {
  override name = "SessionOver";
}

function createSession(knownToken = "") {
  const end = new AbortController();
  let token = knownToken;
  return {
    isOver: () => end.signal.aborted,
    hasToken: (other: string) => token === other,
    /** The first session of a run begins with the stored token. */
    async token() {
      token ||= (await getToken()) ?? "";
      return token;
    },
    /** The outcome of some work, or `SessionOver` as soon as the session ends; `stop` then ends the work itself. */
    during<T>(work: Promise<T>, stop?: () => void) {
      return new Promise<T>((resolve, reject) => {
        const leave = () => {
          reject(new SessionOver("Signed out meanwhile"));
          stop?.();
        };
        if (end.signal.aborted) leave();
        else end.signal.addEventListener("abort", leave);
        const done = () => end.signal.removeEventListener("abort", leave);
        work.then(resolve, reject).then(done, done);
      });
    },
    end: () => end.abort(),
  };
}

/** One sign-in, or the time between two. What began in it belongs to it, and ends with it. */
export type Session = ReturnType<typeof createSession>;

const session = createStore(createSession());

export const currentSession = session.get;

/** Calls the watcher whenever a session has ended. */
export const watchSessions = session.watch;

/** Ends the present session, with all that runs and is cached in it, and begins the next one. */
export function changeSession(token = "") {
  const before = session.get();
  if (token && before.hasToken(token)) return;
  session.set(() => createSession(token));
  // Before the requests end, or the cache would ask again for what they should have brought.
  forgetCachedData();
  before.end();
}
