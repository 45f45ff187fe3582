/*
 * Draws a rail of chips, one for each board, and reports the pressed one to the parent. The chosen
 * board and the release both belong to the parent; the only state kept here is whether the release
 * sheet is open. A press on "Over 20" while it is already chosen opens that sheet instead of
 * choosing the board again, and the pick goes up through onReleaseChange.
 */
import { useState } from "react";
import { t } from "@/i18n/texts";
import { Chip } from "@/ui/Chip";
import { OptionSheet, type SelectOption } from "@/ui/OptionSheet";
import { Rail } from "@/ui/Rail";
import { useChosenInView } from "@/ui/useChosenInView";
import type { Board } from "./link";
import type { Release } from "./queries";

/**
 * The order here is the order of the chips on the rail.
 */
const boards: readonly (readonly [Board, label: string])[] = [
  ["pumbility", "Pumbility"],
  ["over20", "Over 20"],
  ["hop", "Vive de Devuv"],
  ["mytop100", "My Top 100"],
];

const releases: readonly SelectOption<Release>[] = [
  { value: "all", label: "All charts", description: "Every chart on the over-20 boards" },
  {
    value: "phoenix2",
    label: "Phoenix 2 only",
    description: "Launch songs and Steam Link exclusives",
  },
];

type BoardChipsProps = {
  board: Board;
  onBoardChange: (board: Board) => void;
  release: Release;
  onReleaseChange: (release: Release) => void;
};

/** Chooses the board. Pressed once more, "Over 20" offers to show one release only. */
export function BoardChips({ board, onBoardChange, release, onReleaseChange }: BoardChipsProps) {
  // The sheet is mounted only while this is true, so it starts afresh at each opening.
  const [choosing, setChoosing] = useState(false);
  const { rail, place } = useChosenInView(board);
  // A narrowed board shows a dot after its name, "Over 20 •". The spoken label says "Phoenix 2
  // only" for whatever isn't "all", so a third release would need its own words there.
  const isNarrowed = release !== "all";
  return (
    <>
      <Rail ref={rail}>
        {boards.map(([value, label]) =>
          value === "over20" && value === board ? (
            <Chip
              key={value}
              active
              label={isNarrowed ? `${label} •` : label}
              opensList
              accessibilityLabel={`${label}, showing ${isNarrowed ? "Phoenix 2 only" : "all charts"}. Change filter`}
              onPress={() => setChoosing(true)}
              onLayout={place(value)}
            />
          ) : (
            <Chip
              key={value}
              active={value === board}
              label={label}
              onPress={() => onBoardChange(value)}
              onLayout={place(value)}
            />
          ),
        )}
      </Rail>
      {choosing && (
        <OptionSheet
          title={t("leaderboards.over20")}
          options={releases}
          value={release}
          onChange={onReleaseChange}
          onClose={() => setChoosing(false)}
        />
      )}
    </>
  );
}
