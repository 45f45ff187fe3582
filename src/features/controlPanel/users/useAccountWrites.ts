/*
 * Sends the three writes that staff can make to an account and holds what the page shows about
 * them: one banner and a list of temporary passwords. Each write goes through run, which clears
 * the banner, starts the request under its kind and account id, and reports failures. Successes
 * are handled by the write itself, which may patch the cache, refresh it, or add a password. A
 * write can outlast the page, so the code tracks whether the page is still mounted before it
 * relies on the banner for a failure or on the list for a password.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useRef, useState } from "react";
import { changeCached, refreshAll } from "@/api/cache";
import { isAnswerLost, type Look, perhapsDone } from "@/api/lostAnswers";
import type { AdminUserSummary, TemporaryPassword } from "@/api/records/adminUsers";
import { adminApi } from "@/api/registry";
import { expectAsShown } from "@/kit/admin/asShown";
import { errorText } from "@/lib/errors";
import { notify } from "@/ui/dialogs";
import { startWrite } from "@/ui/useWrite";
import { accountsQuery, fetchAccounts } from "./queries";

/**
 * Names the kinds of write. run combines the name with the account's id, so the same kind can be
 * told apart from one account to the next.
 */
export const accountWrites = {
  email: "admin-account-email",
  password: "admin-account-password",
  sync: "admin-account-sync",
};

/**
 * What differs between the writes; run supplies the rest. A write gives recover if the result can
 * be read back from the server, or lost if it can't, as with a password that is shown once.
 */
type AccountWrite<Answer> = {
  send: () => Promise<Answer>;
  /** Looks for the result if the answer is lost. */
  recover?: Look<Answer>;
  onSuccess: (answer: Answer) => void;
  /** For failures without words of their own. */
  failed: string;
  /** What a lost answer means, where nobody can look for the result. */
  lost?: string;
};

/**
 * What the staff do to single accounts. Several may run side by side, a sync for minutes: each ends in the same banner,
 * whichever account is open by then, and new passwords stand apart from them.
 */
export function useAccountWrites() {
  const client = useQueryClient();
  const [report, setReport] = useState<{ message?: string; error?: string }>({});
  const [passwords, setPasswords] = useState<readonly TemporaryPassword[]>([]);
  // A ref, because callbacks that started under an earlier render must read the present value when
  // they finish. State would give them the value of the render they came from.
  const present = useRef(false);
  useEffect(() => {
    // Set in the effect and not just as the initial value, since React's Strict Mode runs cleanup
    // and effect once more on mounting in development. Without this line the ref would stay false
    // there.
    present.current = true;
    return () => {
      present.current = false;
    };
  }, []);

  const run = <Answer>(
    kind: keyof typeof accountWrites,
    { id, username }: AdminUserSummary,
    { send, recover, onSuccess, failed, lost }: AccountWrite<Answer>,
  ) => {
    // Starting any write removes the last report, even one about another account. The passwords
    // are kept in their own state so that this can't wipe them.
    setReport({});
    // startWrite may return nothing, hence the optional call at the end. A rejection is swallowed
    // there because onError has the task of telling it, and it would otherwise surface as an
    // unhandled one.
    startWrite<void, Answer>(
      client,
      {
        name: accountWrites[kind],
        item: id,
        nowOrNever: true,
        secret: kind === "password",
        mutationFn: send,
        recover: () => recover,
        onSuccess,
        onError(error) {
          // The text in lost is used only if the answer was lost and the write has such a text. In
          // all other cases errorText gets the error along with the write's own fallback.
          const text = (isAnswerLost(error) && lost) || errorText(error, failed);
          // The banner is gone once the page is left, so the failure then comes as a notice that
          // names the account.
          if (present.current) setReport({ error: text });
          else notify(`@${username}`, text);
        },
      },
      undefined,
    )?.catch(() => undefined);
  };

  // Entries are matched by username, the same field by which a newer password replaces an older
  // one.
  const forgetPassword = (of: string) =>
    setPasswords((all) => all.filter(({ username }) => username !== of));

  return {
    banner: { ...report, onDismiss: () => setReport({}) },
    /** One of each account: those of the others may not have been read yet. */
    passwords,
    forgetPassword,
    saveEmail: (account: AdminUserSummary, typed: string, onSaved: () => void) =>
      run("email", account, {
        async send() {
          // This must come before the PUT: if the check against a newly fetched list rejects,
          // setEmail is never called.
          await expectAsShown(account, fetchAccounts, ({ email }) => email);
          return adminApi.users.setEmail(account.id, typed);
        },
        async recover() {
          const now = (await fetchAccounts()).find(({ id }) => id === account.id);
          return now?.email?.toLowerCase() === typed.toLowerCase() ? now : undefined;
        },
        failed: "Could not save the email.",
        onSuccess(answer) {
          // The address in the answer wins over the typed one, so the cache and the banner show it
          // as the server gave it.
          const email = answer?.email || typed;
          // Patches just this account's row, so the new address is in the cache before the refresh
          // that follows has brought the list again.
          changeCached<AdminUserSummary[]>(client, accountsQuery, (accounts) =>
            accounts.map((each) => (each.id === account.id ? { ...each, email } : each)),
          );
          refreshAll(client);
          onSaved();
          setReport({ message: `Email saved: ${email}` });
        },
      }),
    resetPassword: (account: AdminUserSummary) =>
      run("password", account, {
        async send() {
          const answer = await adminApi.users.resetPassword(account.id);
          // An answer without a password in it is turned into a failure, so that no entry without
          // a password gets into the list.
          if (typeof answer?.temp_password !== "string") throw new Error();
          return answer;
        },
        failed: "Could not reset the password.",
        lost: `No answer came, and @${account.username}'s old password may have stopped working. Reset it again.`,
        onSuccess(answer) {
          if (present.current) {
            // The older password of the same account goes before the new one is added. With
            // entries for A and B, a second reset of A leaves B and then the new A. Both updates
            // take the previous list as their argument, so they build on each other within one
            // render.
            forgetPassword(answer.username);
            return setPasswords((others) => [...others, answer]);
          }
          notify(
            `@${account.username} needs a new password`,
            "Theirs was reset after you had left the page, so nobody has seen the temporary one. Reset it again.",
          );
        },
      }),
    forceSync: (account: AdminUserSummary) =>
      run("sync", account, {
        send: () => adminApi.users.forceRecentSync(account.id).catch(perhapsDone),
        failed: "Sync failed — is their PIUGAME account linked?",
        onSuccess(answer) {
          // A missing answer or count is shown as 0. The scores option goes along with the refresh
          // because a sync can change scores, which an email cannot.
          const { plays_count: plays, scores_updated: scores } = answer ?? {};
          refreshAll(client, { scores: true });
          setReport({
            message: `Synced @${account.username}: ${plays ?? 0} plays, ${scores ?? 0} scores updated.`,
          });
        },
      }),
  };
}

export type AccountWrites = ReturnType<typeof useAccountWrites>;
