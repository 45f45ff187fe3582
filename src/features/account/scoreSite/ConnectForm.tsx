/*
 * Takes the PIUGame login and sends it to be linked. The two fields are kept differently: the name
 * is a draft per user, the password lives only in this component and is emptied when the page
 * loses focus. The keyboard leads from the name to the password and from there to sending.
 */
import { useFocusEffect } from "expo-router";
import { useCallback, useRef, useState } from "react";
import type { TextInputInstance } from "react-native";
import { createDrafts, useDraft } from "@/lib/drafts";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { SectionHeading } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { LastResult } from "./LastResult";
import { useLink } from "./queries";

// Not this app's own login, which the phone would offer to fill in.
const asTyped = { autoCapitalize: "none", autoComplete: "off" } as const;

/**
 * Kept outside the component, so a half-typed name is not tied to one mounting.
 */
const usernames = createDrafts("score-site-name", "");

export function ConnectForm() {
  const { user } = useAuth();
  const [username, setUsername] = useDraft(usernames, user?.id);
  const [password, setPassword] = useState("");
  const passwordField = useRef<TextInputInstance>(null);
  const { write, isPending } = useLink();
  // The page stays mounted when another one opens, and would keep the password.
  useFocusEffect(useCallback(() => () => setPassword(""), []));
  // Trimming serves only this test for blank fields; both values are sent just as typed.
  const isComplete = !!username.trim() && !!password.trim();
  const link = () =>
    write({ piugame_username: username, piugame_password: password }, () => setUsername(""));
  // The keyboard's go key repeats the isComplete test, since a disabled button does not stop it.
  // The last result is hidden while a new attempt runs.
  return (
    <>
      <SectionHeading
        title="Connect your PIUGame account"
        description="We pull your Pumbility, best scores, and recently played plays. Your credentials are encrypted at rest and only used to sync your current Phoenix 2 PIUGame data when sync is available."
      />
      <Field
        {...asTyped}
        placeholder="PIUGame username"
        value={username}
        onChangeText={setUsername}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <Field
        {...asTyped}
        ref={passwordField}
        placeholder="PIUGame password"
        value={password}
        onChangeText={setPassword}
        secureTextEntry
        returnKeyType="go"
        onSubmitEditing={() => isComplete && link()}
      />
      <Button label="Link PIUGame account" onPress={link} disabled={!isComplete} busy={isPending} />
      {!isPending && <LastResult />}
    </>
  );
}
