import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useRef, useState } from "react";
import { changeCached, refreshAll } from "@/api/cache";
import type { AdminUserSummary, TemporaryPassword } from "@/api/records/adminUsers";
import { adminApi } from "@/api/registry";
import { errorText } from "@/lib/errors";
import { notify } from "@/ui/dialogs";
import { startWrite } from "@/ui/useWrite";
import { accountsQuery } from "./queries";

export const accountWrites = {
  email: "admin-account-email",
  password: "admin-account-password",
  sync: "admin-account-sync",
};

/**
 * What the staff do to single accounts. Several may run side by side, a sync for minutes: each ends in the same banner,
 * whichever account is open by then, and a new password stands apart from them.
 */
export function useAccountWrites() {
  const client = useQueryClient();
  const [report, setReport] = useState<{ message?: string; error?: string }>({});
  const [password, setPassword] = useState<TemporaryPassword>();
  const present = useRef(false);
  useEffect(() => {
    present.current = true;
    return () => {
      present.current = false;
    };
  }, []);

  const run = <Answer>(
    kind: keyof typeof accountWrites,
    { id, username }: AdminUserSummary,
    send: () => Promise<Answer>,
    failed: string,
    onSuccess: (answer: Answer) => void,
  ) => {
    setReport({});
    startWrite<void, Answer>(
      client,
      {
        name: accountWrites[kind],
        item: id,
        nowOrNever: true,
        secret: kind === "password",
        mutationFn: send,
        onSuccess,
        onError(error) {
          const text = errorText(error, failed);
          if (present.current) setReport({ error: text });
          else notify(`@${username}`, text);
        },
      },
      undefined,
    )?.catch(() => undefined);
  };

  return {
    banner: { ...report, onDismiss: () => setReport({}) },
    password,
    forgetPassword: () => setPassword(undefined),
    saveEmail: (account: AdminUserSummary, typed: string, onSaved: () => void) =>
      run(
        "email",
        account,
        () => adminApi.users.setEmail(account.id, typed),
        "Could not save the email.",
        (answer) => {
          const email = answer?.email || typed;
          changeCached<AdminUserSummary[]>(client, accountsQuery, (accounts) =>
            accounts.map((each) => (each.id === account.id ? { ...each, email } : each)),
          );
          refreshAll(client);
          onSaved();
          setReport({ message: `Email saved: ${email}` });
        },
      ),
    resetPassword: (account: AdminUserSummary) =>
      run(
        "password",
        account,
        async () => {
          const answer = await adminApi.users.resetPassword(account.id);
          if (typeof answer?.temp_password !== "string") throw new Error();
          return answer;
        },
        "Could not reset the password.",
        (answer) => {
          if (present.current) return setPassword(answer);
          notify(
            `@${account.username} needs a new password`,
            "Theirs was reset after you had left the page, so nobody has seen the temporary one. Reset it again.",
          );
        },
      ),
    forceSync: (account: AdminUserSummary) =>
      run(
        "sync",
        account,
        () => adminApi.users.forceRecentSync(account.id),
        "Sync failed — is their PIUGAME account linked?",
        (answer) => {
          const { plays_count: plays, scores_updated: scores } = answer ?? {};
          refreshAll(client, { scores: true });
          setReport({
            message: `Synced @${account.username}: ${plays ?? 0} plays, ${scores ?? 0} scores updated.`,
          });
        },
      ),
  };
}

export type AccountWrites = ReturnType<typeof useAccountWrites>;
