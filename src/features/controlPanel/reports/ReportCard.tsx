/*
 * Renders one moderation report and lets an administrator close it by removing the content,
 * marking it reviewed or dismissing it. A press clears the panel's message, then the write hands
 * the card and a fresh read of the open reports to expectAsShown before it sends the decision. On
 * success the outcome goes up to the parent, the cached open list loses what is now closed, and a
 * refresh follows. If the reply is lost, the closed reports are searched for the same decision.
 */
import { useQueryClient } from "@tanstack/react-query";
import { StyleSheet } from "react-native";
import { changeCached, refreshAll } from "@/api/cache";
import type { ReportResolution } from "@/api/groups/moderation";
import type { ModerationReport, ReportUpdate } from "@/api/records/moderation";
import { moderationApi } from "@/api/registry";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { expectAsShown } from "@/kit/admin/asShown";
import { confirmAdmin } from "@/kit/admin/confirmAdmin";
import { asRecord } from "@/lib/records";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useWrite } from "@/ui/useWrite";
import { describeReport } from "./describeReport";
import { findClosed, readOpenReports, reportsQuery, withoutClosed } from "./queries";

/**
 * Each resolution is one shared object, because stateOf finds the pressed button by comparing
 * references: an equal copy built at the press would never show as busy.
 */
const removal = {
  status: "resolved",
  action: "content_removed",
  note: "Removed by moderator",
} as const;
const review = {
  status: "resolved",
  action: "none",
  note: "Reviewed — no action needed",
} as const;
const dismissal = { status: "dismissed", action: "none" } as const;

/**
 * Looks at removed first, since a removal leaves the report resolved as well and would otherwise
 * read as merely reviewed.
 */
function outcomeText({ removed, report }: ReportUpdate) {
  if (removed) return "Content removed and the report closed.";
  return report?.status === "dismissed" ? "Report dismissed." : "Report marked as reviewed.";
}

type ReportCardProps = {
  report: ModerationReport;
  /** Called with nothing when a press begins, and with what it has done. */
  onTell: (outcome: string) => void;
};

/** One report, with what was reported. Reports are closed independently: nobody waits for the one before. */
export function ReportCard({ report, onTell }: ReportCardProps) {
  const { theme } = useTheme();
  const client = useQueryClient();
  const { write, isPending, input, error } = useWrite<ReportResolution, ReportUpdate>({
    name: "close-report",
    item: report.id,
    nowOrNever: true,
    failureTitle: "Could not update the report",
    async mutationFn(resolution) {
      // Must be awaited before the request: if it throws, the decision isn't sent.
      await expectAsShown(report, readOpenReports);
      // When asRecord yields nothing, {} takes its place, so that onSuccess and withoutClosed can
      // still take fields from the answer.
      return asRecord(await moderationApi.resolveReport(report.id, resolution)) ?? {};
    },
    // Takes the same resolution that was sent, as its status chooses the list to search and its
    // action tells a removal from a mere review.
    recover: (resolution) => findClosed(report, resolution),
    onSuccess(answer) {
      // Not at the end of the press: by then, the list may have been read without this card.
      onTell(outcomeText(answer));
      // Done before the refresh, so the card goes at once instead of staying pressable until the
      // new list arrives. After a removal, other open reports on the same target go with it.
      changeCached(client, reportsQuery("open"), withoutClosed(report, answer));
      refreshAll(client);
    },
  });
  // Empties the shared message first, so that an earlier outcome isn't taken for the result of
  // this press.
  const close = (resolution: ReportResolution) => {
    onTell("");
    write(resolution);
  };
  /** The pressed button shows the wait, and the others rest. */
  const stateOf = (resolution: ReportResolution) => ({
    busy: isPending && input === resolution,
    disabled: isPending,
  });
  const { kind, title, detail, outcome, link, excerpt, isGone, canRemove } = describeReport(report);
  // Without a link this stays undefined, which leaves the row without a press handler and hides
  // the Open button.
  const open = link ? () => openPath(link) : undefined;
  const button = (label: string) => ({
    small: true,
    label,
    accessibilityLabel: `${label}: ${title}`,
  });
  // Only open reports get buttons; closed ones show their outcome instead. The notice that the
  // item is gone appears only when there is no excerpt to show.
  return (
    <Card small>
      <AdminDataRow
        alone
        title={title}
        detail={detail}
        meta={outcome}
        onPress={open}
        stackActions
        actions={
          report.status === "open" && (
            <>
              {open && (
                <Button
                  {...button("Open")}
                  variant="secondary"
                  icon="arrow.up.right.square"
                  role="link"
                  onPress={open}
                />
              )}
              {canRemove && (
                <Button
                  {...button("Remove content")}
                  variant="danger"
                  icon="trash"
                  {...stateOf(removal)}
                  onPress={async () => {
                    // The report is closed only after a yes to this question; a refusal sends
                    // nothing and leaves the panel's message as it was.
                    const question = `Deletes the reported ${kind} for everyone and closes every open report on it. This cannot be undone.`;
                    if (await confirmAdmin("Remove this content?", question)) close(removal);
                  }}
                />
              )}
              <Button
                {...button("Reviewed, no action")}
                variant="secondary"
                icon="checkmark"
                {...stateOf(review)}
                onPress={() => close(review)}
              />
              <Button
                {...button("Dismiss")}
                variant="quiet"
                icon="xmark"
                {...stateOf(dismissal)}
                onPress={() => close(dismissal)}
              />
            </>
          )
        }
      />
      {error && <ErrorLine error={error} fallback="Could not update the report." />}
      {!!report.details && (
        <Txt kind="small" style={styles.quote}>
          “{report.details}”
        </Txt>
      )}
      {excerpt ? (
        <Column gap="xs" style={[styles.excerpt, { backgroundColor: theme.surfaceMuted }]}>
          <Txt kind="eyebrow" color="textDim">
            REPORTED CONTENT
          </Txt>
          <Txt kind="caption" color="textMuted">
            Sent by the reporter’s app, not checked
          </Txt>
          <Txt kind="small" numberOfLines={6}>
            {excerpt}
          </Txt>
        </Column>
      ) : (
        isGone && (
          <Txt kind="small" color="textDim">
            The reported item no longer exists.
          </Txt>
        )
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  quote: { fontStyle: "italic" },
  excerpt: { padding: space.m, borderRadius: radius.s },
});
