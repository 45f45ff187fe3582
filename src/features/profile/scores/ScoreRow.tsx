/*
 * Draws one play as a chart row with title, jacket and score, and opens its score card on a press.
 * The play may lack a title, plate, replay or level, and each gap is settled before the row is
 * drawn. Whether `line` is given decides the layout: it takes the date's place, moves the plate
 * under the score and leaves out the replay button.
 */
import { useWindowDimensions } from "react-native";
import type { Play } from "@/api/records/plays";
import type { PlayerProfile } from "@/api/records/profile";
import type { JacketLookup } from "@/api/records/songs";
import { toCanonicalSongTitle } from "@/i18n/canonicalTitles";
import { ChartRow } from "@/kit/chart/ChartRow";
import { resolveChartJacketUrl } from "@/kit/chart/jacketMap";
import { spokenSongChart } from "@/kit/chart/modes";
import { PlateBadge } from "@/kit/grade/PlateBadge";
import { ScoreFigure } from "@/kit/score/ScoreFigure";
import { openPlay, openReplay } from "@/kit/score/shownPlay";
import { formatDate } from "@/lib/time/dates";
import { IconButton } from "@/ui/IconButton";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { buildScoreData } from "./buildScoreData";

export type ScoreRowProps = {
  score: Play;
  player: PlayerProfile;
  jacketMap?: JacketLookup;
  /** Its place in the list. */
  rank?: number;
  /** In place of the date. The plate then stands with the score, and only the score card has the replay. */
  line?: string;
};

/** One score of a player. Opens its score card. */
export function ScoreRow({ score: play, player, jacketMap, rank, line }: ScoreRowProps) {
  const { song_title, mode, level, plate } = play;
  // The rank's minimum width grows with the letters, so numbers stay aligned: 22 at normal size,
  // 33 at a scale of 1.5.
  const { fontScale } = useWindowDimensions();
  // `||` lets an empty title fall through as well as a missing one. This is the title for display
  // and speech; the jacket is looked up by the raw `song_title`.
  const title = toCanonicalSongTitle(song_title) || song_title || "Unknown";
  // Held as unknown, so it has to prove to be a string before `trim` is called on it.
  const link: unknown = play.replay_embed_url;
  // Either the trimmed link or something falsy. A link of blanks trims to an empty string and
  // gives no replay button.
  const replay = typeof link === "string" && link.trim();
  // `!!` turns an empty plate into false. React Native would fail on an empty string rendered as a
  // child outside a text element.
  const badge = !!plate && <PlateBadge plate={plate} size="xs" />;
  // Names the chart in the replay's title: mode Single and level 22 give "Single 22", a null level
  // leaves just the mode. Without a mode the value is falsy and is filtered out there.
  const chart = mode && [mode, level].filter(Boolean).join(" ");
  return (
    <ChartRow
      wide
      size="sm"
      title={title}
      mode={mode}
      level={level}
      jacketUrl={resolveChartJacketUrl({
        title: song_title,
        mode,
        level,
        jacketLookup: jacketMap,
        backgroundUrl: play.background_url,
        jacketUrl: play.jacket_url,
      })}
      left={
        rank !== undefined && (
          <Txt
            kind="small"
            color="textDim"
            align="right"
            tabular
            style={{ minWidth: 22 * fontScale }}
          >
            {rank}
          </Txt>
        )
      }
      line={
        <Row gap="xs">
          {!line && badge}
          <Txt kind="caption" color="textDim" numberOfLines={2} style={{ flexShrink: 1 }}>
            {line ?? formatDate(play.date_played || play.played_at_utc)}
          </Txt>
        </Row>
      }
      right={
        <Column gap="xxs" align="flex-end">
          <ScoreFigure play={play} />
          {!!line && badge}
        </Column>
      }
      onPress={() => openPlay(buildScoreData(play, player))}
      actionFirst
      action={
        !line &&
        replay && (
          <IconButton
            icon="play.rectangle.fill"
            label={`Watch replay of ${spokenSongChart(title, mode, level)}`}
            size={16}
            box={28}
            color="red"
            onPress={() =>
              openReplay({ url: replay, title: [title, chart].filter(Boolean).join(" · ") })
            }
          />
        )
      }
    />
  );
}
