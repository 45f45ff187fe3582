/*
 * Draws a tinted box with the bracket's name, the player's rank among its participants and the
 * average score. The name is optional: without one the heading is trimmed to a bare "BRACKET".
 */
import { StyleSheet } from "react-native";
import type { WcPersonalPayload } from "@/api/records/social";
import { fmtNum } from "@/lib/figures";
import { thin } from "@/ui/colors";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useColor } from "@/ui/theme";

/**
 * The payload may lack a comparison, so the caller has to check for it before drawing the box.
 */
type BracketBoxProps = { bracket: NonNullable<WcPersonalPayload["bracketComparison"]> };

/** The player's result among those of similar strength. */
export function BracketBox({ bracket }: BracketBoxProps) {
  const ink = useColor();
  // One ink colours the heading and, thinned to 0.3 and 0.1, the border and the fill.
  const sky = ink("sky");
  return (
    <Column
      gap="xs"
      pad="m"
      style={[styles.box, { borderColor: thin(sky, 0.3), backgroundColor: thin(sky, 0.1) }]}
    >
      <Txt kind="eyebrow" color={sky} numberOfLines={1}>
        {`${(bracket.bracketName ?? "").toUpperCase()} BRACKET`.trim()}
      </Txt>
      <Row gap="s" justify="space-between">
        <Txt kind="small" tabular>
          Rank{" "}
          <Txt kind="label" weight="800" color={ink("ice")}>
            #{bracket.bracketRank}
          </Txt>{" "}
          of {bracket.bracketParticipantCount}
        </Txt>
        <Txt kind="small" color="textMuted" tabular>
          avg {fmtNum(bracket.bracketAverageScore)}
        </Txt>
      </Row>
    </Column>
  );
}

const styles = StyleSheet.create({ box: { borderRadius: radius.m, borderWidth: 1 } });
