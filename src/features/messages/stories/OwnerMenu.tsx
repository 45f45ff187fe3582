/*
 * Draws the small menu with stats, archive and delete for a story. The two writes come from the
 * same hook with a different action, and each keeps its own pending and error state. Archiving
 * starts on the press, while deleting first goes through a confirmation. Failures of either show
 * in one line below the items.
 */
import { StyleSheet, View } from "react-native";
import { confirmAction } from "@/ui/dialogs";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { radius, space, touchSize } from "@/ui/scale";
import { ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { type StoryRef, useRemoveStory } from "./queries";

type OwnerMenuProps = { story: StoryRef; onOpenStats: () => void };

/** What players can do with their own story. */
export function OwnerMenu({ story, onOpenStats }: OwnerMenuProps) {
  const styles = useThemedStyles(makeStyles);
  const archive = useRemoveStory("archive", story);
  const remove = useRemoveStory("delete", story);
  // There is room for one message: if both writes have failed, that of archiving is shown.
  const error = archive.error ?? remove.error;
  // The press only opens the question. The write sits in the callback handed to the dialog, so the
  // item doesn't read "Deleting..." while the question is open.
  const askToDelete = () =>
    confirmAction(
      "Delete story?",
      "This removes the story from your active circles.",
      () => remove.write(),
      { confirmLabel: "Delete", destructive: true },
    );
  return (
    <View style={styles.menu}>
      <OwnerMenuItem icon="eye.fill" label="Story stats" onPress={onOpenStats} />
      <OwnerMenuItem
        icon="doc.on.doc"
        label={archive.isPending ? "Archiving..." : "Archive story"}
        disabled={archive.isPending}
        onPress={() => archive.write()}
      />
      <OwnerMenuItem
        danger
        icon="trash"
        label={remove.isPending ? "Deleting..." : "Delete story"}
        disabled={remove.isPending}
        onPress={askToDelete}
      />
      {error && (
        <View style={styles.error}>
          <ErrorLine error={error} fallback="That didn't work. Please try again." />
        </View>
      )}
    </View>
  );
}

type OwnerMenuItemProps = {
  icon: IconName;
  label: string;
  danger?: boolean;
  disabled?: boolean;
  onPress: () => void;
};

/**
 * One line of the menu, with the same text on screen and as the label of the press. While its
 * write is pending the item is disabled and drawn at half opacity, and the caller swaps the label.
 */
function OwnerMenuItem({ icon, label, danger, disabled, onPress }: OwnerMenuItemProps) {
  const styles = useThemedStyles(makeStyles);
  // The colour goes to both the icon and the words, so a destructive item is red as a whole.
  const color = danger ? "#fca5a5" : "#fff";
  return (
    <Press
      label={label}
      disabled={disabled}
      onPress={onPress}
      style={[styles.item, disabled && styles.off]}
    >
      <IconSymbol name={icon} size={18} color={color} />
      <Txt kind="label" color={color}>
        {label}
      </Txt>
    </Press>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    menu: {
      alignSelf: "flex-end",
      minWidth: 190,
      maxWidth: 260,
      paddingVertical: space.xs,
      borderRadius: radius.l,
      borderWidth: 1,
      borderColor: theme.borderStrong,
      backgroundColor: theme.card,
      boxShadow: "0 12px 32px rgba(0,0,0,0.5)",
    },
    item: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.m,
      minHeight: touchSize,
      paddingHorizontal: space.l,
    },
    off: { opacity: 0.5 },
    error: { paddingHorizontal: space.l, paddingVertical: space.s },
  });
