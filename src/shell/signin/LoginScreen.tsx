/*
 * Signs a user in by username and password, and links to registration, password reset and the
 * legal pages. Pressing the button or the keyboard's "go" key in the password field runs the same
 * `logIn`, which passes through `useSubmit` to `signIn` of the session. The screen doesn't
 * navigate after a success: `signIn` changes the user that `useAuth` hands out.
 */
import { Fragment, useRef, useState } from "react";
import type { TextInputInstance } from "react-native";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { type LegalKey, openLegalPage } from "../legal";
import { links } from "../links";
import { useAuth } from "../session";
import { AuthError, AuthField, AuthFooter, AuthFrame, AuthHeading, AuthSubmit } from "./AuthFrame";
import { useSubmit } from "./useSubmit";

/**
 * Shown in this order, with a dot before each but the first: four links, three dots. The key picks
 * the page to open, the second text is its label.
 */
const legalLinks: [LegalKey, string][] = [
  ["privacy", "Privacy"],
  ["terms", "Terms"],
  ["guidelines", "Guidelines"],
  ["support", "Support"],
];

export function LoginScreen() {
  const { signIn } = useAuth();
  const [username, setUsername] = useState("");
  const [password, setPassword] = useState("");
  const passwordField = useRef<TextInputInstance>(null);
  const { busy, error, submit, editing } = useSubmit("sign-in", "Login failed");

  // The username is trimmed, but the password goes out as typed, since blanks may belong to it. So
  // a username of blanks is complained about, while a password of blanks is sent.
  const logIn = () =>
    submit(
      () => signIn(username.trim(), password),
      username.trim() && password ? undefined : "Enter your username and password.",
    );

  return (
    <AuthFrame>
      <AuthHeading text="Zevo It Up score tracking, replays and events for the Corvane community" />
      <AuthError message={error} />
      <AuthField
        placeholder="Username"
        value={username}
        onChangeText={editing(setUsername)}
        autoComplete="username"
        next={passwordField}
      />
      <AuthField
        ref={passwordField}
        placeholder="Password"
        value={password}
        onChangeText={editing(setPassword)}
        secureTextEntry
        autoComplete="current-password"
        onSubmit={logIn}
      />
      <AuthSubmit label="Log in" busyLabel="Logging in…" busy={busy} onPress={logIn} />
      <Column gap="m">
        <AuthFooter label="Forgot password?" to={links.forgotPassword()} />
        <AuthFooter text="No account? " label="Register" to={links.register()} />
      </Column>
      <Row justify="center" gap="s" wrap>
        {legalLinks.map(([key, label], index) => (
          <Fragment key={key}>
            {index > 0 && (
              <Txt kind="caption" color="textDim">
                ·
              </Txt>
            )}
            <Press role="link" hitSlop={14} onPress={() => void openLegalPage(key)}>
              <Txt kind="caption" color="textDim">
                {label}
              </Txt>
            </Press>
          </Fragment>
        ))}
      </Row>
    </AuthFrame>
  );
}
