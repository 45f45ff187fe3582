/*
 * Shows a live session's summary as a card with tabs, where the chosen tab is the card's only
 * state. The first tab hands two ready-made lists to `TopPlaysTable`, which renders nothing for an
 * empty one, and adds the player's text. The second exists only if the summary has a heart rate,
 * which `SessionHrView` draws.
 */
import { useState } from "react";
import type { LiveSessionSummary } from "@/api/records/social";
import { t } from "@/i18n/texts";
import { Card } from "@/ui/Card";
import { Chip } from "@/ui/Chip";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { SessionHrView } from "./SessionHrView";
import { TopPlaysTable } from "./TopPlaysTable";

/** The best plays of a live session and, if anybody wore a watch, its heart rate. */
export function LiveRecap({ summary }: { summary: LiveSessionSummary }) {
  // Starts on the recap, the one tab that is there for every session.
  const [tab, setTab] = useState<"recap" | "hr">("recap");
  // `postText` is tested with `!!` below, because React Native would otherwise try to render an
  // empty string outside of a text element.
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
          />
          <TopPlaysTable
            title={t("recap.top3ByPumbility")}
            plays={summary.topSongsByRating}
            type="rating"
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
