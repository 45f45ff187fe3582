/*
 * Draws a row of pills, one for each requirement, that shows what is done and where the guest is
 * now. It keeps no progress itself but derives it from the signatures and the current position,
 * and the rail is given that position to keep the current pill in view.
 */
import { StyleSheet, View } from "react-native";
import type { EventRequirement } from "@/api/records/events";
import { IconSymbol } from "@/ui/IconSymbol";
import { Rail } from "@/ui/Rail";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useChosenInView } from "@/ui/useChosenInView";

/**
 * `signed` holds requirement ids, whereas `step` is a position in `requirements`; the two must not
 * be mixed up.
 */
type StepPillsProps = {
  requirements: readonly EventRequirement[];
  signed: readonly number[];
  step: number;
};

/** How far the guest has come. */
export function StepPills({ requirements, signed, step }: StepPillsProps) {
  const { theme } = useTheme();
  // Renamed because `place` is the position of a pill in the loop below.
  const { rail, place: placed } = useChosenInView(step);
  return (
    <Rail ref={rail} gap="xs">
      {requirements.map(({ id, title, needs_signature }, place) => {
        // What needs a signature is done once signed, wherever the guest stands. The rest is done
        // once passed: at step 2, a video at place 1 is done, but an unsigned waiver there is not.
        const isDone = needs_signature ? signed.includes(id) : place < step;
        const isCurrent = place === step;
        // A pill can be both done and current, when a signed step is opened again. Later styles
        // win, so it keeps the fill of a done one and takes the border of the current one.
        return (
          <View
            key={id}
            onLayout={placed(place)}
            {...spoken(isDone ? `${title}, done` : isCurrent ? `${title}, now` : title)}
            style={[
              styles.pill,
              { borderColor: theme.border, backgroundColor: theme.surfaceMuted },
              isDone && { backgroundColor: theme.accentDeep },
              isCurrent && { borderColor: theme.accent },
              isCurrent && !isDone && { backgroundColor: theme.accentTint },
            ]}
          >
            {isDone && <IconSymbol name="checkmark" size={12} color="bg" />}
            <Txt
              kind="caption"
              weight="700"
              color={isDone ? "bg" : isCurrent ? "text" : "textMuted"}
              numberOfLines={1}
            >
              {title}
            </Txt>
          </View>
        );
      })}
    </Rail>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.xs,
    paddingHorizontal: space.s,
    paddingVertical: space.xs,
    borderRadius: radius.full,
    borderWidth: 1,
  },
});
