/*
 * Shows the leaderboards to a signed-in user and a request to sign in to others. The link in the
 * address picks the first board and may name a chart; from then on the chips choose the board.
 * Only the chosen board's tab is mounted, so a tab loses its own state when another is shown.
 */
import { useLocalSearchParams } from "expo-router";
import { useState } from "react";
import { t } from "@/i18n/texts";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { EmptyState } from "@/ui/states";
import { BoardChips } from "./BoardChips";
import { HopTab } from "./hop/HopTab";
import { type Board, readLink } from "./link";
import { MyTop100Tab } from "./myTop100/MyTop100Tab";
import { Over20Tab } from "./over20/Over20Tab";
import type { LinkedChart } from "./over20/over20";
import { PumbilityTab } from "./pumbility/PumbilityTab";
import type { Release } from "./queries";

export function LeaderboardsScreen() {
  const { user } = useAuth();
  // The link in text form is the key of Boards. Another link mounts it anew, so that the useState
  // calls there take their first values again; the same link leaves the board and the release as
  // they are.
  const link = readLink(useLocalSearchParams());
  return user ? (
    <Boards key={JSON.stringify(link)} linkedBoard={link.board} linkedChart={link.chart} />
  ) : (
    <Screen>
      <EmptyState fill icon="list.number" title={t("leaderboards.signInToSee")} />
    </Screen>
  );
}

type BoardsProps = { linkedBoard: Board; linkedChart: LinkedChart };

function Boards({ linkedBoard, linkedChart }: BoardsProps) {
  const [board, setBoard] = useState(linkedBoard);
  // Kept here and not in Over20Tab, which is unmounted while another board is shown.
  const [release, setRelease] = useState<Release>("all");
  return (
    <Screen
      scroll={false}
      head={
        <BoardChips
          board={board}
          onBoardChange={setBoard}
          release={release}
          onReleaseChange={setRelease}
        />
      }
    >
      {board === "pumbility" && <PumbilityTab />}
      {board === "over20" && <Over20Tab release={release} link={linkedChart} />}
      {board === "hop" && <HopTab />}
      {board === "mytop100" && <MyTop100Tab />}
    </Screen>
  );
}
