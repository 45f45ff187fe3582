/*
 * Shows one earned achievement in a dialog, followed by the tier to aim for next and the tiers
 * already earned in the same series. The caller hands over the chosen achievement and the whole
 * earned list; earnedInSeries narrows that list down, and progressOf turns the current value into
 * the share that the bar takes. Tier draws both the earned tier and the next one, and its note
 * tells the two apart. No state is kept here: the frame and the footer button both call onClose,
 * and the caller decides what closing means.
 */
import { ScrollView } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { EarnedAchievement } from "@/api/records/profile";
import { formatNumber } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { Picture } from "@/platform/Picture";
import { Button } from "@/ui/Button";
import { DialogFrame } from "@/ui/DialogFrame";
import { ProgressBar } from "@/ui/ProgressBar";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { earnedInSeries, progressOf } from "./achievements";

type AchievementSheetProps = {
  achievement: EarnedAchievement;
  /** All that the player has earned. */
  achievements: readonly EarnedAchievement[];
  onClose: () => void;
};

/** A series of achievements: the highest tier, the next one, and all that have been earned. */
export function AchievementSheet({ achievement, achievements, onClose }: AchievementSheetProps) {
  const { series_name, threshold, next_tier, current_value } = achievement;
  // Holds the shown achievement too if the list has it, so the section below needs more than one
  // entry before it adds anything. Without a series_id this is empty and the section is left out.
  // The order is highest threshold first, which is why index 0 is the row in bold.
  const earned = earnedInSeries(achievement, achievements);
  const title = series_name || "Achievement";
  // Has a value only when there is a next tier, and is read only inside the block that checks for
  // one. With a current value of 30 and a next threshold of 50, the text sets 30 against 50 and
  // the bar gets 0.6.
  const goal = next_tier && formatNumber(next_tier.threshold);
  return (
    <DialogFrame
      title={title}
      onClose={onClose}
      footer={
        <Row justify="flex-end" style={{ padding: space.l }}>
          <Button small variant="secondary" label="Close" onPress={onClose} />
        </Row>
      }
    >
      <Column gap="l" pad="l">
        <Txt kind="eyebrow" color="accent" role="heading">
          {title}
        </Txt>
        <Tier
          tier={achievement}
          size={56}
          note={isFigure(threshold) ? `Earned at ${formatNumber(threshold)}` : ""}
        />
        {next_tier && (
          <Column gap="s">
            <Txt kind="eyebrow" color="textDim">
              NEXT TIER
            </Txt>
            <Tier tier={next_tier} size={36} />
            <ProgressBar value={progressOf(achievement)} />
            <Txt kind="small" color="textMuted" tabular>
              {`${formatNumber(current_value)} / ${goal}`}
            </Txt>
          </Column>
        )}
        {earned.length > 1 && (
          <Column gap="s">
            <Txt kind="eyebrow" color="textDim">
              {`EARNED · ${earned.length}`}
            </Txt>
            <ScrollView nestedScrollEnabled style={{ maxHeight: 190 }}>
              {earned.map((tier, index) => (
                <Row
                  key={String(tier.tier_id ?? tier.name ?? index)}
                  justify="space-between"
                  gap="m"
                  style={{ paddingVertical: space.xs }}
                >
                  <Txt
                    kind="small"
                    weight={index ? "400" : "800"}
                    color={index ? "textMuted" : "text"}
                    numberOfLines={1}
                    style={{ flex: 1 }}
                  >
                    {tier.name || "—"}
                  </Txt>
                  <Txt kind="small" color="textMuted" tabular>
                    {isFigure(tier.threshold) && formatNumber(tier.threshold)}
                  </Txt>
                </Row>
              ))}
            </ScrollView>
          </Column>
        )}
      </Column>
    </DialogFrame>
  );
}

/**
 * Accepts only real numbers above zero. A missing threshold, 0 or the string "50" gives false: the
 * note then becomes an empty string, and the row in the earned list keeps its name with nothing on
 * the right.
 */
const isFigure = (value: unknown) => typeof value === "number" && readNumber(value) > 0;

type TierProps = {
  tier: Pick<EarnedAchievement, "name" | "description" | "image">;
  size: number;
  /** Only of an earned tier, which also has a medal in place of a missing picture. */
  note?: string;
};

/**
 * The note has three cases. Undefined, as for the next tier, means no medal when the picture is
 * missing; an empty string, for an earned tier without a figure, still gives the medal but no line
 * of text; other text gives both. So test it against undefined for the medal, and for truth only
 * where the line is drawn.
 */
function Tier({ tier, size, note }: TierProps) {
  const picture = fullImageUrl(tier.image);
  return (
    <Row gap="m">
      {picture ? (
        <Picture source={picture} contentFit="contain" style={{ width: size, height: size }} />
      ) : (
        note !== undefined && <Txt style={{ fontSize: 44, lineHeight: 56 }}>🏅</Txt>
      )}
      <Column fill gap="xxs">
        <Txt kind="label" weight="800">
          {tier.name || "—"}
        </Txt>
        {!!tier.description && (
          <Txt kind="small" color="textMuted">
            {tier.description}
          </Txt>
        )}
        {!!note && (
          <Txt kind="caption" color="textDim">
            {note}
          </Txt>
        )}
      </Column>
    </Row>
  );
}
