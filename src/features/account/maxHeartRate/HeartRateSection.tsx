/*
 * Shows the maximum heart rate in use and lets the player set it by hand or return to the synced
 * one. A typed entry is checked on the phone before it is sent, while Auto sends 0 without that
 * check. The server's answer goes straight into the cached profile, from which the shown maximum,
 * the placeholder and the Auto button follow. Messages come from local feedback first and from the
 * write's error second.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { setCached } from "@/api/cache";
import { healthApi } from "@/api/registry";
import { hrProfileQuery, refreshHeartRates } from "@/kit/heartRate/queries";
import { createDrafts, useDraft } from "@/lib/drafts";
import { errorText } from "@/lib/errors";
import { readNumber } from "@/lib/numbers";
import { recordFrom } from "@/lib/records";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Outcome } from "@/ui/Outcome";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { useWrite } from "@/ui/useWrite";
import { maximumInUse, rangeError, readMaximum, savedText } from "./maximum";

/**
 * The draft is kept per user id, so one account does not see another's entry.
 */
const entries = createDrafts("max-heart-rate", "");

/** The maximum heart rate behind the player's zones. */
export function HeartRateSection() {
  const { data: profile } = usePageQuery(hrProfileQuery);
  const client = useQueryClient();
  const { user } = useAuth();
  const [entry, setEntry] = useDraft(entries, user?.id);
  const [feedback, setFeedback] = useState<{ text: string; isError?: boolean }>();
  const { write, isPending, error, forgetError } = useWrite({
    name: "set-max-hr",
    secret: true,
    mutationFn: async (maximum: number) => recordFrom(await healthApi.setMaxHr(maximum)),
    // When it is unknown whether the write arrived, the profile is read again: a manual maximum
    // equal to the one sent stands in for the answer, and anything else leaves the matter open.
    recover: (maximum) => async () => {
      const now = recordFrom(await healthApi.hrProfile());
      return readNumber(now.max_hr_manual) === maximum ? now : undefined;
    },
    onSuccess({ max_hr_manual, max_hr_observed, max_hr_effective }) {
      // Only these three fields enter the cache, whatever else the answer holds.
      const saved = { max_hr_manual, max_hr_observed, max_hr_effective };
      setCached(client, hrProfileQuery.queryKey, saved);
      // Empties the draft only if it still equals the entry this callback was made with; a
      // different text stays.
      setEntry((now) => (now === entry ? "" : now));
      // Every workout and play is divided into other zones.
      refreshHeartRates();
    },
  });

  // Old feedback has to go first, because it would hide an error of this write.
  const send = (maximum: number) => {
    setFeedback(undefined);
    write(maximum, (answer) => setFeedback({ text: savedText(answer) }));
  };
  // An accepted maximum is at least 120, so a plain truth test is enough. A refused entry sends
  // nothing and also drops the last server error, which no longer belongs to what was typed.
  const save = () => {
    const maximum = readMaximum(entry);
    if (maximum) return send(maximum);
    forgetError();
    setFeedback({ text: rangeError, isError: true });
  };
  const shown =
    feedback ?? (error && { text: errorText(error, "Failed to save max HR"), isError: true });

  // The placeholder falls back to 190 when the profile gives no usable figure. Auto appears only
  // while a manual maximum is set, as there is nothing to undo otherwise.
  return (
    <Card title="Heart rate zones">
      <Txt kind="small" color="textMuted">
        Zones are percentages of your max heart rate (Easy 68–73% · Steady 73–80% · Mod. hard 80–87%
        · Hard 87–93% · Very hard 93%+). By default your max is the highest BPM ever synced from
        your watch; set it manually if you know it.
      </Txt>
      <Row gap="s" justify="space-between" wrap>
        <Txt kind="label">Max HR in use</Txt>
        <Txt kind="label" weight="700" tabular>
          {maximumInUse(profile)}
        </Txt>
      </Row>
      <Row gap="s">
        <Column fill>
          <Field
            accessibilityLabel="Max heart rate"
            placeholder={`e.g. ${readNumber(profile?.max_hr_effective) || 190}`}
            value={entry}
            onChangeText={setEntry}
            keyboardType="number-pad"
            maxLength={3}
          />
        </Column>
        <Button label="Save" disabled={isPending} onPress={save} />
        {readNumber(profile?.max_hr_manual) > 0 && (
          <Button label="Auto" variant="secondary" disabled={isPending} onPress={() => send(0)} />
        )}
      </Row>
      {shown && (
        <Outcome spoken={shown.text} isError={shown.isError}>
          <Txt kind="small" color={shown.isError ? "danger" : "success"}>
            {shown.text}
          </Txt>
        </Outcome>
      )}
    </Card>
  );
}
