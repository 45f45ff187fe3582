import { replaceEqualDeep } from "@tanstack/react-query";
import { createContext, type ReactNode, use, useEffect, useMemo, useState } from "react";
import { AppState } from "react-native";
import { isRefusal } from "@/api/client";
import { type Look, sendOrLook } from "@/api/lostAnswers";
import type { AuthSession, User } from "@/api/records/account";
import { authApi } from "@/api/registry";
import { changeSession, currentSession, watchSessions } from "@/api/session";
import { clearToken, setToken } from "@/api/tokenStore";
import { recordFrom } from "@/lib/records";
import { createStore, useStore } from "@/lib/store";
import { within } from "@/lib/wait";
import { notify } from "@/ui/dialogs";
import { stopBackgroundCheckin } from "./checkin/backgroundCheckin";
import { keepDraftsOf } from "./keptDrafts";
import { restoreSession } from "./restoreSession";

export type AuthContextValue = {
  user: User | null;
  loading: boolean;
  signIn: (username: string, password: string) => Promise<void>;
  signUp: (username: string, password: string, email: string) => Promise<void>;
  /** Takes over a session obtained elsewhere, such as by a password reset. */
  applySession: (user: User, token: string) => Promise<void>;
  signOut: () => Promise<void>;
  refreshUser: () => Promise<User | undefined>;
  /** Takes over what the user has saved, which counts even if they can't be read again. */
  changeUser: (changes: Partial<User>) => void;
};

const AuthContext = createContext<AuthContextValue | null>(null);

/** Kept outside the provider, which is remounted when the language changes. */
const signedIn = createStore<User | null>(null);
/** An equal record stays the same object: what is read often redraws nothing. */
const setUser = (user: User | null) => signedIn.set((now) => replaceEqualDeep(now, user));
watchSessions(() => setUser(null));
signedIn.watch(() => keepDraftsOf(signedIn.get()?.id));

/** The phone's store may never answer. */
const storeMs = 3_000;
/** Automatic checkout may be waiting for a position or for the service. */
const checkoutMs = 12_000;

async function applySession(user: User, token: string) {
  // Without them it isn't a sign-in. No message: the screens have their own.
  if (!user?.id || !token || typeof token !== "string") throw new Error();
  // Or the previous user's position would be reported under the new name.
  await within(
    checkoutMs,
    stopBackgroundCheckin(),
    "Automatic checkout is still busy. Please try again, or restart the app.",
  );
  await setToken(token);
  changeSession(token);
  setUser(user);
}

function adopt(answer: AuthSession) {
  const { user, token } = recordFrom(answer);
  return applySession(user, token);
}

const logIn = (username: string, password: string) =>
  authApi.login({ username: username.trim(), password });

const signIn = async (username: string, password: string) => adopt(await logIn(username, password));

/** Whose account `sendOnce` may have changed, until somebody is signed in. */
let changed = "";
watchSessions(() => {
  changed = "";
});

/**
 * For a new account or password, which the service refuses the second time. If its answer was lost, or the phone couldn't
 * keep the session, signing in tells whether it is done.
 */
export async function sendOnce(
  username: string,
  password: string,
  send: () => Promise<AuthSession>,
) {
  const look: Look<AuthSession> = () =>
    logIn(username, password).catch((failure) => {
      if (isRefusal(failure)) return undefined;
      throw failure;
    });
  const done = username && username === changed ? await look() : undefined;
  if (done) return done;
  changed = username;
  return sendOrLook(send, look).catch((failure) => {
    if (isRefusal(failure)) changed = "";
    throw failure;
  });
}

async function signUp(username: string, password: string, email: string) {
  const name = username.trim();
  const details = { username: name, password, email: email.trim().toLowerCase() };
  await adopt(await sendOnce(name, password, () => authApi.register(details)));
}

/** Rejects if the stored token can't be removed. The user is told, or would leave the phone to others signed in. */
async function signOut() {
  try {
    await within(storeMs, clearToken());
  } catch (error) {
    notify(
      "You are still signed in",
      "Your phone could not remove your sign-in. Please try again.",
    );
    throw error;
  }
  // Without the token it reports nothing, and stops by itself.
  await within(storeMs, stopBackgroundCheckin()).catch(() => undefined);
  changeSession();
}

let latestRead: Promise<User | null> | undefined;

/** The user isn't in the query cache: whatever changes them, but not by `changeUser`, calls this. */
export async function refreshUser() {
  const session = currentSession();
  const read = authApi.me().catch(() => null);
  latestRead = read;
  const fresh = await read;
  // An earlier read may not know yet what has been saved since.
  if (!fresh?.id || read !== latestRead || session.isOver()) return undefined;
  setUser(fresh);
  return fresh;
}

function changeUser(changes: Partial<User>) {
  // What is being read may not know it yet.
  latestRead = undefined;
  signedIn.set((user) => user && { ...user, ...changes });
}

export function AuthProvider({ children }: { children: ReactNode }) {
  const user = useStore(signedIn);
  // Who is known stays signed in meanwhile, and on their page.
  const [loading, setLoading] = useState(!user);

  useEffect(() => {
    let live = true;
    const session = currentSession();
    void restoreSession(() => live, signedIn.get).then((restored) => {
      if (!live) return;
      if (!session.isOver()) setUser(restored);
      setLoading(false);
    });
    return () => {
      live = false;
    };
  }, []);

  usePresence(loading ? undefined : user?.id);

  const value = useMemo(
    () => ({
      user: loading ? null : user,
      loading,
      signIn,
      signUp,
      applySession,
      signOut,
      refreshUser,
      changeUser,
    }),
    [user, loading],
  );
  return <AuthContext value={value}>{children}</AuthContext>;
}

/** Tells the service that the user is here, and learns on each return what the staff have granted or taken meanwhile. */
function usePresence(userId: string | undefined) {
  useEffect(() => {
    if (!userId) return;
    const beat = () => void authApi.activityHeartbeat({ platform: "android" }).catch(() => {});
    beat();
    const listener = AppState.addEventListener("change", (state) => {
      if (state !== "active") return;
      beat();
      void refreshUser();
    });
    return () => listener.remove();
  }, [userId]);
}

export function useAuth() {
  const value = use(AuthContext);
  if (!value) throw new Error("useAuth must be used within AuthProvider");
  return value;
}
