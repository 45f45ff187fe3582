/*
 * Lets the player create a token and shows its text for as long as the page has the focus. A
 * successful write puts the token into `held`, from where it goes both to the box that shows it
 * and to the snippets of the integration card. Leaving the page or finishing with the box drops it
 * from both. Advice and errors share one notice.
 */
import { useFocusEffect } from "expo-router";
import { useCallback, useState } from "react";
import { createDrafts, useDraft } from "@/lib/drafts";
import { errorText } from "@/lib/errors";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Section } from "@/ui/Section";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { IntegrationCard } from "./IntegrationCard";
import { NewToken } from "./NewToken";
import { useCreateToken } from "./queries";
import { TokensCard } from "./TokensCard";

const about = `Let another app you own pull your Tavoro data over HTTPS.

Auth header on every call:
Authorization: Bearer <token>
Required scope: steps:read

Endpoints:
• GET /api/external/steps — day totals + per-hour buckets with daily kcal. Best for calendar/heatmap views.
• GET /api/external/plays — per-song detail: score, grade, plate, judgments, steps, kcal, duration, jacket image URL, deep links. The shape a workout-detail view wants.
• GET /api/external/schemes — visual conventions catalog (grade colors + thresholds, mode chips, plate badges, kcal formula). Cacheable.

Common params on /steps + /plays: from=YYYY-MM-DD, to=YYYY-MM-DD, and tz=Europe/London (IANA). Without tz, dates fall back to Asia/Seoul (PIUGame’s native zone) — pass your local one.`;

/**
 * For a write that succeeded without bringing the token along.
 */
const lost =
  "The token was created, but its text didn’t arrive. Revoke it below, and create another one.";

const names = createDrafts("token-name", "");

/** Tokens with which the player's own programs read their data. */
export function ApiTokensSection() {
  const { user } = useAuth();
  const [name, setName] = useDraft(names, user?.id);
  /** The full text of the newest token, which can't be had again. */
  const [held, setHeld] = useState<string>();
  const [advice, setAdvice] = useState<string>();
  const create = useCreateToken();
  // Must keep its identity between renders. A new function each time would make the focus effect
  // clean up after every render and drop the token at once.
  const release = useCallback(() => {
    setHeld(undefined);
    setAdvice(undefined);
  }, []);
  // The page stays mounted when another one opens, and would keep the token.
  useFocusEffect(useCallback(() => release, [release]));

  const clear = () => {
    setAdvice(undefined);
    create.forgetError();
  };
  const submit = () => {
    clear();
    // A name of blanks only, such as "   ", is trimmed to nothing and becomes "Untitled token".
    // The field itself keeps what was typed, which is why the comparison below uses the untrimmed
    // name.
    create.write(name.trim() || "Untitled token", ({ token }) => {
      // Without a token this also removes the previous one, so an older text can't pass for the
      // new one.
      setHeld(token);
      // What has been typed since then is the next one's name.
      setName((now) => (now === name ? "" : now));
      // Drops advice given while the write was under way. It has to come before the next line,
      // whose advice it would wipe out.
      clear();
      if (!token) setAdvice(lost);
    });
  };
  // Advice goes before an error, and with neither there is no notice.
  const feedback = advice ?? (create.error && errorText(create.error, "Failed to create token"));

  return (
    <Section title="API ACCESS">
      <Card title="Personal access tokens">
        <Txt kind="small" color="textMuted">
          {about}
        </Txt>
        {feedback && <Notice key={feedback} text={feedback} />}
        {held && (
          <NewToken
            key={held}
            token={held}
            onCopy={() => setAdvice("Long-press the token to copy it.")}
            onDone={release}
          />
        )}
        <Field
          label="Token name"
          placeholder="e.g. My health tracker"
          maxLength={80}
          value={name}
          onChangeText={create.editing(setName)}
        />
        <Button label="Create token" busy={create.isPending} onPress={submit} />
      </Card>
      <IntegrationCard token={held} />
      <TokensCard />
    </Section>
  );
}
