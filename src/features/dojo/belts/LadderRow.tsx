import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { LadderBelt, TenureTier } from "@/api/records/loyalty";
import { Card } from "@/ui/Card";
import type { Color } from "@/ui/colors";
import { Column, Row } from "@/ui/Row";
import { Said } from "@/ui/Said";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { BeltImage } from "./BeltImage";
import { Perks } from "./Perks";

type LadderRowProps = {
  step: LadderBelt | TenureTier;
  /** What it takes: "25 visits". */
  price: string;
  /** Of the dot and of the line below it, once they are reached. */
  ink: string;
  nameColor: Color;
  isNext: boolean;
  isFaint: boolean;
  isLast: boolean;
  /** The member stands here. */
  isCurrent?: boolean;
  children?: ReactNode;
};

/** One step of a ladder, on the spine that joins it with the next one. */
export function LadderRow(props: LadderRowProps) {
  const { step, price, ink, nameColor, isNext, isFaint, isLast, isCurrent, children } = props;
  const { theme } = useTheme();
  const dot = {
    borderColor: step.earned || isNext ? ink : theme.borderStrong,
    backgroundColor: step.earned ? ink : theme.bg,
  };
  const line = step.earned
    ? { backgroundColor: ink, opacity: 0.55 }
    : { backgroundColor: theme.border };
  return (
    <Row gap="m" align="stretch">
      <View style={styles.spine}>
        {!isLast && <View style={[styles.line, line]} />}
        <View style={[styles.dot, dot]} />
      </View>
      <Card
        small
        accessible
        style={[
          styles.card,
          isFaint && styles.faint,
          isCurrent && { borderColor: ink, borderWidth: 1.4 },
        ]}
      >
        {!!step.earned && <Said words="Earned" />}
        <Row gap="m" align="flex-start">
          <BeltImage image={step.image} size={56} isFaint={isFaint} />
          <Column fill gap="xs">
            <Row gap="s" align="baseline">
              <Txt kind="heading" weight="800" color={nameColor} style={styles.name}>
                {step.name || "—"}
              </Txt>
              <Txt kind="small" color="textMuted" tabular>
                {price}
              </Txt>
            </Row>
            {!!step.tagline && (
              <Txt kind="small" color="textMuted">
                {step.tagline}
              </Txt>
            )}
            <Perks texts={step.rewards} isFaint={isFaint} />
            {children}
          </Column>
        </Row>
      </Card>
    </Row>
  );
}

const dotSize = 14;
/** From the row's top to the middle of the dot, beside the name. */
const dotAt = space.xl;

const styles = StyleSheet.create({
  spine: { width: dotSize, alignItems: "center" },
  dot: {
    marginTop: dotAt - dotSize / 2,
    width: dotSize,
    height: dotSize,
    borderRadius: radius.full,
    borderWidth: 2.5,
  },
  // Down to the next row's dot, across the gap between the rows.
  line: { position: "absolute", top: dotAt, bottom: -dotAt - space.m, width: 2 },
  card: { flex: 1 },
  faint: { opacity: 0.82 },
  name: { flex: 1 },
});
