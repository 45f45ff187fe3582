/*
 * Draws a member's loyalty standing as one card: the belt with its visit count, the progress
 * toward the next belt, the perks, and a list of rewards that can be folded away. The record
 * arrives whole as a prop and nothing is fetched here; the state kept is whether the rewards are
 * unfolded, plus the last value of `isCelebrating`. That flag goes on to the banner and the bar,
 * and its change to true also unfolds the rewards, while its change to false leaves them as they
 * are.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { LoyaltyStanding } from "@/api/records/loyalty";
import { t } from "@/i18n/texts";
import { plural } from "@/lib/labels";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { Press } from "@/ui/Press";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { BeltBar } from "./BeltBar";
import { BeltImage } from "./BeltImage";
import { BeltUpBanner } from "./BeltUpBanner";
import { Perks } from "./Perks";
import { RewardChip } from "./RewardChip";
import { useBeltColor } from "./useBeltColor";

type StandingCardProps = { standing: LoyaltyStanding; isCelebrating: boolean };

export function StandingCard({ standing, isCelebrating }: StandingCardProps) {
  // An absent reward list becomes an empty one, so the count in the title and the map below need
  // no check.
  const { belt, next_belt: next, visits, progress, rewards_ready: rewards = [] } = standing;
  const { theme } = useTheme();
  // Both colours are asked for even when there is no belt or no next one, because hooks have to
  // run in the same order in each render.
  const { ink } = useBeltColor(belt?.color);
  const { ink: nextInk } = useBeltColor(next?.color);
  const [isOpen, setOpen] = useState(isCelebrating);
  // The prop as it was in the last render, so that a change can be told from a repeat.
  const [wasCelebrating, setWasCelebrating] = useState(isCelebrating);
  // Compared while rendering and not in an effect: React starts the render over with the new
  // state, so the card is not painted folded first. Storing the new value makes this comparison
  // false on the second pass; without that the render would go round for ever.
  if (isCelebrating !== wasCelebrating) {
    setWasCelebrating(isCelebrating);
    if (isCelebrating) setOpen(true);
  }
  // Visible heading and spoken label share this text, so both carry the count: two rewards give
  // "REWARDS TO REDEEM · 2".
  const rewardsTitle = `REWARDS TO REDEEM · ${rewards.length}`;
  return (
    <Card>
      {isCelebrating && belt && <BeltUpBanner belt={belt} />}
      <Row gap="m" accessible>
        {belt ? (
          <BeltImage image={belt.image} size={72} />
        ) : (
          <View aria-hidden style={[styles.none, { backgroundColor: theme.surfaceMuted }]}>
            <Txt kind="display" color="textDim">
              ?
            </Txt>
          </View>
        )}
        <Column fill gap="s">
          <Row gap="s" align="baseline">
            <Txt
              kind="heading"
              weight="800"
              color={belt ? ink : "text"}
              numberOfLines={1}
              style={styles.fill}
            >
              {belt ? belt.name || "Your belt" : "No belt yet"}
            </Txt>
            <Txt kind="small" color="textMuted" tabular>
              {plural(visits, "visit")}
            </Txt>
          </Row>
          <BeltBar progress={Number(progress) || 0} color={ink} isCelebrating={isCelebrating} />
          {next ? (
            <Row gap="s">
              <Txt kind="small" color="textMuted" style={styles.fill}>
                {plural(next.visits_to_go, "more visit")} to{" "}
                <Txt kind="small" weight="800" color={nextInk}>
                  {next.name || "the next belt"}
                </Txt>
              </Txt>
              <BeltImage image={next.image} size={26} />
            </Row>
          ) : (
            <Txt kind="small" color="textMuted">
              {t("belt.everyBelt")}
            </Txt>
          )}
        </Column>
      </Row>
      <Perks texts={belt?.permanent} />
      <View style={styles.presses}>
        {rewards.length > 0 && (
          <Press
            label={rewardsTitle}
            expanded={isOpen}
            onPress={() => setOpen(!isOpen)}
            style={styles.head}
          >
            <Txt kind="eyebrow" color="accent" style={styles.fill}>
              {rewardsTitle}
            </Txt>
            <Txt color="accent">{isOpen ? "▾" : "▸"}</Txt>
          </Press>
        )}
        {isOpen && (
          <Column gap="s">
            {rewards.map((grant) => (
              <QuietBoundary key={grant.id}>
                <RewardChip grant={grant} />
              </QuietBoundary>
            ))}
          </Column>
        )}
        <Press role="link" onPress={() => openPath(links.belts())} style={styles.link}>
          <Txt kind="label" color="accent">
            {t("belt.seeFullLadder")}
          </Txt>
        </Press>
      </View>
    </Card>
  );
}

/**
 * `none` takes the same 72 points as the belt picture it replaces, so the row keeps its layout for
 * a member without a belt.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  none: {
    width: 72,
    height: 72,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.m,
  },
  // Their touch targets reach into the room around them.
  presses: { marginVertical: -space.s },
  head: { flexDirection: "row", alignItems: "center", minHeight: touchSize },
  link: { alignSelf: "flex-start", justifyContent: "center", minHeight: touchSize },
});
