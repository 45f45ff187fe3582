/*
 * Asks for an email address and has the service send a reset link to it. The screen has two
 * states: the form, and the page that replaces it once the request has gone through. `useSubmit`
 * supplies the busy flag and the error text that the form shows.
 */
import { useState } from "react";
import { authApi } from "@/api/registry";
import { Button } from "@/ui/Button";
import { Txt } from "@/ui/Txt";
import { links } from "../links";
import {
  AuthError,
  AuthField,
  AuthFooter,
  AuthFrame,
  AuthHeading,
  AuthSubmit,
  openAuth,
} from "./AuthFrame";
import { useSubmit } from "./useSubmit";

export function ForgotPasswordScreen() {
  const [email, setEmail] = useState("");
  const [sent, setSent] = useState(false);
  const { busy, error, submit, editing } = useSubmit(
    "forgot-password",
    "Could not send the reset email",
  );

  // An address of blanks trims to "" and yields the complaint instead of `undefined`. `sent` is
  // set after the service has answered, so a failed request leaves the form and the typed address
  // in place.
  const send = () =>
    submit(
      () => authApi.forgotPassword(email.trim()).then(() => setSent(true)),
      email.trim() ? undefined : "Enter the email address on your account.",
    );

  // The service's answer isn't looked at, which is why the text says "if" and doesn't confirm that
  // the account exists.
  if (sent) {
    return (
      <AuthFrame>
        <AuthHeading
          title="Check your email"
          text="If that address has a Tavoro account, a reset link is on its way. It works once and expires in an hour."
        />
        <Txt kind="small" color="textDim" align="center">
          Nothing after a few minutes? Check spam, or try again with a different address.
        </Txt>
        <Button block role="link" label="Back to log in" onPress={() => openAuth(links.login())} />
      </AuthFrame>
    );
  }
  return (
    <AuthFrame>
      <AuthHeading
        title="Forgot your password?"
        text="Enter the email address on your account and we'll send you a link to set a new password."
      />
      <AuthError message={error} />
      <AuthField
        placeholder="Email"
        value={email}
        onChangeText={editing(setEmail)}
        autoComplete="email"
        keyboardType="email-address"
        onSubmit={send}
      />
      <AuthSubmit label="Send reset link" busyLabel="Sending…" busy={busy} onPress={send} />
      <AuthFooter text="Remembered it? " label="Log in" to={links.login()} />
    </AuthFrame>
  );
}
