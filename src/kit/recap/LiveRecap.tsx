import { useState } from "react";
import type { LiveSessionSummary, RecapPlay } from "@/api/records/social";
import { t } from "@/i18n/texts";
import { Card } from "@/ui/Card";
import { Chip } from "@/ui/Chip";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { SessionHrView } from "./SessionHrView";
import { TopPlaysTable } from "./TopPlaysTable";

type LiveRecapProps = {
  summary: LiveSessionSummary;
  /** Gets the play in the form that the score card takes. */
  onPlayPress: (play: RecapPlay) => void;
};

/** The best plays of a live session and, if anybody wore a watch, its heart rate. */
export function LiveRecap({ summary, onPlayPress }: LiveRecapProps) {
  const [tab, setTab] = useState<"recap" | "hr">("recap");
  const { hr, postText } = summary;
  return (
    <Card style={{ padding: space.m }}>
      <Row gap="s" role="tablist">
        <Chip
          role="tab"
          label={t("recap.title")}
          active={tab === "recap"}
          onPress={() => setTab("recap")}
        />
        {hr && (
          <Chip
            role="tab"
            label="♥ HEART RATE"
            active={tab === "hr"}
            onPress={() => setTab("hr")}
          />
        )}
      </Row>
      {tab === "recap" && (
        <>
          <TopPlaysTable
            title={t("recap.top3ByScore")}
            plays={summary.topSongsByScore}
            type="score"
            onPlayPress={onPlayPress}
          />
          <TopPlaysTable
            title={t("recap.top3ByPumbility")}
            plays={summary.topSongsByRating}
            type="rating"
            onPlayPress={onPlayPress}
          />
          {!!postText && (
            <Txt kind="small" color="textMuted">
              {postText}
            </Txt>
          )}
        </>
      )}
      {tab === "hr" && hr && <SessionHrView hr={hr} />}
    </Card>
  );
}
