/*
 * Shows a player's best scores for one mode and level at a time, with chips for the mode and
 * arrows for the level. The loaded scores and the page's `choices` go through `selectBestScores`,
 * and its result feeds the chips, the level picker, the grade chart and the list. A press sends a
 * new choice to the page through `choose`. No choice is stored here.
 */
import { StyleSheet, View } from "react-native";
import type { Play } from "@/api/records/plays";
import { plural } from "@/lib/labels";
import { Chips } from "@/ui/Chips";
import { colorOf, thin } from "@/ui/colors";
import { IconButton } from "@/ui/IconButton";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Rail } from "@/ui/Rail";
import { Row } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { EmptyCard } from "../EmptyCard";
import type { ProfilePage } from "../profilePage";
import { GradeDistributionChart } from "../progress/grades/GradeDistributionChart";
import { bestScoresQuery } from "../queries";
import { selectBestScores } from "./bestScores";
import { ScoreList } from "./ScoreList";

export function BestScoresTab(page: ProfilePage) {
  const best = usePageQuery(bestScoresQuery(page.player.id));
  return (
    <QueryView
      query={best}
      errorText="Failed to load"
      empty={<EmptyCard text="No best scores yet" isOwnPlays={page.isOwn} />}
    >
      {(scores) => <BestScores {...page} scores={scores} />}
    </QueryView>
  );
}

function BestScores({
  player,
  choices,
  choose,
  scores,
}: ProfilePage & { scores: readonly Play[] }) {
  // `choices` is a wish and `shown` is what the scores allow. With Single and 24 chosen but 22 as
  // the highest Single level, level 22 is shown. The controls below work from `shown`, so the next
  // step starts at 22 and not at 24.
  const shown = selectBestScores(scores, choices);
  const { modes, mode, level, rows } = shown;
  // The list's key joins mode and level, as in `Single 22`. A new choice therefore mounts a new
  // list instead of updating the old one, which lets its first rows be drawn first again.
  return (
    <>
      <Rail>
        <Chips
          options={modes}
          value={mode?.value}
          // The level stays where the other mode has it, too.
          onChange={(value) => choose({ mode: value, level })}
        />
      </Rail>
      <LevelPicker {...shown} onPick={(next) => choose({ mode: mode?.value, level: next })} />
      {rows.length > 0 ? (
        <>
          <QuietBoundary>
            <GradeDistributionChart scores={rows} caption={`${mode?.letter}${level}`} />
          </QuietBoundary>
          <ScoreList key={`${mode?.value} ${level}`} scores={rows} player={player} />
        </>
      ) : (
        <EmptyCard text={mode ? `No ${mode.label} scores yet` : "Pick a mode to see your scores"} />
      )}
    </>
  );
}

/**
 * Taken from the selector's return type, so the whole result can be spread into the picker and a
 * change there shows up here as a type error.
 */
type LevelPickerProps = ReturnType<typeof selectBestScores> & { onPick: (level: number) => void };

function LevelPicker({ mode, level, rows, easier, harder, onPick }: LevelPickerProps) {
  const { theme } = useTheme();
  // A mode can have scores without a usable level, such as Co-Op plays whose level is null. There
  // is nothing to step through then.
  if (!mode || level === undefined) return null;
  const ink = colorOf(theme, mode.color);
  // A plain function that returns an element, not a component. With levels 24 and 20 and 24 shown,
  // the left arrow leads to 20 and the right one has no target. It then stays in place, disabled
  // and faint, so the pill doesn't shift. The check in `onPress` also narrows `to` to a number for
  // `onPick`.
  const step = (to: number | undefined, label: string, icon: "chevron.left" | "chevron.right") => (
    <IconButton
      icon={icon}
      label={label}
      size={20}
      disabled={to === undefined}
      onPress={() => to !== undefined && onPick(to)}
      style={to === undefined && styles.off}
    />
  );
  // The pill's background is the mode's own colour at 0x1f / 255, about 0.12, while the stripe and
  // the letter have it in full.
  return (
    <Row justify="space-between">
      {step(easier, "Easier level", "chevron.left")}
      <View accessible style={[styles.pill, { backgroundColor: thin(ink, 0x1f / 255) }]}>
        <View style={[styles.stripe, { backgroundColor: ink }]} />
        <Txt kind="heading" color={ink}>
          {mode.letter}
        </Txt>
        <Txt kind="title" tabular>
          {level}
        </Txt>
        <Txt kind="small" color="textMuted">
          {`· ${plural(rows.length, "chart")}`}
        </Txt>
      </View>
      {step(harder, "Harder level", "chevron.right")}
    </Row>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.s,
    minHeight: touchSize,
    paddingHorizontal: space.l,
    borderRadius: radius.m,
    overflow: "hidden",
  },
  stripe: { width: 4, height: 20, borderRadius: radius.full },
  off: { opacity: 0.25 },
});
