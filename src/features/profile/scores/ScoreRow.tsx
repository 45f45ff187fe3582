import type { Play } from "@/api/records/plays";
import type { PlayerProfile } from "@/api/records/profile";
import type { JacketLookup } from "@/api/records/songs";
import { toCanonicalSongTitle } from "@/i18n/canonicalTitles";
import { ChartRow } from "@/kit/chart/ChartRow";
import { resolveChartJacketUrl } from "@/kit/chart/jacketMap";
import { PlateBadge } from "@/kit/grade/PlateBadge";
import { openPlay, openReplay } from "@/kit/score/playViewer";
import { ScoreFigure } from "@/kit/score/ScoreFigure";
import { formatDate } from "@/lib/labels";
import { IconButton } from "@/ui/IconButton";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useColor } from "@/ui/theme";
import { buildScoreData } from "./buildScoreData";

type ScoreRowProps = {
  score: Play;
  player: PlayerProfile;
  jacketMap?: JacketLookup;
  /** Its place in the list. */
  rank?: number;
  /** In place of the plate and the date. */
  line?: string;
};

/** One score of a player. Opens its score card. */
export function ScoreRow({ score: play, player, jacketMap, rank, line }: ScoreRowProps) {
  const ink = useColor();
  const { song_title, mode, level, plate } = play;
  const title = toCanonicalSongTitle(song_title) || song_title || "Unknown";
  const date = play.date_played || play.played_at_utc;
  const replay = play.replay_embed_url?.trim();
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
          <Txt kind="small" color="textDim" align="right" tabular style={{ minWidth: 22 }}>
            {rank}
          </Txt>
        )
      }
      line={
        line ? (
          <Txt kind="caption" color="textDim" numberOfLines={2}>
            {line}
          </Txt>
        ) : (
          <Row gap="xs">
            {!!plate && <PlateBadge plate={plate} size="xs" />}
            <Txt kind="caption" color="textDim" numberOfLines={1}>
              {formatDate(date)}
            </Txt>
          </Row>
        )
      }
      right={<ScoreFigure play={play} />}
      onPress={() => openPlay(buildScoreData(play, player))}
      action={
        replay && (
          <IconButton
            icon="play.rectangle.fill"
            label={`Watch replay of ${title}`}
            size={16}
            box={28}
            color={ink("red")}
            onPress={() =>
              openReplay({ url: replay, title: [title, chart].filter(Boolean).join(" · ") })
            }
          />
        )
      }
    />
  );
}
