/*
 * Works out where one belt stands for the member (earned, next, locked or current) and hands
 * LadderRow the matching colours and flags. The current belt gets a marker with the visits so far,
 * the next one a progress bar with the visits still to go.
 */
import { StyleSheet } from "react-native";
import type { BeltLadder, LadderBelt } from "@/api/records/loyalty";
import { plural } from "@/lib/labels";
import { ProgressBar } from "@/ui/ProgressBar";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { LadderRow } from "./LadderRow";
import { useBeltColor } from "./useBeltColor";

type BeltRowProps = { belt: LadderBelt; ladder: BeltLadder; isLast: boolean };

export function BeltRow({ belt, ladder, isLast }: BeltRowProps) {
  const { ink } = useBeltColor(belt.color);
  const visits = ladder.visits ?? 0;
  // Matched by key against the ladder's next belt. An earned belt is never next, even if the keys
  // agree.
  const isNext = !belt.earned && belt.key === ladder.next_belt?.key;
  // Whatever is neither earned nor next is drawn faint, with a dim name.
  const isLocked = !belt.earned && !isNext;
  // Without a current belt on the ladder no row is marked.
  const isCurrent = belt.key === ladder.belt?.key;
  // What is left is the threshold less the visits: 25 with 18 made leaves 7. Missing visits count
  // as 0, which leaves the full 25.
  return (
    <LadderRow
      step={belt}
      price={plural(belt.threshold, "visit")}
      ink={ink}
      nameColor={isLocked ? "textDim" : ink}
      isNext={isNext}
      isFaint={isLocked}
      isLast={isLast}
      isCurrent={isCurrent}
    >
      {isCurrent && (
        <Row gap="s">
          <Txt
            kind="caption"
            weight="800"
            color="bg"
            style={[styles.here, { backgroundColor: ink }]}
          >
            YOU ARE HERE
          </Txt>
          <Txt kind="small" color="textMuted" tabular>
            {plural(visits, "visit")}
          </Txt>
        </Row>
      )}
      {isNext && (
        <Column gap="xs" style={styles.progress}>
          <ProgressBar value={ladder.progress ?? 0} color={ink} height={6} />
          <Txt kind="small" color="textMuted">
            {plural(belt.threshold - visits, "more visit")}
          </Txt>
        </Column>
      )}
    </LadderRow>
  );
}

const styles = StyleSheet.create({
  here: {
    paddingHorizontal: space.s,
    paddingVertical: space.xxs,
    borderRadius: radius.s,
    overflow: "hidden",
  },
  progress: { marginTop: space.xs },
});
