/*
 * Draws the head of a titled page that names a path to go back to. Screen hides the navigator's
 * header in that case and puts this one in its place, so it has to keep clear of the status bar by
 * itself.
 */
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IconButton } from "@/ui/IconButton";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { goBack } from "./openPath";

type TitleHeadProps = {
  title: string;
  sub?: string;
  backTo: string;
  /** What lies there. */
  backTitle: string;
  right?: ReactNode;
};

/** Looks like the navigator's header, which knows no way back for a page that a link opened. */
export function TitleHead({ title, sub, backTo, backTitle, right }: TitleHeadProps) {
  const { top } = useSafeAreaInsets();
  // Shared by the arrow and the title, so both lead to the same place.
  const back = () => goBack(backTo);
  return (
    <Row gap="s" style={[styles.head, { marginTop: top }]}>
      <IconButton icon="arrow.left" size={24} label="Back" onPress={back} />
      <Press name={`Back to ${backTitle}`} onPress={back} style={styles.title}>
        <Txt kind="title" role="heading" aria-live="polite" numberOfLines={1}>
          {title}
        </Txt>
        {!!sub && (
          <Txt kind="caption" color="textMuted" numberOfLines={2}>
            {sub}
          </Txt>
        )}
      </Press>
      {right}
    </Row>
  );
}

/**
 * The head grows beyond 56 when a `sub` needs the room. `minWidth: 0` lets a long title shrink and
 * be cut off, instead of pushing `right` out of the row.
 */
const styles = StyleSheet.create({
  head: {
    minHeight: 56,
    paddingHorizontal: space.xs,
    paddingVertical: space.xs,
    marginBottom: space.m,
  },
  title: { flex: 1, minWidth: 0 },
});
