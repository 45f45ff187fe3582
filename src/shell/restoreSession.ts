import { ApiError } from "@/api/client";
import type { User } from "@/api/records/account";
import { authApi } from "@/api/registry";
import { changeSession, currentSession } from "@/api/session";
import { clearToken, getToken } from "@/api/tokenStore";
import { wait, within } from "@/lib/wait";

const tokenReadMs = 4_000;
const attempts = 3;
const attemptMs = 9_000;
const pauseMs = 700;

export const isAuthRejection = (error: unknown) =>
  error instanceof ApiError && [401, 403, 404].includes(error.status);

/** A sign-in may have stored a newer token while the old one was being refused. */
async function forgetToken(refused: string) {
  if ((await getToken()) !== refused) return;
  await clearToken();
  changeSession();
}

/**
 * The user of the stored sign-in, or null. A service that doesn't answer leaves the sign-in stored for the next
 * start; only one that refuses it ends it. Somebody who was `known` already stays signed in without an answer.
 */
export async function restoreSession(
  isLive: () => boolean,
  known: User | null = null,
): Promise<User | null> {
  const token = await within(tokenReadMs, currentSession().token()).catch(() => "");
  if (!token) return null;

  for (let attempt = 1; isLive(); attempt++) {
    try {
      const user = await within(attemptMs, authApi.me());
      if (!user?.id) throw new Error("No user in the answer");
      return user;
    } catch (error) {
      if (isAuthRejection(error)) {
        await forgetToken(token).catch(() => undefined);
        return null;
      }
      if (known || attempt === attempts) return known;
      await wait(pauseMs * attempt);
    }
  }
  return null;
}
