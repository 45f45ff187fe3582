/*
 * Shows one watched player as a board row, with a button that takes the player off the list. The
 * metric picks which standing is told and also goes along to the player sheet, so that both speak
 * of the same board. Removal runs through a confirmation first.
 */
import type { PumbilityMetric } from "@/api/records/boards";
import type { WatchlistPlayer } from "@/api/records/watchlists";
import { BoardRow } from "@/kit/boards/BoardRow";
import { RankDelta } from "@/kit/people/RankDelta";
import type { PlayerSheetTarget } from "@/kit/playerSheet/PumbilityPlayerSheet";
import { confirmAction } from "@/ui/dialogs";
import { IconButton } from "@/ui/IconButton";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useUnwatchPlayer } from "./queries";
import { standingLine } from "./standings";

type PlayerRowProps = {
  watchlistId: number;
  player: WatchlistPlayer;
  /**
   * Counts from 1 within this watchlist; the rank on the board itself is part of the line below
   * the name.
   */
  place: number;
  metric: PumbilityMetric;
  onOpenSheet: (target: PlayerSheetTarget) => void;
};

export function PlayerRow({ watchlistId, player, place, metric, onOpenSheet }: PlayerRowProps) {
  const { write, isPending } = useUnwatchPlayer(watchlistId, player);
  const { player_name: name = "", user_id, is_local_user } = player;
  // The write starts from the confirmation's callback, so pressing the button alone removes
  // nobody.
  const askToRemove = () =>
    confirmAction("Stop watching?", `${name} will be removed from this watchlist.`, () => write(), {
      confirmLabel: "Remove",
      destructive: true,
    });
  return (
    <BoardRow
      rank={place}
      player={{ username: name, avatar: player.avatar || player.piugame_avatar_url }}
      tag={is_local_user ? "TAVORO" : undefined}
      line={<StandingLine {...standingLine(player, metric)} />}
      onPress={() => onOpenSheet({ playerName: name, userId: user_id || undefined, metric })}
      action={
        <IconButton
          icon="xmark"
          label={`Stop watching ${name}`}
          size={14}
          box={32}
          color="textMuted"
          busy={isPending}
          onPress={askToRemove}
        />
      }
    />
  );
}

/**
 * Figures and note may each be missing. The dot between them needs both, so a note alone starts
 * without one.
 */
const StandingLine = ({ figures, note, rise }: ReturnType<typeof standingLine>) => (
  <Row gap="s">
    <Txt kind="small" color="textDim" tabular style={{ flexShrink: 1 }}>
      {figures && (
        <Txt kind="small" weight="700">
          {figures}
        </Txt>
      )}
      {figures && note && " · "}
      {note}
    </Txt>
    <RankDelta delta={rise} />
  </Row>
);
