/*
 * Presents the next level to aim for, with the service's confidence, the predicted grade, the
 * record at a target level, up to three reasons and up to two clears. Apart from the level and the
 * confidence, each part appears only if the answer has data for it, so a sparse answer still gives
 * a whole card. The level itself isn't checked here: LoadTab leaves the card out when it is
 * missing.
 */
import type { LikelyPass, TargetClear } from "@/api/records/training";
import { displaySongTitle } from "@/i18n/songTitles";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { GradeChip } from "@/kit/grade/GradeChip";
import { ScoreFigure } from "@/kit/score/ScoreFigure";
import { plural } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { ItemRow } from "@/ui/ItemRow";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { Txt } from "@/ui/Txt";
import { HelpSection } from "../help/HelpSection";
import type { HelpTopic } from "../help/trainingHelp";

type LikelyPassCardProps = {
  pass: LikelyPass;
  /**
   * Compared by type and not by truth, so a level of 0 would still be shown.
   */
  comfortableLevel?: number | null;
  onHelp: (topic: HelpTopic) => void;
};

/**
 * Matches the exact words "High" and "Medium"; all other words, "Low" among them, get the grey.
 */
const confidenceColor = (confidence: string) =>
  confidence === "High" ? "emerald" : confidence === "Medium" ? "#facc15" : "#94a3b8";

/** The level that the player may break next, and what speaks for it. */
export function LikelyPassCard({ pass, comfortableLevel, onHelp }: LikelyPassCardProps) {
  // Left-out reasons become an empty list, so their length can be read below. Each reason is also
  // its row's key, so the texts should differ.
  const { target, reasons = [], predicted_grade: grade } = pass;
  // An empty text counts as missing too, so the pill never reads just " confidence".
  const confidence = pass.confidence || "Low";
  // Cut to two here, so the list below needs no check of its own: without a target or clears it is
  // empty.
  const clears = target?.clears?.slice(0, 2) ?? [];
  return (
    <HelpSection title="NEXT TARGET" topic="likely_pass" onHelp={onHelp}>
      <Card>
        <Row gap="m" align="flex-start">
          <Column fill>
            <Txt kind="caption" color="textDim">
              LIKELY PASS
            </Txt>
            <Txt weight="900" tabular style={{ fontSize: 44, lineHeight: 50 }}>
              {pass.level}
            </Txt>
            {typeof comfortableLevel === "number" && (
              <Txt kind="small" color="textMuted">
                comfortable at {comfortableLevel}
              </Txt>
            )}
          </Column>
          <Column gap="s" align="flex-end">
            <Pill color={confidenceColor(confidence)}>{`${confidence} confidence`}</Pill>
            {!!grade && (
              <Row gap="s">
                <Txt kind="caption" color="textDim">
                  predicted
                </Txt>
                <GradeChip grade={grade} />
              </Row>
            )}
          </Column>
        </Row>
        {target?.level != null && (
          <>
            <Rule />
            <Txt kind="small" color="textMuted">
              <Count of={target.clear_count} what="clear" /> of{" "}
              <Count of={target.attempt_count} what="attempt" /> at L{target.level}
            </Txt>
          </>
        )}
        {reasons.length > 0 && (
          <Column gap="xs">
            {reasons.slice(0, 3).map((reason) => (
              <Row key={reason} gap="s" align="flex-start">
                <Txt kind="small" color="accent">
                  •
                </Txt>
                <Txt kind="small" style={{ flex: 1 }}>
                  {reason}
                </Txt>
              </Row>
            ))}
          </Column>
        )}
        {clears.map((clear, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a clear has nothing of its own to tell it by
          <Clear key={place} clear={clear} />
        ))}
      </Card>
    </HelpSection>
  );
}

/**
 * Sets the number in bold and leaves the noun plain, inside the sentence around it.
 */
function Count({ of, what }: { of: number; what: string }) {
  // Relies on plural returning number and noun with one space between them: "3 clears" splits into
  // "3" and "clears". A noun of two words would lose its second one.
  const [count, noun] = plural(of, what).split(" ");
  return (
    <>
      <Txt kind="small" weight="800">
        {count}
      </Txt>{" "}
      {noun}
    </>
  );
}

/**
 * The background picture stands in when the jacket's address is missing or empty.
 */
const Clear = ({ clear }: { clear: TargetClear }) => (
  <ItemRow
    picture={
      <ChartJacket
        jacketUrl={clear.jacket_url || clear.background_url}
        size="xs"
        withBadge={false}
      />
    }
    title={displaySongTitle(clear.song_title) || "Unknown song"}
    right={<ScoreFigure play={clear} />}
  />
);
