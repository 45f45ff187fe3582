/*
 * Lets the player choose a reason, add details and send a report on the target held by the
 * moderation provider. The form and the thanks are two states of one component: once the service
 * has answered, its message is stored and the sheet switches to ReportDone. Reason, details and
 * result are local, so they vanish when the target is cleared or replaced by another. A failed
 * report keeps what was typed and shows the error above the send button.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { REPORT_REASONS, type ReportReason, type ReportRequest } from "@/api/groups/moderation";
import type { ReportAnswer } from "@/api/records/moderation";
import { moderationApi } from "@/api/registry";
import { errorText } from "@/lib/errors";
import { text } from "@/lib/recordReader";
import { asRecord } from "@/lib/records";
import { BottomSheet } from "@/ui/BottomSheet";
import { Button } from "@/ui/Button";
import { Field } from "@/ui/Field";
import { RadioRow } from "@/ui/RadioRow";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Notice } from "@/ui/states";
import { useWrite } from "@/ui/useWrite";
import { GuidelinesLink } from "./GuidelinesLink";
import { useModeration } from "./ModerationProvider";
import { ReportDone } from "./ReportDone";
import { canReport, describeType, reportRequest } from "./report";
import { accountInWords, type ReportTarget } from "./reportTarget";

/** The app's one report form, mounted at the root. */
export function ReportSheet() {
  // Type and id together make the key, since a post and a comment may share an id. Going from post
  // 1 to post 2 mounts a new form with no reason and no details.
  const { reportTarget } = useModeration();
  // The key keeps an earlier report that is still being sent from showing up here.
  return (
    reportTarget && <Report key={`${reportTarget.type} ${reportTarget.id}`} target={reportTarget} />
  );
}

function Report({ target }: { target: ReportTarget }) {
  const { closeReport } = useModeration();
  const [reason, setReason] = useState<ReportReason>();
  const [details, setDetails] = useState("");
  // Doubles as the flag for the second state: empty means the form is still showing, anything else
  // is the message to show.
  const [done, setDone] = useState("");
  // The item is the same type and id pair as the key above, so the write is tied to one piece of
  // content. Without a connection it fails at once and isn't sent later, when the player may have
  // long forgotten it.
  const report = useWrite({
    name: "report",
    item: `${target.type} ${target.id}`,
    failureTitle: "Could not send the report",
    nowOrNever: true,
    // Only the message is taken from the answer. An answer without one still counts as sent and
    // yields undefined.
    mutationFn: async (request: ReportRequest) =>
      text(asRecord((await moderationApi.report(request)) as ReportAnswer)?.message) as
        | string
        | undefined,
  });
  // Left empty when there is no username, so the subtitle reads "this comment." and not "this
  // comment by this account."
  const author = target.ownerUsername ? ` by ${accountInWords(target.ownerUsername)}` : "";

  const send = () => {
    // The button is disabled without a reason anyway; this check also narrows the type, as
    // reportRequest is given a definite reason.
    if (!reason) return;
    // The fallback applies to an empty message as well as a missing one. An empty string in done
    // would leave the form on screen after a successful report and invite a second one.
    report.write(reportRequest(target, reason, details), (message) =>
      setDone(message || "Thanks — your report has been sent to the moderation team."),
    );
  };

  if (done) {
    return (
      <BottomSheet
        visible
        onClose={closeReport}
        backdropLabel="Close"
        title="Report sent"
        subtitle="Thank you for helping keep Tavoro safe."
      >
        <ReportDone target={target} message={done} />
      </BottomSheet>
    );
  }
  // Sending is held back by canReport: a reason is needed, and with "other" the details must hold
  // more than white space. The placeholder tells the player so as soon as that reason is chosen.
  return (
    <BottomSheet
      visible
      onClose={closeReport}
      backdropLabel="Close"
      title="Report"
      subtitle={`Tell us what's wrong with this ${describeType(target.type)}${author}. Reports are anonymous.`}
      rests={report.isPending}
      footer={
        <Column gap="s">
          {report.error && (
            <Notice
              text={errorText(report.error, "Could not send the report. Please try again.")}
            />
          )}
          <Button
            block
            label="Send report"
            busy={report.isPending}
            disabled={!canReport(reason, details)}
            onPress={send}
          />
        </Column>
      }
    >
      <View role="radiogroup" style={styles.reasons}>
        {REPORT_REASONS.map(({ key, label }) => (
          <RadioRow
            key={key}
            label={label}
            chosen={key === reason}
            onPress={() => setReason(key)}
          />
        ))}
      </View>
      <Field
        multiline
        maxLength={1000}
        accessibilityLabel="Report details"
        placeholder={
          reason === "other" ? "Please describe the problem (required)" : "Add details (optional)"
        }
        value={details}
        onChangeText={setDetails}
      />
      <GuidelinesLink label="Read the Community Guidelines ›" />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ reasons: { gap: space.s } });
