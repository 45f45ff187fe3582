/*
 * Lets somebody who has followed a reset link choose a new password, and signs them in with it.
 * The code from the address is checked with the service first; the outcome is a `Link`, whose
 * phase decides between a spinner, an explanation and the password form. Saving goes through
 * `sendOnce` and then `applySession`, in that order, so the session changes after the service has
 * accepted the password.
 */
import { useLocalSearchParams } from "expo-router";
import { useEffect, useRef, useState } from "react";
import type { TextInputInstance } from "react-native";
import { authApi } from "@/api/registry";
import { recordFrom } from "@/lib/records";
import { Button } from "@/ui/Button";
import { confirmAction } from "@/ui/dialogs";
import { LoadingState } from "@/ui/states";
import { links } from "../links";
import { returnTo } from "../openPath";
import { sendOnce, useAuth } from "../session";
import { AuthError, AuthField, AuthFrame, AuthHeading, AuthSubmit, openAuth } from "./AuthFrame";
import { useSubmit } from "./useSubmit";

/**
 * In "ready", `username` is "" if the service names nobody; the form below copes with that.
 */
type Link =
  | { phase: "checking" }
  /** `unchecked`: the link may be fine, but the check itself failed. */
  | { phase: "dead"; reason: string; unchecked?: boolean }
  | { phase: "ready"; username: string };

/**
 * Keyed by the service's `reason`. One that isn't listed gets the general text in `checkLink`.
 */
const reasons: Record<string, string> = {
  expired: "That reset link has expired.",
  used: "That reset link has already been used.",
};

/**
 * Failures become a `Link` too, so the caller needs no catch. An empty code is turned down without
 * asking the service.
 */
async function checkLink(token: string): Promise<Link> {
  if (!token) return { phase: "dead", reason: "That link is missing its reset code." };
  try {
    const { valid, username = "", reason = "" } = await authApi.verifyResetToken(token);
    if (valid) return { phase: "ready", username };
    return { phase: "dead", reason: reasons[reason] ?? "That reset link is not valid." };
  } catch {
    const reason = "We could not check that reset link. Please try again.";
    return { phase: "dead", reason, unchecked: true };
  }
}

function useResetLink(token: string) {
  const [link, setLink] = useState<Link>({ phase: "checking" });
  useEffect(() => {
    // Cleared on unmount or when the token changes, so that a late answer about an old token can't
    // replace the newer state.
    let live = true;
    setLink({ phase: "checking" });
    void checkLink(token).then((checked) => live && setLink(checked));
    return () => {
      live = false;
    };
  }, [token]);
  return link;
}

export function ResetPasswordScreen() {
  const { token } = useLocalSearchParams<{ token?: string | string[] }>();
  // A parameter given twice arrives as an array: of `?token=a&token=b`, "a" counts. A missing one
  // becomes "".
  const code = (Array.isArray(token) ? token[0] : token) ?? "";
  // Serves as the key of `ResetLink`: going from 1 to 2 mounts it afresh, which runs the check
  // again for the same code.
  const [attempt, setAttempt] = useState(1);
  return (
    <AuthFrame>
      <ResetLink key={attempt} code={code} onRetry={() => setAttempt(attempt + 1)} />
    </AuthFrame>
  );
}

function ResetLink({ code, onRetry }: { code: string; onRetry: () => void }) {
  const link = useResetLink(code);
  return (
    <>
      {link.phase === "checking" && <LoadingState label="Checking your reset link…" />}
      {link.phase === "dead" && (
        <>
          <DeadLink reason={link.reason} />
          {link.unchecked && (
            <Button block variant="secondary" label="Try again" onPress={onRetry} />
          )}
        </>
      )}
      {link.phase === "ready" && <NewPassword token={code} username={link.username} />}
    </>
  );
}

/** Signed-in users can't open the page that requests a new link. */
function DeadLink({ reason }: { reason: string }) {
  const { user } = useAuth();
  // The advice is appended to the reason, hence its leading blank.
  const [advice, label, open] = user
    ? ["", "Go to Home", () => returnTo(links.home())]
    : [
        " Request a new one and we'll email it over.",
        "Request a new link",
        () => openAuth(links.forgotPassword()),
      ];
  return (
    <>
      <AuthHeading title="Link no longer works" text={reason + advice} />
      <Button block role="link" label={label} onPress={open} />
    </>
  );
}

function NewPassword({ token, username }: { token: string; username: string }) {
  const { user, applySession } = useAuth();
  const [password, setPassword] = useState("");
  const [confirmation, setConfirmation] = useState("");
  const confirmationField = useRef<TextInputInstance>(null);
  const [done, setDone] = useState(false);
  const { busy, error, submit, editing } = useSubmit(
    "reset-password",
    "Could not reset your password",
  );

  // The first complaint that applies, or `undefined`: "abc" is too short whatever the confirmation
  // says, while "abcd" and "abce" don't match.
  const problem = () => {
    if (password.length < 4) return "Password must be at least 4 characters.";
    if (confirmation !== password) return "Those passwords do not match.";
  };
  const save = () =>
    submit(async () => {
      // The link works once, so a second attempt after a lost answer would be refused. `sendOnce`
      // then tries to log in with the new password first, which it can't do beforehand without a
      // username.
      const answer = await sendOnce(username, password, () =>
        authApi.resetPassword(token, password),
      );
      const session = recordFrom(answer);
      // If this rejects, say because automatic checkout is still busy, `done` stays false and the
      // user can save again.
      await applySession(session.user, session.token);
      // Keeps the button blocked after success, while the screen is being left. `user` below is
      // still the one from before saving, so a visitor isn't taken for somebody who was signed in.
      setDone(true);
      // A visitor is led there as by any other sign-in.
      if (user) returnTo(links.home());
    }, problem());

  /** Anybody can post a link to their own account, and would then read what the user writes there. */
  const saveOrAsk = () => {
    // With a problem, `save` is called just to report it, so nobody is asked about switching for a
    // password that can't be saved. An empty `username` matches no user and therefore asks, too.
    if (!user || user.username === username || problem()) return save();
    const owner = username ? `@${username}` : "another account";
    confirmAction(
      "Switch accounts?",
      `You are signed in as @${user.username}. This link is for ${owner}: saving the password signs you in there instead.`,
      save,
      { confirmLabel: "Save and switch" },
    );
  };

  return (
    <>
      <AuthHeading
        title="Set a new password"
        text={username ? `Choose a new password for ${username}.` : "Choose a new password."}
      />
      <AuthError message={error} />
      <AuthField
        placeholder="New password"
        value={password}
        onChangeText={editing(setPassword)}
        secureTextEntry
        autoComplete="new-password"
        next={confirmationField}
      />
      <AuthField
        ref={confirmationField}
        placeholder="Confirm new password"
        value={confirmation}
        onChangeText={editing(setConfirmation)}
        secureTextEntry
        autoComplete="new-password"
        onSubmit={saveOrAsk}
      />
      <AuthSubmit
        label="Save password"
        busyLabel="Saving…"
        busy={busy || done}
        onPress={saveOrAsk}
      />
    </>
  );
}
