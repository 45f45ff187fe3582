/*
 * Draws the SAVE button of the profile editor and puts a spinner in its place while a save runs.
 */
import { ActivityIndicator, StyleSheet } from "react-native";
import { Press } from "@/ui/Press";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useColor } from "@/ui/theme";
import { useProfileForm } from "./useProfileForm";

/** Stands in the navigator's header, outside of the page, so it reads the form itself. */
export function SaveControl() {
  const accent = useColor()("accent");
  // The page calls this hook too. The button can act on the page's edits only as long as the hook
  // shares its state among its callers.
  const { canSave, isSaving, save } = useProfileForm();
  return (
    <Press
      label="Save"
      disabled={!canSave}
      busy={isSaving}
      hitSlop={8}
      onPress={save}
      style={[styles.control, (!canSave || isSaving) && styles.off]}
    >
      {isSaving ? (
        <ActivityIndicator size="small" color={accent} />
      ) : (
        <Txt weight="800" color="accent">
          SAVE
        </Txt>
      )}
    </Press>
  );
}

/**
 * The minimum sizes keep enough to touch when the small spinner replaces the word.
 */
const styles = StyleSheet.create({
  control: {
    minWidth: touchSize,
    minHeight: touchSize,
    alignItems: "center",
    justifyContent: "center",
    marginRight: space.s,
  },
  off: { opacity: 0.4 },
});
