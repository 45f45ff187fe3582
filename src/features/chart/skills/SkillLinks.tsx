/*
 * Turns each skill into a pressable chip: its slug serves as the React key and goes into the path
 * that openPath gets, while its name is the visible text and part of the spoken label. Slugs must
 * therefore be unique within the list. An empty list leaves an empty row.
 */
import { StyleSheet } from "react-native";
import type { SkillChip } from "@/api/records/songs";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

/** Chips that open the page of their skill. */
export function SkillLinks({ skills }: { skills: readonly SkillChip[] }) {
  const styles = useThemedStyles(makeStyles);
  return (
    <Row wrap gap="s">
      {skills.map(({ slug, name }) => (
        <Press
          key={slug}
          role="link"
          label={`Open ${name} skill`}
          hitSlop={space.s}
          onPress={() => openPath(links.skill(slug))}
          style={styles.chip}
        >
          <Txt kind="small" weight="700" color="skill">
            {name}
          </Txt>
        </Press>
      ))}
    </Row>
  );
}

/**
 * Stands outside the component, so each render hands the same function to useThemedStyles.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    chip: {
      paddingHorizontal: space.m,
      paddingVertical: space.xs,
      borderRadius: radius.full,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
  });
