import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { Picture } from "@/platform/Picture";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type PhotoBoxProps = {
  /** The address of what has been chosen, or is stored. */
  photo: string | null | undefined;
  /** What a press does, for screen readers. */
  label: string;
  /** Asks for a photo in the empty box. */
  prompt?: string;
  onPress: () => void;
  /** Its size or shape. */
  style: StyleProp<ViewStyle>;
  /** "contain" shows all of it. */
  contentFit?: "cover" | "contain";
  /** Lies on the photo. */
  children?: ReactNode;
};

/** A box that takes a photo, and shows it. */
export function PhotoBox(props: PhotoBoxProps) {
  const { photo, label, prompt, onPress, style, contentFit, children } = props;
  const styles = useThemedStyles(makeStyles);
  return photo ? (
    <Press label={label} onPress={onPress} style={[styles.box, style]}>
      <Picture source={photo} contentFit={contentFit} style={StyleSheet.absoluteFill} />
      {children}
    </Press>
  ) : (
    <Press label={prompt ?? label} onPress={onPress} style={[styles.box, styles.empty, style]}>
      <IconSymbol name="photo" size={28} color="textDim" />
      {prompt && (
        <Txt kind="small" color="textMuted" align="center">
          {prompt}
        </Txt>
      )}
    </Press>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    box: { borderRadius: radius.m, overflow: "hidden", backgroundColor: theme.surfaceMuted },
    empty: {
      alignItems: "center",
      justifyContent: "center",
      gap: space.xs,
      padding: space.m,
      borderWidth: 1,
      borderStyle: "dashed",
      borderColor: theme.borderStrong,
    },
  });
