/*
 * Draws a shared link as a card, whatever it leads to. The embed's kind chooses the heading and
 * whether a player is named below; a level decides whether a pill and score or the subtitle stand
 * under the title. A press follows the embed's own link first and opens the owner's stories only
 * if there is none.
 */
import { StyleSheet } from "react-native";
import type { LinkShareEmbed } from "@/api/records/embeds";
import { resolveJacketSource } from "@/kit/chart/jackets";
import { getGradeTier, TIER_COLORS } from "@/kit/grade/grades";
import { authorName } from "@/kit/people/authorName";
import { formatNumber } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { Picture } from "@/platform/Picture";
import { inkOn } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import type { Ground } from "../themes";
import { CardBody } from "./CardBody";
import { type CardProps, EmbedCard } from "./EmbedCard";
import { ModePill } from "./ModePill";
import { openerOf } from "./openerOf";

/**
 * Keys must be in lower case, because `kindLabel` lowers the kind before it looks it up.
 */
const kinds = new Map([
  ["score_share", "🏆 Score"],
  ["replay", "🎬 Replay"],
  ["chart_compare", "🆚 Compare"],
  ["chart_challenge", "🎯 Challenge"],
  ["live_session", "🔴 Live"],
  ["achievement_badge", "🏅 Achievement"],
  ["pet_share", "🐾 Pet"],
  ["story_share", "✨ Story"],
  ["story", "✨ Story"],
]);

function kindLabel({ kind, scoreDelta }: LinkShareEmbed) {
  const name = kind?.toLowerCase() ?? "";
  // A score share with a gain of 1200 is an upscore; with 0 it keeps the heading "🏆 Score".
  if (name === "score_share" && readNumber(scoreDelta) > 0) return "🚀 Upscore";
  return kinds.get(name) ?? "🔗 Link";
}

/**
 * Only scores and replays name a player. For the rest, undefined leaves out the footer.
 */
function playerLine({ kind, playerName, playedAt }: LinkShareEmbed) {
  if (!playerName || (kind !== "score_share" && kind !== "replay")) return undefined;
  // Without `playedAt` the name stands alone, with no separator after it.
  return [authorName(playerName), playedAt].filter(Boolean).join(" · ");
}

/** A play, an item of the feed, a story, or any other link of the service. */
export function LinkShareCard({ embed, onStory, ...frame }: CardProps<LinkShareEmbed>) {
  const { title, songTitle, subtitle, mode, level, storyOwnerId } = embed;
  const { ground } = frame;
  // Stays undefined without an owner, so that a card with no other opener isn't announced as a
  // button.
  const openStory = storyOwnerId ? () => onStory?.(String(storyOwnerId)) : undefined;
  // `||` also passes over empty strings, so the first address with any text is used: jacket,
  // preview, then story.
  const picture = resolveJacketSource(embed.jacketUrl || embed.previewImage || embed.storyMediaUrl);
  // With a level, `line` is false and `CardBody` skips it; the pill and score take its place.
  return (
    <EmbedCard
      {...frame}
      kind={kindLabel(embed)}
      tag={embed.statusLabel}
      footer={playerLine(embed)}
      onPress={openerOf(embed) ?? openStory}
    >
      <CardBody
        ground={ground}
        left={
          picture && (
            <Picture source={picture} style={{ ...styles.picture, backgroundColor: ground.line }} />
          )
        }
        title={title || songTitle}
        line={!level && subtitle}
      >
        {!!level && (
          <Row wrap gap="xs">
            <ModePill mode={mode} level={level} />
            <Score embed={embed} ground={ground} />
          </Row>
        )}
      </CardBody>
    </EmbedCard>
  );
}

/**
 * Draws nothing unless the score is above 0, even if there is a grade.
 */
function Score({ embed, ground }: { embed: LinkShareEmbed; ground: Ground }) {
  const score = readNumber(embed.score);
  // A grade of nothing but spaces becomes empty, and then counts as missing for both colour and
  // text.
  const grade = embed.grade?.trim();
  if (score <= 0) return null;
  // The tier's colour is fitted to the card's background by `inkOn`. Without a grade there is no
  // tier, and the score takes the soft ink.
  const color = grade ? inkOn(ground.color, TIER_COLORS[getGradeTier(grade, score)]) : ground.soft;
  return (
    <Txt kind="label" weight="800" tabular color={color} numberOfLines={1}>
      {[grade, formatNumber(score, 0)].filter(Boolean).join(" · ")}
    </Txt>
  );
}

/**
 * `flexShrink: 0` keeps the picture square when a long title wants the room.
 */
const styles = StyleSheet.create({
  picture: { flexShrink: 0, width: 56, height: 56, borderRadius: radius.s },
});
