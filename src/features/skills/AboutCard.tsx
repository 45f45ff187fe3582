/*
 * Draws a folding card about one skill: a head with the chart count and, when open, a description,
 * pictures of the steps and a link to the reference. The caller owns the open state and flips it
 * in onToggle, which a press on the head calls. While the card is closed its body isn't rendered
 * at all. Pictures and link are left out if the skill has none, whereas the description falls back
 * to a sentence that says so.
 */
import { StyleSheet, View } from "react-native";
import type { SkillDetail } from "@/api/records/skills";
import { formatNumber } from "@/lib/figures";
import { Picture } from "@/platform/Picture";
import { openWebLink } from "@/shell/openWebLink";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { SkillDescriptionParagraph } from "./SkillDescriptionParagraph";

/**
 * The total is the number of charts for the head. It comes from the caller, not from the skill.
 */
type AboutCardProps = { skill: SkillDetail; total: number; open: boolean; onToggle: () => void };

/** What a skill is, with pictures of its steps. */
export function AboutCard({ skill, total, open, onToggle }: AboutCardProps) {
  const styles = useThemedStyles(makeStyles);
  const { pattern_images, source_url } = skill;
  // Only a total of exactly 1 is singular; 0 and 2 both take the "s". The same words serve as
  // visible text and in the spoken label.
  const count = `${formatNumber(total, 0)} chart${total === 1 ? "" : "s"}`;
  // The card's own padding is off, so head and body each bring theirs. The !! before the picture
  // count matters: a bare 0 would be rendered as text, which React Native doesn't allow outside a
  // text element.
  return (
    <Card padded={false}>
      <Press
        label={`About this skill, ${count}`}
        expanded={open}
        onPress={onToggle}
        style={styles.head}
      >
        <Txt kind="eyebrow" color="accent" style={styles.title}>
          About this skill
        </Txt>
        <Txt kind="small" color="textMuted" tabular>
          {count}
        </Txt>
        <IconSymbol name={open ? "chevron.left" : "chevron.right"} size={20} color="textDim" />
      </Press>
      {open && (
        <View style={styles.body}>
          <Description skill={skill} />
          {!!pattern_images?.length && (
            <Row wrap gap="s">
              {pattern_images.map((url, place) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: a pattern may repeat a picture
                <View key={place} style={styles.pattern}>
                  <Picture source={url} contentFit="contain" style={picture} />
                </View>
              ))}
            </Row>
          )}
          {!!source_url && <ReferenceLink address={source_url} />}
        </View>
      )}
    </Card>
  );
}

/**
 * Segments take precedence over the plain text. An empty list of segments counts as none, so the
 * text still gets its turn.
 */
function Description({ skill }: { skill: SkillDetail }) {
  const { description_segments, description_text } = skill;
  if (description_segments?.length) {
    return <SkillDescriptionParagraph segments={description_segments} />;
  }
  if (description_text) return <Txt>{description_text}</Txt>;
  return <Txt color="textDim">No PIU Center description available for this skill yet.</Txt>;
}

/**
 * The pill may be as low as 32, so hitSlop extends the area that takes a press beyond its edges
 * without making it look larger.
 */
function ReferenceLink({ address }: { address: string }) {
  const styles = useThemedStyles(makeStyles);
  return (
    <Press
      role="link"
      hitSlop={space.s}
      onPress={() => void openWebLink(address)}
      style={styles.link}
    >
      <IconSymbol name="link" size={16} color="accent" />
      <Txt kind="small" weight="700" color="accent">
        PIU Center reference
      </Txt>
    </Press>
  );
}

/**
 * Fills the 64 by 64 frame inside its padding. Without "as const" the type of "100%" would widen
 * to string, which React Native's style types don't accept as a size.
 */
const picture = { width: "100%", height: "100%" } as const;

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    head: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.s,
      minHeight: touchSize,
      paddingHorizontal: space.l,
      paddingVertical: space.s,
    },
    title: { flex: 1, textTransform: "uppercase" },
    body: { gap: space.m, paddingHorizontal: space.l, paddingBottom: space.l },
    pattern: {
      width: 64,
      height: 64,
      padding: space.xs,
      borderRadius: radius.s,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
    link: {
      flexDirection: "row",
      alignItems: "center",
      alignSelf: "flex-start",
      gap: space.xs,
      minHeight: 32,
      paddingHorizontal: space.m,
      borderRadius: radius.full,
      backgroundColor: theme.accentTint,
    },
  });
