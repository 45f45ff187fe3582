import { createStore } from "@/lib/store";
import { forgetCachedData } from "./queryClient";
import { getToken } from "./tokenStore";

/** Rejects requests and writes whose session has ended. Never shown: the user who started them has left. */
export class SessionOver extends Error {
  override name = "SessionOver";
}

function createSession(knownToken = "") {
  const end = new AbortController();
  let token = knownToken;
  return {
    isOver: () => end.signal.aborted,
    hasToken: (other: string) => token === other,
    /**
     * The first session after a start uses the stored token. One that the phone can't read counts as none, or the request
     * that signs in would fail as well.
     */
    async token() {
      token ||= (await getToken().catch(() => "")) ?? "";
      return token;
    },
    /**
     * Runs `work`, and rejects with `SessionOver` as soon as the session ends; `stop` can then cancel the work itself.
     * After the end it doesn't start at all.
     */
    during<T>(work: () => Promise<T>, stop?: () => void) {
      return new Promise<T>((resolve, reject) => {
        const leave = () => {
          reject(new SessionOver("Signed out meanwhile"));
          stop?.();
        };
        if (end.signal.aborted) return leave();
        end.signal.addEventListener("abort", leave);
        const done = () => end.signal.removeEventListener("abort", leave);
        work().then(resolve, reject).then(done, done);
      });
    },
    end: () => end.abort(),
  };
}

/** The time from one sign-in or sign-out to the next. Requests and writes belong to the session they started in. */
export type Session = ReturnType<typeof createSession>;

const session = createStore(createSession());

export const currentSession = session.get;

/** Calls back whenever the session changes. */
export const watchSessions = session.watch;

/** Ends the current session, with its cache and all reads in flight, and starts the next one. */
export function changeSession(token = "") {
  const before = session.get();
  if (token && before.hasToken(token)) return;
  session.set(() => createSession(token));
  // Before the requests are rejected, or the cache would retry them.
  forgetCachedData();
  before.end();
}
