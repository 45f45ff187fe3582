/*
 * Draws one titled set of skill chips with their count and marks those whose slugs the caller
 * lists as changed. It compares nothing itself: the caller works out the difference and says by
 * "change" whether the marked chips are added or removed. That one word chooses the colours, the
 * strike-through and what a screen reader hears.
 */
import { StyleSheet, View } from "react-native";
import type { SkillChip } from "@/api/records/songs";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type SkillSetProps = {
  label: string;
  skills: readonly SkillChip[];
  /**
   * Slugs of this set that the other one lacks. One that isn't among the skills has no effect.
   */
  changedSlugs: readonly string[];
  /**
   * It is used as a key of the styles and is also spoken, so each value needs a style of the same
   * name in makeStyles.
   */
  change: "added" | "removed";
};

/** The skills of a chart, with those marked that the other set lacks. */
export function SkillSet({ label, skills, changedSlugs, change }: SkillSetProps) {
  const styles = useThemedStyles(makeStyles);
  const isAdded = change === "added";
  return (
    <Column gap="s" style={styles.box}>
      <Txt kind="caption" weight="800" color="textMuted">
        {`${label} · ${skills.length}`}
      </Txt>
      {skills.length ? (
        <Row wrap gap="xs">
          {skills.map(({ slug, name }) => {
            // With "jumps" among the changed slugs and "removed" as the change, a chip named Jumps
            // is read as "Jumps, removed", since colour and strike-through alone can't be heard.
            const isChanged = changedSlugs.includes(slug);
            return (
              <View
                key={slug}
                {...spoken(isChanged ? `${name}, ${change}` : name)}
                style={[styles.chip, isChanged && styles[change]]}
              >
                <Txt
                  kind="caption"
                  weight={isChanged && isAdded ? "800" : "600"}
                  color={isChanged ? (isAdded ? "success" : "danger") : "textMuted"}
                  style={isChanged && !isAdded && styles.struck}
                >
                  {name}
                </Txt>
              </View>
            );
          })}
        </Row>
      ) : (
        <Txt kind="small" color="textDim" style={styles.none}>
          No chips
        </Txt>
      )}
    </Column>
  );
}

/**
 * "added" and "removed" are looked up by the value of "change", so renaming either means renaming
 * both. They come after the plain chip style in the list and therefore override its border and
 * background.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    box: {
      flexGrow: 1,
      flexShrink: 1,
      flexBasis: 140,
      padding: space.s,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
    },
    chip: {
      maxWidth: "100%",
      paddingHorizontal: space.s,
      paddingVertical: space.xxs,
      borderRadius: radius.full,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
    added: { borderColor: theme.accentDeep, backgroundColor: theme.accentTint },
    removed: { borderColor: theme.dangerBorder, backgroundColor: theme.dangerBg },
    struck: { textDecorationLine: "line-through" },
    none: { fontStyle: "italic" },
  });
