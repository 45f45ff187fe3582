/*
 * Draws a shared session as a card with totals on top and its songs below, and owns what happens
 * when a song is pressed. A press on a row goes to `open` from `useSharedPlay`, which looks the
 * play up and hands the row back as `loading` meanwhile; a press on a replay button drops that
 * lookup and opens the clip. The share type switches the wording, the tint and the last tile,
 * while the list starts short and a chip opens or closes it.
 */
import { useState } from "react";
import { StyleSheet } from "react-native";
import type { SessionShareEmbed } from "@/api/records/social";
import { openReplay, type Replay } from "@/kit/score/shownPlay";
import { fmtNum } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { isWebLink, openWebLink } from "@/shell/openWebLink";
import { Chip } from "@/ui/Chip";
import { inks, thin } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useColor } from "@/ui/theme";
import { clearsOf, fmtCount, joinFacts, scheduleOf } from "./figures";
import { HeadLine, MarkerCard } from "./MarkerCard";
import type { Poster } from "./plays";
import { SharedSong } from "./SharedSong";
import { useSharedPlay } from "./useSharedPlay";

/**
 * Both the slice and the test for the chip use this number, so the chip appears only when there
 * are rows to hide: five rows show no chip, six show "Show all 6".
 */
const shownAtFirst = 5;

type SessionShareCardProps = {
  share: SessionShareEmbed;
  poster: Poster;
};

/** A session that a player has shared, song by song. */
export function SessionShareCard({ share, poster }: SessionShareCardProps) {
  const ink = useColor();
  const [expanded, setExpanded] = useState(false);
  // `loading` is the row object itself and is compared by identity below, so of two entries for
  // the same song only the pressed one shows as busy.
  const { open, forget, loading } = useSharedPlay(poster);
  // `forget` clears the row that `open` compares after its await, so a lookup that comes back
  // later returns without opening anything. It has to run before the clip opens.
  const replay = (clip: Replay) => {
    // A score card that is still loading would cover the clip.
    forget();
    openReplay(clip);
  };
  // Decides the eyebrow, the amber tint, the title used when the session has none, and whether the
  // last tile shows the total or the average of the rating points.
  const isHour = share.shareType === "hour_of_power";
  const { streamUrl } = share;
  const rows = share.rows ?? [];
  // Rounded to a whole number before it is formatted, so 412.6 becomes 413.
  const average = Math.round(readNumber(share.averageRatingPoints));
  return (
    <MarkerCard
      eyebrow={isHour ? "VIVE DE DEVUV" : "SESSION SHARE"}
      eyebrowColor={isHour ? ink("amber") : undefined}
      title={share.sessionTitle || (isHour ? "Vive de Devuv" : "Session share")}
      titleLines={2}
      lines={
        <>
          <HeadLine text={scheduleOf(share)} />
          <HeadLine text={share.sessionMachineName} dim />
          <HeadLine text={filterLine(share)} dim />
        </>
      }
      right={streamUrl && isWebLink(streamUrl) && <StreamPill url={streamUrl} />}
      style={isHour ? styles.hour : undefined}
    >
      <StatGrid>
        <StatTile label="SONGS" value={fmtCount(share.songCount)} />
        <StatTile label="CLEARS" {...clearsOf(share)} />
        <StatTile label="AVG SCORE" value={fmtCount(share.averageScore)} />
        {isHour ? (
          <StatTile label="TOTAL RP" value={fmtCount(share.totalRatingPoints)} />
        ) : (
          <StatTile label="AVG RP" value={fmtNum(average)} />
        )}
      </StatGrid>
      {rows.length > 0 && (
        <Column gap="xs">
          {rows.slice(0, expanded ? undefined : shownAtFirst).map((row, place) => (
            <SharedSong
              // biome-ignore lint/suspicious/noArrayIndexKey: a song may be played twice in a session
              key={place}
              row={row}
              loading={row === loading}
              onPress={() => open(row)}
              onReplay={replay}
            />
          ))}
        </Column>
      )}
      {rows.length > shownAtFirst && (
        <Row justify="center">
          <Chip
            label={expanded ? "Show top 5" : `Show all ${rows.length}`}
            accessibilityLabel={expanded ? "Show top 5 songs" : `Show all ${rows.length} songs`}
            onPress={() => setExpanded(!expanded)}
          />
        </Row>
      )}
    </MarkerCard>
  );
}

/**
 * Expects a link that has already passed `isWebLink`, as the card checks before it draws the pill.
 * The slop of 6 above and below brings the minimum height of 32 up to a touch area of 44.
 */
function StreamPill({ url }: { url: string }) {
  const sky = useColor()("sky");
  return (
    <Press
      label="STREAM"
      hitSlop={6}
      onPress={() => void openWebLink(url)}
      style={[styles.stream, { borderColor: thin(sky, 0.45), backgroundColor: thin(sky, 0.1) }]}
    >
      <IconSymbol name="play.rectangle.fill" size={16} color={sky} />
      <Txt kind="eyebrow" color={sky}>
        STREAM
      </Txt>
    </Press>
  );
}

/** The filters that the session was shared with. */
function filterLine({ filterMode, minGradeLabel, levelRangeLabel }: SessionShareEmbed) {
  // "Both" filters nothing out, so it is blanked and `joinFacts` leaves it out of the line.
  const mode = filterMode === "Both" ? "" : filterMode;
  // The sign is added only to a grade that is there; otherwise a bare "≥" would remain as a fact
  // of its own. Mode "Singles" with grade "SS" and no level range gives "Singles · ≥ SS".
  return joinFacts(mode, minGradeLabel && `≥ ${minGradeLabel}`, levelRangeLabel);
}

/**
 * Built once when the module loads, where no hook can run. The amber of `hour` therefore comes
 * from `inks`, while the eyebrow asks `useColor` during render.
 */
const styles = StyleSheet.create({
  stream: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.xs,
    minHeight: 32,
    paddingHorizontal: space.m,
    borderRadius: radius.full,
    borderWidth: 1,
  },
  hour: { borderColor: thin(inks.amber, 0.45), backgroundColor: thin(inks.amber, 0.06) },
});
