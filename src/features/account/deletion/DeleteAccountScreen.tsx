/*
 * Explains what deleting an account removes and keeps, then lets its owner do it. The texts are
 * fixed lists drawn as bullets, and all state sits in the confirmation card at the end. There a
 * typed password unlocks the button, the button opens a last question, and only a yes to it starts
 * the write. The password and any error are dropped whenever the page gains or loses focus. What
 * follows a successful deletion is left to useDeleteAccount.
 */
import { useIsFocused } from "expo-router";
import { useEffect, useEffectEvent, useState } from "react";
import { openLegalPage, openSupportEmail } from "@/shell/legal";
import { links } from "@/shell/links";
import { goBack } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { confirmAction } from "@/ui/dialogs";
import { Field } from "@/ui/Field";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column, Row } from "@/ui/Row";
import { ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useDeleteAccount } from "./useDeleteAccount";

/**
 * These promises are plain text and drive no deletion, so they must be changed by hand when the
 * service deletes more or less.
 */
const deleted = [
  "Your profile — username, email, avatar, bio and every profile field — and your login.",
  "Everything you posted: posts, comments, stories, direct messages, replies, reviews, lists, event RSVPs and waiver signatures, live-session chat.",
  "Your score history, imported plays, rankings, heart-rate readings and check-ins.",
  "Linked-service credentials and tokens (PIUGAME, YouTube), API tokens, push subscriptions and notifications.",
  "Your follows, blocks and the reports you filed.",
];

/**
 * Each line names both what stays and how it is detached from the person, since the card's title
 * promises a reason.
 */
const kept = [
  "Payment and order records (amount, date, what was bought) are retained for accounting and tax purposes, re-attributed to an anonymous system account with your name, address and email removed.",
  "Public arcade data you contributed to the World Max map (machine and venue records) stays, no longer attributed to you.",
  "Other people’s history that mentions you — a tournament bracket, a challenge leaderboard — keeps its shape with your entry shown as “Deleted player”.",
  "Reports other members made about your content are kept for moderation records, with your identity removed.",
];

/**
 * Names the account page as the place to go back to, the same one the screen gives as backTo.
 */
const leave = () => goBack(links.account());

/** Tells what is deleted and what is kept, and deletes the account after its password and a last question. */
export function DeleteAccountScreen() {
  const { theme } = useTheme();
  return (
    <Screen top="scrolls" backTo={links.account()}>
      <Txt kind="title" role="heading">
        Delete account
      </Txt>
      <Card style={{ backgroundColor: theme.dangerBg, borderColor: theme.dangerBorder }}>
        <Row gap="m">
          <IconSymbol name="exclamationmark.triangle.fill" size={24} color="danger" />
          <Txt kind="label" style={{ flex: 1 }}>
            Deleting your account is permanent. There is no undo, and we cannot restore it
            afterwards.
          </Txt>
        </Row>
      </Card>
      <Card title="What will be deleted">
        <Bullets texts={deleted} />
      </Card>
      <Card title="What we keep, and why">
        <Bullets texts={kept} />
        <Button
          variant="text"
          role="link"
          label={"Read the full Privacy Policy\u00a0›"}
          onPress={() => void openLegalPage("privacy")}
        />
      </Card>
      <Confirmation />
      <Txt kind="small" color="textMuted" align="center">
        Prefer to talk to a person, or forgotten your password? Email{" "}
        <Txt
          kind="small"
          weight="700"
          color="accent"
          role="link"
          onPress={() => void openSupportEmail("Delete my Tavoro account")}
        >
          support
        </Txt>{" "}
        and we will action the request within 30 days.
      </Txt>
    </Screen>
  );
}

/**
 * The text itself is the React key, so no two lines of one list may be equal.
 */
const Bullets = ({ texts }: { texts: readonly string[] }) => (
  <Column gap="s">
    {texts.map((text) => (
      <Row key={text} gap="s" align="flex-start">
        <Txt kind="small" color="textMuted">
          •
        </Txt>
        <Txt kind="small" color="textMuted" style={{ flex: 1 }}>
          {text}
        </Txt>
      </Row>
    ))}
  </Column>
);

/**
 * Kept apart from the screen so that typing a password redraws this card and not the long lists
 * above it.
 */
function Confirmation() {
  const { user } = useAuth();
  // Plain component state, unlike the drafts that other account forms keep, so the password goes
  // when the component does.
  const [password, setPassword] = useState("");
  // No callback for success is passed to write: the hook signs out by itself, and this card only
  // has to show the pending state and the error.
  const { write, isPending, error, forgetError } = useDeleteAccount();
  // The page stays mounted when another one opens, and would keep the password.
  const isOpen = useIsFocused();
  // As an effect event it can call the current forgetError without being a dependency, so the
  // effect below runs on a change of focus and not on each render. The first run, on mounting,
  // finds nothing to clear.
  const forget = useEffectEvent(() => {
    setPassword("");
    forgetError();
  });
  // Also on return: a deletion may have failed meanwhile.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the page is left and opened
  useEffect(() => forget(), [isOpen]);

  // The question's callback holds the password as it was when the button was pressed. Declining
  // sends nothing and leaves the field filled.
  const confirmDelete = () =>
    confirmAction(
      "Delete your account?",
      `This permanently deletes @${user?.username || "your account"}, everything you posted, your scores and your linked services. It cannot be undone.`,
      () => {
        // Clears the failure of an earlier try first, so it does not stand beside the new one.
        forgetError();
        write(password);
      },
      { confirmLabel: "Delete forever", destructive: true },
    );

  // An empty password keeps the delete button disabled, but its content is not checked here: a
  // wrong one comes back as an error line. While the deletion is pending, the button that keeps
  // the account is locked too, as leaving could no longer call it off.
  return (
    <Card title="Confirm with your password">
      <Txt kind="small" color="textMuted">
        Signed in as{" "}
        <Txt kind="small" weight="700">
          @{user?.username}
        </Txt>
        . Enter your password to confirm it is you.
      </Txt>
      <Field
        placeholder="Password"
        value={password}
        onChangeText={setPassword}
        secureTextEntry
        autoCapitalize="none"
        autoComplete="current-password"
        textContentType="password"
      />
      {error && (
        <ErrorLine error={error} fallback="Could not delete the account. Please try again." />
      )}
      <Button
        variant="danger"
        label="Delete my account"
        disabled={!password}
        busy={isPending}
        onPress={confirmDelete}
      />
      <Button variant="secondary" label="Keep my account" disabled={isPending} onPress={leave} />
    </Card>
  );
}
