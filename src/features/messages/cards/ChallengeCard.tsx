/*
 * Draws a challenge as a card: the chart's level as a pill, a title, the target to reach, and a
 * label that looks like a button. `EmbedCard` supplies the frame and takes the press, with the
 * action that `openerOf` finds for the embed. The parts inside only draw.
 */
import { StyleSheet } from "react-native";
import type { ChallengeCardEmbed } from "@/api/records/embeds";
import { formatNumber } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { inks } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { CardBody } from "./CardBody";
import { type CardProps, EmbedCard } from "./EmbedCard";
import { ModePill } from "./ModePill";
import { openerOf } from "./openerOf";

/**
 * The label wins over the score. A score of 0 counts as none, so the line falls back to the
 * subtitle and never reads "Target · 0+".
 */
function targetLine({ targetLabel, targetScore, subtitle }: ChallengeCardEmbed) {
  const score = readNumber(targetScore);
  const target = targetLabel || (score && `${formatNumber(score, 0)}+`);
  return target ? `Target · ${target}` : subtitle;
}

/** A score to beat. */
export function ChallengeCard({ embed, ...frame }: CardProps<ChallengeCardEmbed>) {
  const { title, songTitle, mode, level, buttonLabel } = embed;
  // Read from `frame` but left in it, so that the spread below still passes both on to
  // `EmbedCard`.
  const { own, ground } = frame;
  return (
    <EmbedCard
      {...frame}
      kind="🎯 Challenge"
      tag={embed.statusLabel}
      tagColor={inks.amber}
      onPress={openerOf(embed)}
    >
      <CardBody
        ground={ground}
        left={!!level && <ModePill mode={mode} level={level} large />}
        title={title || songTitle || "Chart challenge"}
        line={targetLine(embed)}
      />
      {!!buttonLabel && <CallToAction label={buttonLabel} own={own} ground={ground} />}
    </EmbedCard>
  );
}

type CallToActionProps = Pick<CardProps<unknown>, "own" | "ground"> & { label: string };

/** Only looks like a button: the whole card is one. */
function CallToAction({ label, own, ground }: CallToActionProps) {
  const { theme } = useTheme();
  // In the viewer's own bubble the card's text and background colours swap places. Elsewhere the
  // pill takes the theme's accent and the ink made for it.
  const fill = own ? ground.text : theme.accent;
  const ink = own ? ground.color : theme.textOnAccent;
  return (
    <Row gap="xxs" style={[styles.action, { backgroundColor: fill }]}>
      <Txt kind="small" weight="800" color={ink}>
        {label}
      </Txt>
      <IconSymbol name="chevron.right" size={16} color={ink} />
    </Row>
  );
}

/**
 * `alignSelf` keeps the pill as wide as its label instead of stretching it across the card.
 */
const styles = StyleSheet.create({
  action: {
    alignSelf: "flex-start",
    paddingLeft: space.m,
    paddingRight: space.s,
    paddingVertical: space.xs,
    borderRadius: radius.full,
  },
});
