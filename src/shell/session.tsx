import {
  createContext,
  type ReactNode,
  use,
  useCallback,
  useEffect,
  useMemo,
  useRef,
  useState,
} from "react";
import { AppState } from "react-native";
import { forgetCachedData } from "@/api/queryClient";
import type { User } from "@/api/records/account";
import { authApi } from "@/api/registry";
import { clearToken, setToken } from "@/api/tokenStore";
import { stopBackgroundCheckin } from "./checkin/backgroundCheckin";
import { restoreSession } from "./restoreSession";

export type AuthContextValue = {
  user: User | null;
  loading: boolean;
  signIn: (username: string, password: string) => Promise<void>;
  signUp: (username: string, password: string, email: string) => Promise<void>;
  /** Adopts a session that another call has obtained. */
  applySession: (user: User, token: string) => Promise<void>;
  signOut: () => Promise<void>;
  refreshUser: () => Promise<void>;
};

const AuthContext = createContext<AuthContextValue | null>(null);

export function AuthProvider({ children }: { children: ReactNode }) {
  const [user, setUser] = useState<User | null>(null);
  const [loading, setLoading] = useState(true);
  /** Counts the sessions, so that an answer to an earlier one can be told. */
  const session = useRef(0);

  useEffect(() => {
    let live = true;
    void restoreSession(() => live).then((restored) => {
      if (!live) return;
      setUser(restored);
      setLoading(false);
    });
    return () => {
      live = false;
    };
  }, []);

  const applySession = useCallback(async (next: User, token: string) => {
    // Whoever was tracked until now, their position must not go out under the new name.
    await stopBackgroundCheckin();
    await setToken(token);
    session.current++;
    // Right before the change: a poll in between would fill the cache again.
    forgetCachedData();
    setUser(next);
  }, []);

  const signIn = useCallback(
    async (username: string, password: string) => {
      const reply = await authApi.login({ username: username.trim(), password });
      await applySession(reply.user, reply.token);
    },
    [applySession],
  );

  const signUp = useCallback(
    async (username: string, password: string, email: string) => {
      const reply = await authApi.register({
        username: username.trim(),
        password,
        email: email.trim().toLowerCase(),
      });
      await applySession(reply.user, reply.token);
    },
    [applySession],
  );

  const signOut = useCallback(async () => {
    await clearToken();
    await stopBackgroundCheckin().catch(() => undefined);
    session.current++;
    forgetCachedData();
    setUser(null);
  }, []);

  const refreshUser = useCallback(async () => {
    const asked = session.current;
    const fresh = await authApi.me().catch(() => null);
    if (fresh && asked === session.current) setUser(fresh);
  }, []);

  useActivityHeartbeat(user?.id);

  const value = useMemo(
    () => ({ user, loading, signIn, signUp, applySession, signOut, refreshUser }),
    [user, loading, signIn, signUp, applySession, signOut, refreshUser],
  );
  return <AuthContext value={value}>{children}</AuthContext>;
}

/** Tells the service that the user has the app open. */
function useActivityHeartbeat(userId: string | undefined) {
  useEffect(() => {
    if (!userId) return;
    const beat = () => void authApi.activityHeartbeat({ platform: "android" }).catch(() => {});
    beat();
    const listener = AppState.addEventListener("change", (state) => {
      if (state === "active") beat();
    });
    return () => listener.remove();
  }, [userId]);
}

export function useAuth() {
  const value = use(AuthContext);
  if (!value) throw new Error("useAuth must be used within AuthProvider");
  return value;
}
