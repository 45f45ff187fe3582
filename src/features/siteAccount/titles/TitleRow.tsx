/*
 * Draws one title as a card with its name, requirement and progress, and one of three marks beside
 * the name. A title in use gets a pill, another owned one a Use button, and the rest a lock;
 * in_use is tested first, so it wins over owned. The row changes nothing itself: it hands the
 * whole title to onUse and learns from busy and isNext how the change is going.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { PiugameTitle } from "@/api/records/siteAccount";
import { formatNumber } from "@/lib/figures";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { ProgressBar } from "@/ui/ProgressBar";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { titlePercent } from "./titles";

type TitleRowProps = {
  title: PiugameTitle;
  /** A change is running. */
  busy: boolean;
  /** The running change is to this title. */
  isNext: boolean;
  onUse: (title: PiugameTitle) => void;
};

/**
 * memo compares the props by identity, so the row draws again as soon as one of the four is a new
 * value or object.
 */
export const TitleRow = memo(function TitleRow({ title, busy, isNext, onUse }: TitleRowProps) {
  const styles = useThemedStyles(makeStyles);
  // Using a title needs its number, so the button is disabled without one. The test names
  // undefined and null, so that a number of 0 still counts as present.
  const { no, name, owned, in_use, requirement, progress } = title;
  // The bar gets at least 2 of its 100, so a title at 0% still shows a sliver, while the caption
  // prints the percentage unchanged.
  const percent = titlePercent(title);
  return (
    <Card small style={[styles.row, in_use && styles.inUse, !owned && styles.locked]}>
      <Row gap="s">
        <Txt
          kind="label"
          color={owned ? "text" : "textMuted"}
          numberOfLines={2}
          style={styles.name}
        >
          {name}
        </Txt>
        {in_use ? (
          <InUse />
        ) : owned ? (
          <Button
            small
            variant="quiet"
            label="Use"
            accessibilityLabel={`Use ${name || "this title"}`}
            busy={isNext}
            disabled={busy || no === undefined || no === null}
            onPress={() => onUse(title)}
          />
        ) : (
          <Lock />
        )}
      </Row>
      {!!requirement && (
        <Txt kind="small" color="textMuted" numberOfLines={2}>
          {requirement}
        </Txt>
      )}
      {progress && (
        <>
          <ProgressBar value={Math.max(2, percent)} max={100} height={6} label="Progress" />
          <Txt kind="caption" color="textDim" tabular>
            {formatNumber(progress.current)} / {formatNumber(progress.target)} · {percent}%
          </Txt>
        </>
      )}
    </Card>
  );
});

function InUse() {
  const styles = useThemedStyles(makeStyles);
  return (
    <View style={styles.pill}>
      <IconSymbol name="checkmark" size={14} color="textOnAccent" />
      <Txt kind="caption" weight="800" color="textOnAccent">
        IN USE
      </Txt>
    </View>
  );
}

/**
 * The icon has no words, so the wrapper carries the label for screen readers.
 */
function Lock() {
  return (
    <View role="img" aria-label="Locked">
      <IconSymbol name="lock.fill" size={16} color="textDim" />
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: {
      gap: space.xs,
    },
    inUse: { borderColor: theme.accent, backgroundColor: theme.accentTint },
    locked: { opacity: 0.85 },
    name: { flex: 1 },
    pill: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.xs,
      paddingHorizontal: space.s,
      paddingVertical: space.xs,
      borderRadius: radius.full,
      backgroundColor: theme.accent,
    },
  });
