/*
 * Asks the three questions of an application to visit and sends the answers. These come from
 * useApplication along with the sending and its error, while the query passed in tells whether an
 * earlier application is known. Until that query has succeeded, the button is either busy or
 * disabled.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { errorText } from "@/lib/errors";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { useRetry } from "@/ui/QueryView";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useApplication } from "./queries";

type ApplicationFormProps = {
  /**
   * Selects whose draft is shown and changed.
   */
  userId: string;
  /** The applicant's last application: nothing is sent before it is known. */
  query: UseQueryResult;
};

export function ApplicationForm({ userId, query }: ApplicationFormProps) {
  const { answers, change, send, isSending, error } = useApplication(userId);
  const retry = useRetry(query);
  // A first read or a repeated one after a failure. Reading again after a success doesn't count,
  // so the button stays usable meanwhile.
  const isChecking = !query.isSuccess && query.isFetching;
  // The read has failed, or is paused for want of a connection. A failure when reading again also
  // ends isSuccess, so the button can be locked after it has worked. The typed answers are
  // untouched, as they don't depend on this query.
  const isUnknown = !query.isSuccess && !query.isFetching;
  return (
    <Card title="Apply to visit" rests={isSending}>
      <Field
        label="Your Zevo experience"
        placeholder="e.g. S16 on Phoenix — or total beginner, that's fine too"
        maxLength={200}
        value={answers.experience}
        onChangeText={(experience) => change({ experience })}
      />
      <Field
        label="When would you like to come?"
        placeholder="e.g. Saturday afternoon, or any weekday evening"
        maxLength={40}
        value={answers.preferred_date}
        onChangeText={(preferred_date) => change({ preferred_date })}
      />
      <Field
        multiline
        label="Anything else?"
        placeholder="How you found us, who you're coming with…"
        maxLength={800}
        value={answers.message}
        onChangeText={(message) => change({ message })}
      />
      {isUnknown && (
        <Notice
          stay
          text="Could not check your application status. Your answers are still here — try again."
          action={<Button small variant="danger" label="Try again" onPress={retry} />}
        />
      )}
      {error && <Notice text={errorText(error, "Could not submit — try again.")} />}
      <Button
        label="Send application"
        busy={isSending || isChecking}
        busyLabel={isSending ? "Sending application…" : "Checking application…"}
        disabled={isUnknown}
        onPress={send}
      />
      <Txt kind="small" color="textDim">
        We approve almost everyone — the gate exists so we know who's coming, not to keep people
        out.
      </Txt>
    </Card>
  );
}
