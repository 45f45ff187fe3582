/*
 * Explains in a dialog what a competitive level is and, where figures were passed in, shows the
 * player's own. Everything comes in through props and nothing is fetched or kept here. The mode
 * settles the letter, the colour and the heading, while the box of figures depends only on the
 * share and the grade.
 */
import { StyleSheet } from "react-native";
import { CloseButton } from "@/ui/CloseButton";
import { inks, thin } from "@/ui/colors";
import { DialogFrame } from "@/ui/DialogFrame";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { Stat } from "@/ui/Stat";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type CompetitiveLevelInfoModalProps = {
  /**
   * Not enough alone: without a mode the dialog stays closed as well.
   */
  visible: boolean;
  /** "Single" or "Double". */
  mode?: string | null;
  /**
   * The badge shows a dash after the letter if this is missing, null or 0.
   */
  level?: number | null;
  /** How much of that level the player has cleared, from 0 to 100. */
  clearPercentage?: number | null;
  /**
   * If this is missing or empty, its stat is left out, and the share can still stand alone.
   */
  averageGrade?: string | null;
  onClose: () => void;
};

/** What a competitive level means, with the player's own figures at it. */
export function CompetitiveLevelInfoModal(props: CompetitiveLevelInfoModalProps) {
  const { visible, mode, level, clearPercentage, averageGrade, onClose } = props;
  // This hook has to run before the early return, because React needs the same hooks in the same
  // order on each render, whether the dialog is visible or not.
  const styles = useThemedStyles(makeStyles);
  if (!visible || !mode) return null;
  // Only the exact text "Single" counts as singles. Any other mode takes the letter D, the colour
  // of doubles and the heading "Doubles".
  const isSingle = mode === "Single";
  const color = isSingle ? "single" : "double";
  const letter = isSingle ? "S" : "D";
  // Tests the type and not the truth of the value, so a share of 0 still shows as "0%", while null
  // and undefined hide it. The box appears if there is a share or a grade, and 62.5 is shown
  // rounded as "63%".
  const hasShare = typeof clearPercentage === "number";
  return (
    <DialogFrame title="Competitive level" onClose={onClose}>
      <Column gap="m" pad="l">
        <Row gap="s" align="flex-start">
          <Column fill gap="xs">
            <Txt kind="eyebrow" color="textDim">
              COMPETITIVE LEVEL
            </Txt>
            <Row gap="s">
              <Pill color={color} fill={thin(inks[color], 0.12)} border={thin(inks[color], 0.4)}>
                {letter + (Number(level) > 0 ? level : "—")}
              </Pill>
              <Txt kind="heading" role="heading">
                {isSingle ? "Singles" : "Doubles"}
              </Txt>
            </Row>
          </Column>
          <CloseButton onPress={onClose} />
        </Row>
        <Txt kind="small">
          Your competitive level is the highest difficulty where you've genuinely settled — not your
          single hardest clear. It updates automatically as your scores improve.
        </Txt>
        <Column gap="s">
          <RuleRow
            icon="checkmark.circle.fill"
            text="You've cleared at least 50% of the charts at that level."
          />
          <RuleRow
            icon="checkmark.circle.fill"
            text="Your average grade across those clears is S or better."
          />
          <RuleRow icon="arrow.up" text="We pick the highest level where both conditions hold." />
        </Column>
        {(hasShare || !!averageGrade) && (
          <Column gap="s" style={styles.stats}>
            <Txt kind="eyebrow" color="textDim">
              {`YOUR ${letter}${level ?? ""} STATS`}
            </Txt>
            <Row gap="xl">
              {hasShare && (
                <Stat
                  align="flex-start"
                  label="cleared"
                  value={`${Math.round(clearPercentage)}%`}
                />
              )}
              {!!averageGrade && <Stat align="flex-start" label="avg grade" value={averageGrade} />}
            </Row>
          </Column>
        )}
        <Txt kind="small" color="textDim" style={styles.hint}>
          Clear more charts at the next level (or raise your grades) to push this number up.
        </Txt>
      </Column>
    </DialogFrame>
  );
}

/**
 * One condition of the explanation, with its icon. The text takes the width that the icon leaves,
 * so a long sentence wraps beside the icon and not beneath it.
 */
function RuleRow({ icon, text }: { icon: IconName; text: string }) {
  return (
    <Row gap="s">
      <IconSymbol name={icon} size={14} color="emerald" />
      <Txt kind="small" color="textMuted" style={rule.text}>
        {text}
      </Txt>
    </Row>
  );
}

/**
 * Needs nothing from the theme, so it is created once, outside makeStyles.
 */
const rule = StyleSheet.create({ text: { flex: 1 } });

/**
 * Built from the theme because the box's background differs between themes.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    stats: { padding: space.m, borderRadius: radius.m, backgroundColor: theme.surfaceMuted },
    hint: { fontStyle: "italic" },
  });
