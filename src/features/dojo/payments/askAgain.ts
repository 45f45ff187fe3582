import { wait } from "@/lib/wait";

type AskAgainOptions = {
  attempts: number;
  waitMs: number;
  /** Looked at before each attempt. */
  isWanted: () => boolean;
};

/**
 * For the time after a payment page: the app learns only from the service whether something was paid, and that takes a
 * moment. A failed check counts as "not yet".
 */
export async function askAgain(
  check: (isLast: boolean) => Promise<boolean>,
  { attempts, waitMs, isWanted }: AskAgainOptions,
) {
  for (let attempt = 1; attempt <= attempts; attempt += 1) {
    if (!isWanted()) return false;
    if (await check(attempt === attempts).catch(() => false)) return true;
    if (attempt < attempts) await wait(waitMs);
  }
  return false;
}
