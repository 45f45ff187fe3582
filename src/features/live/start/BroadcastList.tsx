/*
 * Lists the broadcasts of the player's channel and lets one be tied to the session being started.
 * The choice itself lives with the parent: `chosen` comes down, and a press goes up through
 * `onChoose`. The list comes from `broadcastsQuery`, and QueryView picks between the spinner, the
 * error, the empty text and the rows. Whenever loaded data no longer holds the chosen id, an
 * effect reports it through `onGone`, so that the parent can drop the choice.
 */
import { useEffect, useEffectEvent } from "react";
import { ActivityIndicator, ScrollView, StyleSheet, View } from "react-native";
import type { YoutubeBroadcast } from "@/api/records/youtube";
import { FieldFrame } from "@/ui/FieldFrame";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { QueryView } from "@/ui/QueryView";
import { useIsResting } from "@/ui/Rest";
import { Column, listRow } from "@/ui/Row";
import { radius, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { usePageQuery } from "@/ui/usePageQuery";
import { broadcastsQuery } from "./queries";

type BroadcastListProps = {
  /** An id; empty for none. */
  chosen: string;
  /**
   * Also called for the row that is already chosen; whether that press clears the choice is for
   * the parent to decide.
   */
  onChoose: (broadcast: YoutubeBroadcast) => void;
  /** The chosen one is over, or was deleted. */
  onGone: () => void;
};

/**
 * Being on air wins over the life cycle status. Otherwise "testing" shows as "TESTING", and a
 * missing or empty status as "READY".
 */
const statusOf = ({ is_live_now, life_cycle_status }: YoutubeBroadcast) =>
  is_live_now ? "LIVE NOW" : life_cycle_status?.toUpperCase() || "READY";

/** The streams of the player's channel, to tie the session to one. */
export function BroadcastList({ chosen, onChoose, onGone }: BroadcastListProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const broadcasts = usePageQuery(broadcastsQuery);
  const { data } = broadcasts;
  // While this is true, a missing stream isn't reported, so the draft isn't changed from here in
  // the meantime.
  const isResting = useIsResting();
  // The sheet keeps what was chosen, perhaps since last week.
  const isGone = !isResting && chosen !== "" && !!data && data.every(({ id }) => id !== chosen);
  // The parent passes a new function on each render. As an effect event it is called in its latest
  // form without being a dependency, so a new function alone doesn't run the effect again.
  const letGo = useEffectEvent(onGone);
  // Runs when `isGone` flips, not on every refetch. Without data nothing counts as gone, but a
  // loaded empty list does, since `every` is true for it: with "b" chosen, both [] and a list
  // holding just "a" report it. Once the parent has emptied `chosen`, `isGone` falls back to false
  // and can fire for a later choice.
  useEffect(() => {
    if (isGone) letGo();
  }, [isGone]);
  return (
    <FieldFrame label="Your YouTube streams">
      <QueryView
        query={broadcasts}
        errorText="Could not load your streams."
        loading={<ActivityIndicator size="small" color={theme.spinner} />}
        empty={
          <Txt kind="small" color="textMuted">
            No live or upcoming broadcasts found on your channel.
          </Txt>
        }
      >
        {(streams) => (
          <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={styles.list}>
            {streams.map((stream) => (
              <Press
                key={stream.id}
                selected={stream.id === chosen}
                onPress={() => onChoose(stream)}
                style={[styles.row, stream.id === chosen && styles.chosen]}
              >
                <View style={[styles.dot, stream.is_live_now && styles.onAir]} />
                <Column fill>
                  <Txt kind="label" numberOfLines={1}>
                    {stream.title || "Untitled stream"}
                  </Txt>
                  <Txt kind="caption" color="textMuted">
                    {statusOf(stream)}
                  </Txt>
                </Column>
                {stream.id === chosen && <IconSymbol name="checkmark" size={18} color="accent" />}
              </Press>
            ))}
          </ScrollView>
        )}
      </QueryView>
    </FieldFrame>
  );
}

/**
 * `chosen` and `onAir` set nothing but a background and come after `row` and `dot` in the style
 * arrays, so they override or add the colour and leave the layout alone. The height limit makes a
 * long list scroll within the sheet.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    list: {
      maxHeight: 168,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
    row: { ...listRow, minHeight: touchSize },
    chosen: { backgroundColor: theme.accentTint },
    dot: { width: 8, height: 8, borderRadius: radius.full, backgroundColor: theme.textDim },
    onAir: { backgroundColor: "#dc2626" },
  });
