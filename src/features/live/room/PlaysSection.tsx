/*
 * Lists the plays as a grid of tiles under a mode switch and a passes chip. Both controls write to
 * one filter object, from which the shown list is derived, and the tiles come from the head of
 * that list. Pressing a tile turns its play into a recap play and opens it. A tile sits in its own
 * boundary, so one that fails to render doesn't take the section with it.
 */
import { useMemo, useState } from "react";
import { StyleSheet, useWindowDimensions } from "react-native";
import type { LivePlay } from "@/api/records/live";
import { recapPlay } from "@/kit/recap/recapPlay";
import { openPlay } from "@/kit/score/shownPlay";
import { SectionHeading } from "@/ui/Card";
import { Chip } from "@/ui/Chip";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { Segments } from "@/ui/Segments";
import { Txt } from "@/ui/Txt";
import { Arrival } from "./Arrival";
import { PlayTile } from "./PlayTile";
import { filterPlays, type PlayFilter } from "./room";
import { useIsNew } from "./useIsNew";

/** More would take a cheap phone too long. */
const mostTiles = 24;

/**
 * The labels double as the mode values given to filterPlays, so rewording one also changes what is
 * filtered for.
 */
const modes = (["All", "Single", "Double"] as const).map((value) => ({ value, label: value }));

/** What has been played, latest first. */
export function PlaysSection({ plays }: { plays: readonly LivePlay[] }) {
  // Starts with passes only, so other results stay hidden until the chip is pressed. Both setters
  // spread the old filter to keep the other choice.
  const [filter, setFilter] = useState<PlayFilter>({ mode: "All", passOnly: true });
  const { mode, passOnly } = filter;
  // The count in the heading uses this whole list, not the tiles drawn: with 40 matches among 60
  // plays it reads 40 / 60 above 24 tiles.
  const filtered = useMemo(() => filterPlays(plays, filter), [plays, filter]);
  // Gets the unfiltered plays, so a play that a change of filter brings into view was already in
  // the hook's list.
  const isNew = useIsNew(plays);
  // Two tiles of at least 136 with a gap and margins get too tight here, so below 320 a tile takes
  // the full row. A width of exactly 320 still gives two columns.
  const isNarrow = useWindowDimensions().width < 320;
  return (
    <Column gap="m">
      <SectionHeading
        eyebrow="RECENT PLAYS"
        right={
          <Txt kind="caption" color="textDim" tabular>
            {filtered.length} / {plays.length}
          </Txt>
        }
      />
      <Row wrap gap="s" justify="space-between">
        <Segments
          fit
          look="accent"
          options={modes}
          value={mode}
          onChange={(next) => setFilter({ ...filter, mode: next })}
        />
        <Chip
          icon="checkmark"
          color="emerald"
          active={passOnly}
          label={passOnly ? "PASSES" : "ALL RESULTS"}
          accessibilityLabel="Passes only"
          onPress={() => setFilter({ ...filter, passOnly: !passOnly })}
        />
      </Row>
      {filtered.length ? (
        <Row wrap gap="s" align="stretch" justify="space-between">
          {filtered.slice(0, mostTiles).map((play) => (
            <QuietBoundary key={play.id}>
              <Arrival isNew={isNew(play)} style={isNarrow ? styles.row : styles.half}>
                <PlayTile play={play} onPress={() => openPlay(recapPlay(play))} />
              </Arrival>
            </QuietBoundary>
          ))}
        </Row>
      ) : (
        <Txt kind="small" color="textMuted">
          No plays match these filters yet.
        </Txt>
      )}
    </Column>
  );
}

/**
 * The 47% basis puts two tiles in a row with room for the gap. The upper limit keeps a lone last
 * tile from growing across the whole row.
 */
const styles = StyleSheet.create({
  half: { flexBasis: "47%", flexGrow: 1, minWidth: 136, maxWidth: "48.5%" },
  row: { width: "100%" },
});
