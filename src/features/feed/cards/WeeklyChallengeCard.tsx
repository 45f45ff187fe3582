/*
 * Renders a week of challenge plays as a card: the header links to the week and shows its total,
 * and each play in `plays_json` becomes a row with its standing and score. `Week` reads figures of
 * the whole item, while `Standing` reads those of a single play. Both leave out pills that have
 * nothing to tell.
 */
import { StyleSheet } from "react-native";
import type { WeeklyPlayEntry } from "@/api/records/social";
import { t } from "@/i18n/texts";
import { PlateBadge } from "@/kit/grade/PlateBadge";
import { fmtNum } from "@/lib/figures";
import { parseList } from "@/lib/jsonList";
import { readNumber } from "@/lib/numbers";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Pill } from "@/ui/Pill";
import { Press } from "@/ui/Press";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { ActionFooter } from "./ActionFooter";
import { BatchRows } from "./BatchRows";
import { CardHeader } from "./CardHeader";
import type { CardProps } from "./cardActions";
import { FeedCard } from "./FeedCard";
import { PlayRow } from "./PlayRow";
import { Score } from "./Score";
import { tones } from "./tones";
import { Verb } from "./Verb";

/** A player's plays for one week of the weekly challenge. */
export function WeeklyChallengeCard(props: CardProps) {
  const { item, onJacket } = props;
  const plays = parseList(item.plays_json);
  // Without plays the card still has a sentence and its footer, so the item can be acted on like
  // one with plays.
  if (!plays.length) {
    return (
      <FeedCard>
        <CardHeader item={item}>
          <Verb>played a weekly challenge</Verb>
        </CardHeader>
        <Txt color="textMuted">{t("feed.loggedWeeklyAttempt")}</Txt>
        <ActionFooter {...props} />
      </FeedCard>
    );
  }
  // The total in the header comes with the item and isn't added up from the rows, so the two
  // needn't agree.
  return (
    <FeedCard>
      <CardHeader item={item}>
        <Week weekKey={item.week_key ?? ""} points={readNumber(item.total_rating_points)} />
      </CardHeader>
      <BatchRows
        entries={plays}
        renderRow={(play) => (
          <PlayRow
            play={play}
            title={play.song_title || "Unknown song"}
            chips={<Standing play={play} />}
            onJacket={onJacket}
            player={item}
            talkBelow
          >
            <Score score={play.score} grade={play.grade} />
          </PlayRow>
        )}
      />
      <ActionFooter {...props} />
    </FeedCard>
  );
}

/** Opens that week, or the current one if there is no key. */
function Week({ weekKey, points }: { weekKey: string; points: number }) {
  // An empty `weekKey` does two things: it is turned into `undefined` for the link, and it hides
  // the pill with the key. The whole group of pills is one link, with the touch area widened by 6
  // on each side.
  return (
    <Press
      role="link"
      hitSlop={6}
      onPress={() => openPath(links.weeklyChallenges({ weekKey: weekKey || undefined }))}
      style={styles.week}
    >
      <Pill color={tones.weekly}>weekly challenge!</Pill>
      {weekKey !== "" && <Pill color={tones.weekly}>{weekKey}</Pill>}
      {points > 0 && <Pill color={tones.points}>{`${fmtNum(points)} pts`}</Pill>}
    </Press>
  );
}

/**
 * The chips of one play. Rank 3 with 120 points gives "WC #3" and "120 pts", followed by the
 * plate. A rank or a number of points that isn't above zero drops its pill.
 */
function Standing({ play }: { play: WeeklyPlayEntry }) {
  const rank = readNumber(play.weekly_challenge_rank);
  const points = readNumber(play.rating_points);
  return (
    <>
      {rank > 0 && <Pill color={tones.weekly}>{`WC #${rank}`}</Pill>}
      {points > 0 && <Pill color={tones.points}>{`${points} pts`}</Pill>}
      <PlateBadge plate={play.plate} size="xs" />
    </>
  );
}

const styles = StyleSheet.create({
  week: {
    flexShrink: 1,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: space.xs,
  },
});
