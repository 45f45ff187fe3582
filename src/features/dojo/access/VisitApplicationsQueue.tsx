/*
 * Lists the people who applied to visit a venue and lets an administrator approve or decline each.
 * The query supplies the applications and one shared write sends the decisions. A row knows
 * nothing of either: it reports yes or no through a callback, and the queue adds which application
 * was meant.
 */
import type { VisitApplication } from "@/api/records/venueAccess";
import { authorName } from "@/kit/people/authorName";
import { PersonRow } from "@/kit/people/PersonRow";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { confirmAction } from "@/ui/dialogs";
import { IconButton } from "@/ui/IconButton";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Row } from "@/ui/Row";
import { Settled } from "@/ui/Settled";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { useDecision, visitApplicationsQuery } from "./queries";

/** Who would like to visit, for administrators. Draws nothing while nobody waits. */
export function VisitApplicationsQueue({ venueSlug }: { venueSlug: string }) {
  const { data: applications } = usePageQuery(visitApplicationsQuery(venueSlug));
  // One pending state serves the whole queue, so while a decision is being sent the buttons of all
  // rows are disabled.
  const { write, isPending } = useDecision(venueSlug);
  // Data is undefined while loading and after a first load that failed, so those cases draw
  // nothing, just like an empty list.
  if (!applications?.length) return null;
  // Each row has its own boundary, so one application that cannot be drawn does not take the
  // others with it.
  return (
    <Card eyebrow={`VISIT APPLICATIONS · ${applications.length}`}>
      <Settled gap="m" ids={applications.map(({ id }) => id)}>
        {applications.map((application) => (
          <QuietBoundary key={application.id}>
            <ApplicationRow
              application={application}
              disabled={isPending}
              onDecide={(approve) => write({ application, approve })}
            />
          </QuietBoundary>
        ))}
      </Settled>
    </Card>
  );
}

type ApplicationRowProps = {
  application: VisitApplication;
  disabled: boolean;
  /**
   * True approves and false declines.
   */
  onDecide: (approve: boolean) => void;
};

function ApplicationRow({ application, disabled, onDecide }: ApplicationRowProps) {
  const { theme } = useTheme();
  const { username, avatar, experience, preferred_date, message } = application;
  // Missing and empty parts are dropped before joining, so no stray separator remains: without an
  // experience the line starts at the date. If all three are missing, the row says that no details
  // were given.
  const details = [experience, preferred_date, message].filter(Boolean).join(" · ");
  // Goes into the spoken labels of both buttons, which would otherwise sound the same in every
  // row.
  const name = username || "this applicant";
  // Declining asks first and decides only from the dialog's callback. Approving is sent at once.
  const askToDecline = () =>
    confirmAction(
      `Decline ${authorName(username)}?`,
      "They can apply again later.",
      () => onDecide(false),
      {
        confirmLabel: "Decline",
        destructive: true,
      },
    );
  return (
    <PersonRow
      person={{ username, avatar }}
      size={30}
      onPress={null}
      line={
        <Txt kind="small" color="textMuted" numberOfLines={2}>
          {details || "No details given"}
        </Txt>
      }
      action={
        <Row gap="s">
          <Button
            small
            label="Approve"
            accessibilityLabel={`Approve ${name}`}
            disabled={disabled}
            onPress={() => onDecide(true)}
          />
          <IconButton
            icon="xmark"
            label={`Decline ${name}`}
            size={12}
            box={32}
            color="danger"
            disabled={disabled}
            onPress={askToDecline}
            style={{ backgroundColor: theme.dangerBg }}
          />
        </Row>
      }
    />
  );
}
