import { useNavigation } from "expo-router";
import { ActivityIndicator, StyleSheet } from "react-native";
import { links } from "@/shell/links";
import { goBack } from "@/shell/openPath";
import { Press } from "@/ui/Press";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useColor } from "@/ui/theme";
import { useProfileForm } from "./useProfileForm";

/** Stands in the navigator's header, outside of the page, so it reads the form itself. */
export function SaveControl() {
  const accent = useColor()("accent");
  const navigation = useNavigation();
  const { changes, canSave, hasEdits, save } = useProfileForm();
  const leave = () => {
    // By now the player may have opened another page above this one, or typed on.
    if (navigation.isFocused() && !hasEdits()) goBack(links.ownProfile());
  };
  return (
    <Press
      label="Save"
      disabled={!canSave}
      busy={save.isPending}
      hitSlop={8}
      onPress={() => save.write(changes, leave)}
      style={[styles.control, (!canSave || save.isPending) && styles.off]}
    >
      {save.isPending ? (
        <ActivityIndicator size="small" color={accent} />
      ) : (
        <Txt weight="800" color="accent">
          SAVE
        </Txt>
      )}
    </Press>
  );
}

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
