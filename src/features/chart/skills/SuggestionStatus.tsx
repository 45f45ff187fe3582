/*
 * Shows a suggestion as a status badge, an optional explanation, the suggested skill names and the
 * admin's note if there is one. suggestionStatus turns the raw status into a label, a tone and a
 * detail. The tone then picks both the ink of the label and the background of the badge, so a
 * pending suggestion gets muted text on a muted surface.
 */
import { StyleSheet, View } from "react-native";
import type { SkillSuggestion } from "@/api/records/songs";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { suggestionStatus } from "./skills";

/**
 * Has one entry per tone, as makeStyles does below under the same names, so a new tone needs both.
 * The const assertion keeps the values as literal color names instead of plain strings.
 */
const inks = { neutral: "textMuted", good: "success", bad: "danger" } as const;

/** The viewer's latest suggestion and what has become of it. */
export function SuggestionStatus({ suggestion }: { suggestion: SkillSuggestion }) {
  const styles = useThemedStyles(makeStyles);
  // The detail is missing for a status that the app doesn't know; the badge is then followed
  // directly by the set.
  const { label, tone, detail } = suggestionStatus(suggestion);
  return (
    <Column gap="s" align="flex-start" aria-live="polite">
      <View style={[styles.badge, styles[tone]]}>
        <Txt kind="caption" weight="800" color={inks[tone]}>
          {label}
        </Txt>
      </View>
      {detail && (
        <Txt kind="small" color="textMuted">
          {detail}
        </Txt>
      )}
      <Column gap="xxs">
        <Txt kind="label">Your suggested set</Txt>
        <Txt kind="small" color="textMuted">
          {suggestion.skills.map(({ name }) => name).join(" · ")}
        </Txt>
      </Column>
      {!!suggestion.review_note && (
        <View style={styles.note}>
          <Txt kind="caption" weight="800" color="textDim">
            Admin note
          </Txt>
          <Txt kind="small">{suggestion.review_note}</Txt>
        </View>
      )}
    </Column>
  );
}

/**
 * The tone's style comes after badge in the style array, so the borderColor of bad replaces the
 * one from badge, while neutral and good keep it.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    badge: {
      paddingHorizontal: space.s,
      paddingVertical: space.xxs,
      borderRadius: radius.full,
      borderWidth: 1,
      borderColor: theme.border,
    },
    neutral: { backgroundColor: theme.surfaceMuted },
    good: { backgroundColor: theme.accentTint },
    bad: { backgroundColor: theme.dangerBg, borderColor: theme.dangerBorder },
    note: {
      alignSelf: "stretch",
      gap: space.xxs,
      padding: space.m,
      borderRadius: radius.m,
      backgroundColor: theme.surfaceMuted,
    },
  });
