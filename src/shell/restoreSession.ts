import { ApiError } from "@/api/client";
import type { User } from "@/api/records/account";
import { authApi } from "@/api/registry";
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
  if ((await getToken()) === refused) await clearToken();
}

/**
 * The user of the stored sign-in, or null. A service that doesn't answer leaves the sign-in stored for the next
 * start; only one that refuses it ends it.
 */
export async function restoreSession(isLive: () => boolean): Promise<User | null> {
  const token = await within(tokenReadMs, getToken()).catch(() => null);
  if (!token || !isLive()) return null;

  for (let attempt = 1; attempt <= attempts; attempt++) {
    try {
      return await within(attemptMs, authApi.me());
    } catch (error) {
      if (isAuthRejection(error)) {
        await forgetToken(token).catch(() => undefined);
        return null;
      }
      if (attempt < attempts) await wait(pauseMs * attempt);
      if (!isLive()) return null;
    }
  }
  return null;
}
