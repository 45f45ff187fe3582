/*
 * Turns the player's percentiles into a row of cells, some of which open a leaderboard. The cells
 * come ready from rankingCells, and pressing one stores its mode and level, which makes the sheet
 * visible. Closing the sheet clears them again.
 */
import { useState } from "react";
import { StyleSheet } from "react-native";
import { useAuth } from "@/shell/session";
import { Card } from "@/ui/Card";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { Unhurried } from "@/ui/Unhurried";
import { usePageQuery } from "@/ui/usePageQuery";
import { LevelLeaderboardSheet } from "../levelBoard/LevelLeaderboardSheet";
import { rankingsQuery } from "./queries";
import { rankingCells } from "./rankingCells";

/** Where the player stands among all. */
export function Rankings({ userId }: { userId: string }) {
  const { user } = useAuth();
  // The empty default yields no cells, so the section is absent both during the read and after a
  // failure, without a message.
  const { data = {} } = usePageQuery(rankingsQuery(userId));
  // Holds the chosen board and, by being undefined or not, whether the sheet is open. There is no
  // separate flag that could disagree with it.
  const [board, open] = useState<{ mode: string; level: number }>();
  const cells = rankingCells(data);
  // The rating's cell has no leaderboard behind it, so the hint about tapping is left out when
  // that cell stands alone.
  const hasLevels = cells.some(({ label }) => label !== "PUMBILITY");
  // A cell without a board gets no press handler and keeps the plain text colour. The sheet stands
  // outside the condition on the cells, and spreading an undefined board simply adds no props to
  // it.
  return (
    <>
      <Unhurried>
        {cells.length > 0 && (
          <Section
            title="RANKINGS"
            note={hasLevels ? "Tap a level for the full leaderboard" : undefined}
          >
            <Card padded={false}>
              <Row wrap style={styles.cells}>
                {cells.map(({ label, value, board: behind }, place) => (
                  <Press
                    // biome-ignore lint/suspicious/noArrayIndexKey: two modes may share a letter
                    key={place}
                    label={`${label}, ${value}`}
                    onPress={behind && (() => open(behind))}
                    style={styles.cell}
                  >
                    <Txt kind="caption" weight="700" color="textDim">
                      {label}
                    </Txt>
                    <Txt kind="label" weight="800" color={behind ? "accent" : "text"} tabular>
                      {value}
                    </Txt>
                  </Press>
                ))}
              </Row>
            </Card>
          </Section>
        )}
      </Unhurried>
      <LevelLeaderboardSheet
        visible={!!board}
        {...board}
        profileUserId={userId}
        viewerUserId={user?.id}
        onClose={() => open(undefined)}
      />
    </>
  );
}

/**
 * The cells grow to fill their row and wrap onto the next, and stay at least touchSize high
 * however short their text is.
 */
const styles = StyleSheet.create({
  cells: { padding: space.xs },
  cell: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    minHeight: touchSize,
    paddingHorizontal: space.xs,
    paddingVertical: space.s,
  },
});
