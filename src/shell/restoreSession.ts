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

/** The sign-in is no longer valid. */
export const isAuthRejection = (error: unknown) =>
  error instanceof ApiError && [401, 403, 404].includes(error.status);

/** Only if it is still the stored one: a sign-in may have replaced it meanwhile. */
async function forgetToken(refused: string) {
  if ((await getToken()) !== refused) return;
  await clearToken();
  changeSession();
}

/**
 * The user the stored token belongs to, or null. The token is only deleted when the service rejects it. Otherwise a user
 * who is already `known` stays as they are, and without one the next start tries again.
 */
export async function restoreSession(
  isLive: () => boolean,
  known: () => User | null = () => null,
): Promise<User | null> {
  const token = await within(tokenReadMs, currentSession().token()).catch(() => "");
  if (!token) return null;

  for (let attempt = 1; isLive(); attempt++) {
    try {
      const user = await within(attemptMs, authApi.me());
      if (!user?.id) throw new Error("No user in the answer");
      // What has been saved since then isn't in this answer.
      return known() ?? user;
    } catch (error) {
      if (isAuthRejection(error)) {
        await forgetToken(token).catch(() => undefined);
        return null;
      }
      if (known() || attempt === attempts) return known();
      await wait(pauseMs * attempt);
    }
  }
  return null;
}
