/*
 * Shows the ranked players of one mode and level in a bottom sheet. The exported component is only
 * a gate: it mounts OpenSheet once the sheet is visible and has both a mode and a level, so a
 * closed sheet asks the service for nothing. OpenSheet runs the query, and QueryView hands its
 * entries and total to a list of BoardRow. The same onClose serves the sheet itself and each row,
 * so that going to a profile also closes the board.
 */
import { useQuery } from "@tanstack/react-query";
import { FlatList, StyleSheet } from "react-native";
import { plural } from "@/lib/labels";
import { BottomSheet } from "@/ui/BottomSheet";
import { inkOf } from "@/ui/colors";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { BoardRow } from "./BoardRow";
import { boardLetter, modeAccent } from "./levelBoard";
import { levelLeaderboardQuery } from "./queries";

type Board = { mode: string; level: number };

/**
 * Takes the fields of Board but lets each be missing or null, so a caller can render the sheet
 * before a board has been picked. The gate below narrows them again.
 */
type LevelLeaderboardSheetProps = { [Name in keyof Board]?: Board[Name] | null } & {
  visible: boolean;
  /** The player whose profile is open. */
  profileUserId?: string;
  viewerUserId?: string | null;
  onClose: () => void;
};

/** The community's players at one mode and level. */
export const LevelLeaderboardSheet = ({
  visible,
  mode,
  level,
  ...rest
}: LevelLeaderboardSheetProps) =>
  visible && !!mode && !!level && <OpenSheet mode={mode} level={level} {...rest} />;

/**
 * Past the gate, mode and level are certain to be there, so they come from Board unchanged.
 */
type OpenSheetProps = Board &
  Pick<LevelLeaderboardSheetProps, "profileUserId" | "viewerUserId" | "onClose">;

/**
 * The query lives here and not in the gate because hooks can't be called conditionally. The
 * sheet's own scrolling is off since the FlatList scrolls. Rows are keyed by user id, or by their
 * place if there is none, and ids are compared as text, with a missing viewer or profile id
 * matching nobody.
 */
function OpenSheet({ mode, level, profileUserId, viewerUserId, onClose }: OpenSheetProps) {
  const board = useQuery(levelLeaderboardQuery(mode, level, profileUserId));
  return (
    <BottomSheet visible onClose={onClose} head={<Head mode={mode} level={level} />} scroll={false}>
      <QueryView
        query={board}
        errorText="Failed to load leaderboard"
        atEdges
        isEmpty={({ entries }) => entries.length === 0}
        empty={<EmptyState title="No players have synced scores at this level yet." />}
      >
        {({ entries, total }) => (
          <FlatList
            data={entries}
            keyExtractor={({ user_id }, place) => String(user_id ?? place)}
            renderItem={({ item }) => (
              <QuietBoundary>
                <BoardRow
                  entry={item}
                  isViewer={!!viewerUserId && String(item.user_id) === viewerUserId}
                  isProfile={!!profileUserId && String(item.user_id) === profileUserId}
                  onLeave={onClose}
                />
              </QuietBoundary>
            )}
            ListFooterComponent={
              <Txt kind="caption" color="textDim" align="center">
                {plural(total, "player")} ranked
              </Txt>
            }
            showsVerticalScrollIndicator={false}
            style={styles.list}
            contentContainerStyle={styles.rows}
          />
        )}
      </QueryView>
    </BottomSheet>
  );
}

/**
 * The letter is text, so adding the level joins the two: "Single" and 18 give "S18", and a mode
 * without a letter gives "?18".
 */
function Head({ mode, level }: Board) {
  const { theme } = useTheme();
  return (
    <>
      <Txt kind="eyebrow" color="accent">
        LEADERBOARD
      </Txt>
      <Txt kind="title" role="heading">
        <Txt kind="title" color={inkOf(theme, modeAccent(mode))}>
          {boardLetter(mode) + level}
        </Txt>
        {" · Top players"}
      </Txt>
      <Txt kind="small" color="textMuted">
        Ranked by average best score across cleared charts.
      </Txt>
    </>
  );
}

/**
 * A FlatList grows to fill its parent by default. Without growth, a short board takes only the
 * height of its rows.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  rows: { gap: space.xs, paddingHorizontal: space.l },
});
