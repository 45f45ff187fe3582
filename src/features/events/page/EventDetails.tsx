/*
 * Shows what an event is about and what its guests have to watch, read or sign beforehand. The
 * viewer's standing is worked out once by standingIn, and from it come the tally in the corner of
 * the card and the press handler of each row. The rows hold no state and decide only how they
 * look, while playing a video and signing off are left to the caller.
 */
import { StyleSheet } from "react-native";
import type { CommunityEvent, EventRequirement } from "@/api/records/events";
import { t } from "@/i18n/texts";
import { plural } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { Pill } from "@/ui/Pill";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { space, touchSize } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { isVideo, standingIn } from "./event";

type EventDetailsProps = {
  event: CommunityEvent;
  onPlay: (video: EventRequirement) => void;
  /** Not while the line-up is sealed, nor once the event is cancelled. */
  onSignOff?: () => void;
};

/**
 * A row's press depends on the viewer and the kind: nothing for someone who isn't going, onPlay
 * for a video, onSignOff for the rest. Without onSignOff those other rows have no press handler
 * either, while videos can still be played.
 */
export function EventDetails({ event, onPlay, onSignOff }: EventDetailsProps) {
  const { description, requirements = [], viewer } = event;
  const { isGoing, isSignable, takesAnswers, required, left } = standingIn(event);
  // Progress is told only to a guest who is going while signing is possible; everyone else gets
  // the plain number of items. With required at 3 and left at 1 it reads "2/3 signed", and with
  // left at 0 "All signed ✓".
  const note =
    !isGoing || !isSignable
      ? plural(requirements.length, "item")
      : left
        ? `${required - left}/${required} signed`
        : "All signed ✓";
  // An empty description counts as none, so the empty state shows only when both cards below would
  // be left out.
  if (!description && !requirements.length) return <EmptyState title="No details yet." />;
  return (
    <>
      {!!description && (
        <Card eyebrow={t("events.about")}>
          <Txt>{description}</Txt>
        </Card>
      )}
      {requirements.length > 0 && (
        <Card
          eyebrow={t("events.beforeYouAttend")}
          right={
            <Txt kind="small" color="textMuted" tabular>
              {note}
            </Txt>
          }
        >
          {requirements.map((requirement) => (
            <RequirementRow
              key={requirement.id}
              requirement={requirement}
              isGoing={isGoing}
              isSigned={!!viewer?.signed_requirement_ids?.includes(requirement.id)}
              onPress={
                !isGoing ? undefined : isVideo(requirement) ? () => onPlay(requirement) : onSignOff
              }
            />
          ))}
          {takesAnswers && !isGoing && isSignable && (
            <Txt kind="small" color="textMuted">
              {t("events.rsvpToUnlock")}
            </Txt>
          )}
        </Card>
      )}
    </>
  );
}

/**
 * Kinds without an entry get the 📄 that the row falls back to.
 */
const signs = new Map([
  ["video", "🎬"],
  ["waiver", "✍\uFE0F"],
  ["rules", "📜"],
]);

/**
 * The second line of a row, under its title.
 */
function noteOn(requirement: EventRequirement, isGoing: boolean) {
  const { kind, needs_signature, signature_kind } = requirement;
  // Comes before the signature check, so a video that also needs signing keeps its watching note
  // and only the pill tells of the signature.
  if (kind === "video") {
    return `Watch before you arrive${isGoing ? " — tap to play anytime" : ""}`;
  }
  if (!needs_signature) return "";
  return signature_kind === "waiver" ? "Must be read and signed" : "Must be read and agreed to";
}

type RequirementRowProps = {
  requirement: EventRequirement;
  isGoing: boolean;
  isSigned: boolean;
  onPress?: () => void;
};

/**
 * The pill asks about needs_signature first: a requirement without it reads as info even if its id
 * is among the signed ones.
 */
function RequirementRow({ requirement, isGoing, isSigned, onPress }: RequirementRowProps) {
  const note = noteOn(requirement, isGoing);
  return (
    <Press accessible onPress={onPress} style={styles.row}>
      <Txt kind="title" aria-hidden>
        {signs.get(requirement.kind) ?? "📄"}
      </Txt>
      <Column fill gap="xxs">
        <Txt kind="label">{requirement.title}</Txt>
        {note !== "" && (
          <Txt kind="small" color="textMuted">
            {note}
          </Txt>
        )}
      </Column>
      {!requirement.needs_signature ? (
        <Pill color="skill">{t("events.info")}</Pill>
      ) : isSigned ? (
        <Pill color="accent">{t("events.signed")}</Pill>
      ) : (
        <Pill color="#FFB84D">{t("events.requiredCaps")}</Pill>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.m, minHeight: touchSize },
});
