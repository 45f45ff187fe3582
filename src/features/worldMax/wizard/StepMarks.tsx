/*
 * Draws the wizard's progress as numbered circles joined by lines, with a checkmark on the steps
 * already passed. The step counts from 0, and 1 is added wherever a number is shown or spoken.
 * When the step changes, an effect scrolls to the marks, so a long step left at its bottom doesn't
 * open the next one there.
 */
import { useEffect, useRef } from "react";
import { StyleSheet, View, type ViewInstance } from "react-native";
import { IconSymbol } from "@/ui/IconSymbol";
import { radius, space } from "@/ui/scale";
import { scrollTo } from "@/ui/scrollIntoView";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

/**
 * The position is the step number that the wizard counts with, so order and length have to match
 * its steps.
 */
const names = ["Place", "Machine", "Details"];

/** The steps of the wizard. Each begins here, wherever the last one was left. */
export function StepMarks({ step }: { step: number }) {
  const styles = useThemedStyles(makeStyles);
  const marks = useRef<ViewInstance>(null);
  // The step that was last scrolled for. It starts as the current one, so mounting the marks
  // doesn't scroll. As a ref it can be updated without another render.
  const shown = useRef(step);
  useEffect(() => {
    if (shown.current !== step && marks.current) scrollTo(marks.current, 0);
    shown.current = step;
  }, [step]);
  // For step 1 the row's label is "Step 2 of 3: Machine". A line belongs to the circle it leads
  // to: at that step the one before Machine is filled and the one before Details is not.
  return (
    <View
      ref={marks}
      {...spoken(`Step ${step + 1} of ${names.length}: ${names[step]}`)}
      style={styles.row}
    >
      {names.map((name, index) => (
        <View key={name} style={styles.step}>
          {index > 0 && <View style={[styles.line, index <= step && styles.donePart]} />}
          <View
            style={[
              styles.circle,
              index === step && styles.current,
              index < step && styles.donePart,
            ]}
          >
            {index < step ? (
              <IconSymbol name="checkmark" size={16} color="textOnAccent" />
            ) : (
              <Txt
                kind="small"
                weight="800"
                color={index === step ? "accent" : "textDim"}
                allowFontScaling={false}
              >
                {index + 1}
              </Txt>
            )}
          </View>
          <Txt
            kind="caption"
            weight={index === step ? "800" : undefined}
            color={index === step ? "text" : "textDim"}
          >
            {name}
          </Txt>
        </View>
      ))}
    </View>
  );
}

/**
 * The line's place follows from this: a top of 28 / 2 - 1 = 13 and a height of 2 put its middle at
 * 14, level with the centre of the circle.
 */
const size = 28;

/**
 * The steps are equally wide, so a line from -50% to 50% runs from the centre of one circle to the
 * next. Its margins, half a circle and a small gap, keep it clear of both.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: { flexDirection: "row" },
    step: { flex: 1, alignItems: "center", gap: space.xs },
    // From the circle before to this one.
    line: {
      position: "absolute",
      top: size / 2 - 1,
      left: "-50%",
      right: "50%",
      height: 2,
      marginHorizontal: size / 2 + space.xs,
      backgroundColor: theme.borderStrong,
    },
    circle: {
      width: size,
      height: size,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.full,
      borderWidth: 1,
      borderColor: theme.borderStrong,
      backgroundColor: theme.surface,
    },
    current: { borderColor: theme.accent, backgroundColor: theme.accentTint },
    donePart: { borderColor: theme.accent, backgroundColor: theme.accent },
  });
