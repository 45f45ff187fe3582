/*
 * Draws the summary of an archive: its label, three figures and up to three highlights. Two early
 * returns come first, for a missing summary and for one whose totals add up to nothing, so
 * highlights alone don't bring up the card. A highlight's second line joins only the parts it has,
 * such as "Single 18 · SS", with the score in place of a missing grade.
 */
import { View } from "react-native";
import type { Phoenix1ArchiveSummary } from "@/api/records/plays";
import { displaySongTitle } from "@/i18n/songTitles";
import { fmtNum } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { Stat } from "@/ui/Stat";
import { Txt } from "@/ui/Txt";

type PhoenixArchiveCardProps = { summary: Phoenix1ArchiveSummary | null | undefined };

/** A player's archive from the game's previous version. Draws nothing for players without one. */
export function PhoenixArchiveCard({ summary }: PhoenixArchiveCardProps) {
  if (!summary) return null;
  // The defaults fill in only for undefined. Without them a missing total would turn the sum below
  // into NaN and hide an archive with 12 plays.
  const { total_best_scores = 0, total_recent_plays = 0, highlights } = summary;
  // Negated, so that NaN draws nothing either.
  if (!(total_best_scores + total_recent_plays > 0)) return null;
  return (
    <Card>
      <View>
        <Txt kind="eyebrow" color="accent" style={{ textTransform: "uppercase" }}>
          Historical
        </Txt>
        <Txt kind="heading">{summary.label}</Txt>
        {!!summary.description && (
          <Txt kind="small" color="textMuted">
            {summary.description}
          </Txt>
        )}
      </View>
      <Row>
        <Stat label="Best scores" value={fmtNum(total_best_scores)} />
        <Stat label="Plays" value={fmtNum(total_recent_plays)} />
        <Stat label="Pumbility" value={summary.pumbility ?? 0} />
      </Row>
      {highlights?.slice(0, 3).map(({ song_title, mode, level, grade, score }) => (
        <Column key={`${song_title} ${mode} ${level}`} gap="m">
          <Rule />
          <View>
            <Txt kind="label" numberOfLines={1}>
              {displaySongTitle(song_title)}
            </Txt>
            <Txt kind="small" color="textMuted">
              {[[mode, level].filter(Boolean).join(" "), grade || score]
                .filter(Boolean)
                .join(" · ")}
            </Txt>
          </View>
        </Column>
      ))}
    </Card>
  );
}
