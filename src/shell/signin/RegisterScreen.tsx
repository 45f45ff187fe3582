/*
 * Collects the details of a new account and signs the user up with them. All four inputs live in
 * one `Registration` record, whose validity is worked out on each render and decides whether the
 * account can be created. The "next" key leads through the fields in their order on the screen,
 * and "go" in the last one submits like the button.
 */
import { useRef, useState } from "react";
import type { TextInputInstance } from "react-native";
import { Txt } from "@/ui/Txt";
import { type LegalKey, openLegalPage } from "../legal";
import { links } from "../links";
import { useAuth } from "../session";
import { AuthError, AuthField, AuthFooter, AuthFrame, AuthHeading, AuthSubmit } from "./AuthFrame";
import { isValidRegistration, type Registration } from "./registration";
import { useSubmit } from "./useSubmit";

export function RegisterScreen() {
  const { signUp } = useAuth();
  const [form, setForm] = useState<Registration>({
    username: "",
    email: "",
    password: "",
    confirmation: "",
  });
  const { busy, error, submit, editing } = useSubmit("register", "Registration failed");
  const emailField = useRef<TextInputInstance>(null);
  const passwordField = useRef<TextInputInstance>(null);
  const confirmationField = useRef<TextInputInstance>(null);
  const valid = isValidRegistration(form);
  // The props that tie an input to its entry in the form. The update builds on `now` and not on
  // the rendered `form`, as a password manager may fill several fields before the next render, and
  // the last would otherwise undo the others.
  const field = (name: keyof Registration) => ({
    value: form[name],
    onChangeText: editing((text) => setForm((now) => ({ ...now, [name]: text }))),
  });
  // `valid` is tested here as well as on the button, because the "go" key comes straight here. An
  // incomplete form then does nothing.
  const create = () => {
    // Mind the order: the password comes before the email, unlike on the screen, and as all are
    // strings the compiler wouldn't notice a swap. `signUp` itself trims the name and email; the
    // confirmation isn't sent.
    if (valid) submit(() => signUp(form.username, form.password, form.email));
  };

  return (
    <AuthFrame>
      <AuthHeading text="Create your account" />
      <AuthError message={error} />
      <AuthField
        placeholder="Username (2-30 characters)"
        // Browsers don't know Android's word, and would keep the email address with the password.
        autoComplete={process.env.EXPO_OS === "web" ? "username" : "username-new"}
        next={emailField}
        {...field("username")}
      />
      <AuthField
        ref={emailField}
        placeholder="Email"
        autoComplete="email"
        keyboardType="email-address"
        next={passwordField}
        {...field("email")}
      />
      <AuthField
        ref={passwordField}
        placeholder="Password (min 4 characters)"
        secureTextEntry
        autoComplete="new-password"
        next={confirmationField}
        {...field("password")}
      />
      <AuthField
        ref={confirmationField}
        placeholder="Confirm password"
        secureTextEntry
        autoComplete="new-password"
        onSubmit={create}
        {...field("confirmation")}
      />
      <Txt kind="caption" color="textMuted" align="center">
        By creating an account you agree to the <LegalLink page="terms">Terms of Use</LegalLink>,{" "}
        <LegalLink page="privacy">Privacy Policy</LegalLink> and{" "}
        <LegalLink page="guidelines">Community Guidelines</LegalLink>. There is no tolerance for
        abusive behaviour or objectionable content.
      </Txt>
      <AuthSubmit
        label="Create account"
        busyLabel="Creating…"
        busy={busy}
        disabled={!valid}
        onPress={create}
      />
      <AuthFooter text="Already have an account? " label="Log in" to={links.login()} />
    </AuthFrame>
  );
}

/**
 * A text with `onPress` and not a `Press`, since it stands in the middle of a sentence and has to
 * wrap with its words.
 */
function LegalLink({ page, children }: { page: LegalKey; children: string }) {
  return (
    <Txt
      kind="caption"
      weight="700"
      color="accent"
      role="link"
      onPress={() => void openLegalPage(page)}
    >
      {children}
    </Txt>
  );
}
