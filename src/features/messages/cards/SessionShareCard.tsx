/*
 * Draws a shared session as a card with its title and a wrapping row of figures. `sessionFigures`
 * turns the embed into pairs of label and text and drops what is unknown, and `Stat` draws each
 * pair. A press opens the session if the embed has its id.
 */
import type { SessionShareEmbed } from "@/api/records/social";
import { formatNumber } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { inks } from "@/ui/colors";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import type { Ground } from "../themes";
import { type CardProps, EmbedCard } from "./EmbedCard";

/** What is worth telling of a session: its clears always, everything else if it is known. */
function sessionFigures(share: SessionShareEmbed) {
  // Gives false for zero or less, which the filter below removes. Anything greater is written
  // without decimals.
  const points = (value: unknown) => readNumber(value) > 0 && formatNumber(value, 0);
  // A counted number of 0 gives way to `clearCount`. `String` matters: the text "0" is truthy, so
  // a session with no clears still shows "Cleared 0", where the number 0 would be dropped.
  const figures = [
    ["Cleared", String(readNumber(share.countedClearCount) || readNumber(share.clearCount))],
    ["Total RP", points(share.totalRatingPoints)],
    ["Avg RP", points(share.averageRatingPoints)],
    ["Duration", share.sessionDurationLabel],
  ] as const;
  // An empty array removes the figure, and the check leaves `value` a plain string, as `Stat`
  // needs.
  return figures.flatMap(([label, value]) => (value ? [{ label, value }] : []));
}

export function SessionShareCard({ embed, ...frame }: CardProps<SessionShareEmbed>) {
  // Changes only the heading and its colour. Every other share type is shown as a live session.
  const isHour = embed.shareType === "hour_of_power";
  const { sessionId, sessionTitle } = embed;
  const { ground } = frame;
  return (
    <EmbedCard
      {...frame}
      kind={isHour ? "⚡ Vive de Devuv" : "🔴 Live Session"}
      kindColor={isHour ? "#fb7185" : undefined}
      tag={embed.leaderboardEligible ? "Leaderboard" : undefined}
      tagColor={inks.emerald}
      footer={embed.sessionDateLabel}
      onPress={sessionId ? () => openPath(links.live(sessionId)) : undefined}
    >
      {!!sessionTitle && (
        <Txt kind="label" weight="800" color={ground.text} numberOfLines={2}>
          {sessionTitle}
        </Txt>
      )}
      <Row wrap gap="m">
        {sessionFigures(embed).map((figure) => (
          <Stat key={figure.label} {...figure} ground={ground} />
        ))}
      </Row>
    </EmbedCard>
  );
}

type StatProps = { label: string; value: string; ground: Ground };

/**
 * Capitals are for display only; the label as written above is the row's React key, so labels must
 * stay distinct.
 */
const Stat = ({ label, value, ground }: StatProps) => (
  <Column>
    <Txt kind="caption" weight="700" color={ground.soft}>
      {label.toUpperCase()}
    </Txt>
    <Txt kind="heading" weight="800" tabular color={ground.text}>
      {value}
    </Txt>
  </Column>
);
