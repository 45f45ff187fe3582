/*
 * Shows skills as a wrapping row of tags, which are plain labels unless linked is set. Both forms
 * draw the same Tag; the linked one wraps it in a Press that opens the skill's page, so the look
 * is kept apart from the touch handling.
 */
import { StyleSheet, View } from "react-native";
import type { SkillChip } from "@/api/records/songs";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type SkillTagsProps = {
  skills: readonly SkillChip[];
  /** Each opens the page of its skill. */
  linked?: boolean;
};

/**
 * Leaving linked out gives plain tags. The key sits on the outermost element of either branch,
 * since that is where React looks for it in a list.
 */
export function SkillTags({ skills, linked }: SkillTagsProps) {
  return (
    <Row wrap gap="s">
      {skills.map(({ slug, name }) =>
        linked ? (
          <Press
            key={slug}
            role="link"
            label={`Open ${name} skill`}
            hitSlop={space.s}
            onPress={() => openPath(links.skill(slug))}
          >
            <Tag name={name} />
          </Press>
        ) : (
          <Tag key={slug} name={name} />
        ),
      )}
    </Row>
  );
}

/**
 * Gets its styles by itself, so both branches above need to pass just a name.
 */
function Tag({ name }: { name: string }) {
  const styles = useThemedStyles(makeStyles);
  return (
    <View style={styles.tag}>
      <Txt kind="small" weight="700" color="skill">
        {name}
      </Txt>
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    tag: {
      paddingHorizontal: space.m,
      paddingVertical: space.xs,
      borderRadius: radius.full,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
  });
