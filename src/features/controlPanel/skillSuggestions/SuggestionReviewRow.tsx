/*
 * Shows one suggestion with its song, the current and the proposed chips side by side, and the
 * answers to it. The differences come from skillDiff and are handed to the two sets as slugs.
 * Rejecting needs a note and goes out at once; approving needs no note but asks for confirmation
 * first. Both end in onReview, which belongs to the panel, and the note is only cleared when the
 * panel reports success.
 */
import { useState } from "react";
import type { SkillReview } from "@/api/records/adminSongs";
import { confirmAdmin } from "@/kit/admin/confirmAdmin";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import { ChartBadge } from "@/kit/chart/ChartBadge";
import { spokenSongChart } from "@/kit/chart/modes";
import { createDrafts, useDraft } from "@/lib/drafts";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { SongJacket } from "../songDurations/SongJacket";
import { SkillSet } from "./SkillSet";
import { skillDiff } from "./skillDiff";

export type Decision = "approve" | "reject";

/**
 * Drafts are looked up by user and suggestion, so the note of one row doesn't turn up in another.
 */
const notes = createDrafts("skill-review-note", "");

type SuggestionReviewRowProps = {
  suggestion: SkillReview;
  /** While a review of this one runs. */
  busyDecision: Decision | undefined;
  /** While one of another runs. */
  disabled: boolean;
  /**
   * onDone is to be called only after a review has succeeded, because it empties the note.
   */
  onReview: (decision: Decision, note: string, onDone: () => void) => void;
};

/** A player's proposal beside the chart's present skills, and what can be answered. */
export function SuggestionReviewRow(props: SuggestionReviewRowProps) {
  const { suggestion, busyDecision, disabled, onReview } = props;
  // The defaults stand in for a missing list, so that the comparison and the counts below always
  // have one to work with.
  const { chart, current_skills: current = [], skills = [], proposer } = suggestion;
  const { user } = useAuth();
  const [note, setNote] = useDraft(notes, user?.id, suggestion.id);
  const [asking, setAsking] = useState(false);
  // For a current set of A and B and a proposed one of B and C, "added" holds C and "removed"
  // holds A. The current set marks what is removed, the proposed one what is added.
  const { added, removed } = skillDiff(current, skills);
  const title = chart?.title || "Unknown song";
  const author = `@${proposer?.username || proposer?.id || "anonymous"}`;
  // Told to screen readers with both buttons, as "Reject" alone would sound the same in every row.
  const name = `${spokenSongChart(title, chart?.mode, chart?.level)} by ${author}`;
  // The open question counts as well. Otherwise the note could be edited or a rejection sent while
  // the confirmation is still waiting.
  const locked = disabled || !!busyDecision || asking;
  // The note is sent without blanks at its ends. Clearing it is passed on instead of done here, so
  // after a failure the text is still there for another try.
  const review = (decision: Decision) => onReview(decision, note.trim(), () => setNote(""));
  // The confirmation comes first since approving also turns down the competing suggestions for the
  // chart.
  const approve = async () => {
    setAsking(true);
    const isSure = await confirmAdmin(
      "Approve and publish these chips?",
      "This replaces the chart’s current public skill set and rejects every competing pending suggestion for this chart.",
    );
    // Unlocked whatever the answer was, or a declined question would leave the row locked. After a
    // yes, busyDecision takes over the locking once the write runs.
    setAsking(false);
    if (isSure) review("approve");
  };
  return (
    <Card small>
      <Row gap="m" align="flex-start">
        <SongJacket url={chart?.jacket_url} />
        <Column fill gap="xxs">
          <Press
            role="link"
            label={`Open ${title} chart`}
            hitSlop={10}
            onPress={() => chart && openPath(links.song(chart.chart_id))}
          >
            <Txt kind="label" color="accent" numberOfLines={2}>
              {title}
            </Txt>
          </Press>
          <Txt kind="small" color="textMuted" numberOfLines={1}>
            {chart?.artist || "Unknown artist"}
          </Txt>
        </Column>
        <ChartBadge mode={chart?.mode} level={chart?.level} size="sm" />
      </Row>
      <Txt kind="caption" color="textDim">
        {`Suggested by ${author} · ${formatAdminDate(suggestion.created_at)}`}
      </Txt>
      <Row wrap gap="s" align="stretch">
        <SkillSet
          label="Current"
          skills={current}
          changedSlugs={removed.map(({ slug }) => slug)}
          change="removed"
        />
        <SkillSet
          label="Proposed"
          skills={skills}
          changedSlugs={added.map(({ slug }) => slug)}
          change="added"
        />
      </Row>
      <Txt kind="small" weight="700" color="textMuted">
        {added.length || removed.length
          ? `${added.length} added · ${removed.length} removed`
          : "No change from the current public set"}
      </Txt>
      <Field
        label="Review note (required to reject)"
        placeholder="What should the player change?"
        multiline
        maxLength={1_000}
        editable={!locked}
        value={note}
        onChangeText={setNote}
        hint={
          note.trim()
            ? undefined
            : "Add a note before rejecting so the player knows what to revise."
        }
      />
      <Row wrap gap="s" justify="flex-end">
        <Button
          small
          variant="danger"
          icon="xmark"
          label="Reject"
          accessibilityLabel={`Reject: ${name}`}
          busy={busyDecision === "reject"}
          disabled={locked || !note.trim()}
          onPress={() => review("reject")}
        />
        <Button
          small
          icon="checkmark"
          label="Approve & publish"
          accessibilityLabel={`Approve & publish: ${name}`}
          busy={busyDecision === "approve"}
          disabled={locked}
          onPress={() => void approve()}
        />
      </Row>
    </Card>
  );
}
