/*
 * Lists the players found under one PIUGame login and lets the owner switch which one is tracked.
 * The list and the tracked number come from one query, so a row's state is derived from data and
 * not kept here. A press leads through a question to the write, whose pending state then locks the
 * rows together.
 */
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { isSameId } from "@/api/address";
import type { PiugameGameId } from "@/api/records/piugame";
import { gameIdsQuery } from "@/kit/scoreSite/gameIds";
import { Avatar } from "@/ui/Avatar";
import { confirmAction } from "@/ui/dialogs";
import { InTurn } from "@/ui/InTurn";
import { ItemRow } from "@/ui/ItemRow";
import { Settled } from "@/ui/Settled";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { usePageQuery } from "@/ui/usePageQuery";
import { useChooseGameId } from "./queries";

/** A login may hold several players of the game. Their owner picks the one to track. */
export function GameIds() {
  const { data } = usePageQuery(gameIdsQuery);
  const { write, isPending } = useChooseGameId();
  // With no data yet, or with a single player, there is nothing to choose, so the whole block is
  // left out.
  if (!data || data.game_ids.length < 2) return null;

  // Marked as destructive because switching clears the imported scores. The missing parts of a
  // name become empty text in the question, and only game_no is sent.
  const choose = ({ game_no, name, hashtag }: PiugameGameId) =>
    confirmAction(
      `Track ${name ?? ""} ${hashtag ?? ""}?`,
      "Your profile will switch to this player. Imported scores are cleared and refetched from the selected game ID — feed history stays.",
      () => write(game_no),
      { confirmLabel: "Switch", destructive: true },
    );
  return (
    <Settled gap="s">
      <Txt kind="eyebrow" color="textMuted" role="heading">
        GAME ID
      </Txt>
      <Txt kind="small" color="textMuted">
        {`This login has ${data.game_ids.length} game IDs. Your profile tracks one at a time.`}
      </Txt>
      <InTurn>
        {data.game_ids.map((gameId) => (
          <GameIdRow
            key={gameId.game_no}
            gameId={gameId}
            isTracked={isSameId(gameId.game_no, data.active_game_no)}
            isSwitching={isPending}
            onPress={() => choose(gameId)}
          />
        ))}
      </InTurn>
    </Settled>
  );
}

/**
 * isSwitching is the same for all rows: it says that some switch is running, not that this row was
 * pressed.
 */
type GameIdRowProps = {
  gameId: PiugameGameId;
  isTracked: boolean;
  isSwitching: boolean;
  onPress: () => void;
};

function GameIdRow({ gameId, isTracked, isSwitching, onPress }: GameIdRowProps) {
  const { name, hashtag, avatar_url } = gameId;
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  // Seen only while the row has no spinner. With three players and a switch under way, the tracked
  // row keeps TRACKING and both others show the spinner.
  const end = isTracked ? "TRACKING" : "Switch";
  // The tracked row cannot be pressed, so a switch to the player already tracked is never asked
  // for.
  return (
    <View style={[styles.row, isTracked && styles.tracked]}>
      <ItemRow
        onPress={onPress}
        disabled={isTracked || isSwitching}
        picture={<Avatar image={avatar_url} size={touchSize} square letterOf="" />}
        title={
          <Txt kind="label" color={isTracked ? "accent" : "text"}>
            {name}
          </Txt>
        }
        // Tells namesakes apart, so no long name may push it out.
        line={hashtag ?? ""}
        right={
          isSwitching && !isTracked ? (
            <ActivityIndicator size="small" color={theme.spinner} />
          ) : (
            <Txt kind="caption" weight="800" color={isTracked ? "accent" : "textMuted"}>
              {end}
            </Txt>
          )
        }
      />
    </View>
  );
}

/**
 * The tracked style comes second in the row's style array, so its border colour replaces the plain
 * one while the width and padding stay.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: {
      paddingHorizontal: space.m,
      paddingVertical: space.xs,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
    },
    tracked: { borderColor: theme.accent, backgroundColor: theme.accentTint },
  });
