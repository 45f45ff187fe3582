/*
 * Shows a week as a link with its key, the player's placings, some of the awards and the number of
 * clears. The texts of the awards are made first, so that the row for them is left out when none
 * has any text.
 */
import type { WeeklyChallengeHistoryEntry } from "@/api/records/competitions";
import { plural } from "@/lib/labels";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { ItemRow } from "@/ui/ItemRow";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { placings, rankText } from "./labels";

const mostAwards = 4;

/** A week of the weekly challenge. Opens it. */
export function WeekRow({ entry: week }: { entry: WeeklyChallengeHistoryEntry }) {
  const { week_key, overall } = week;
  // Cut to four before those without text are dropped, so fewer may remain. { award_key: "co_op",
  // rank: 1 } gives "co op #1", shown as "CO OP #1"; without a rank only the name is left.
  const awards = (week.awards ?? [])
    .slice(0, mostAwards)
    .map(({ award_key, rank }) =>
      [award_key?.replaceAll("_", " "), rankText(rank)].filter(Boolean).join(" "),
    )
    .filter(Boolean);
  // 0 clears are shown as 0, since ?? replaces only null and undefined; a week without `overall`
  // gets the dash and no spoken text for it.
  return (
    <ItemRow
      wide
      role="link"
      picture={null}
      title={week_key}
      line={
        <Column gap="xs">
          <Txt kind="small" color="textMuted" numberOfLines={2}>
            {placings(week)}
          </Txt>
          {awards.length > 0 && (
            <Row gap="xs" wrap>
              {awards.map((award, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: without their names two awards may read the same
                <Pill key={index} color="amber">
                  {award.toUpperCase()}
                </Pill>
              ))}
            </Row>
          )}
        </Column>
      }
      right={
        <Txt {...(overall && described(plural(overall.clears, "clear")))} kind="label" tabular>
          {overall?.clears ?? "—"}
        </Txt>
      }
      onPress={() => openPath(links.weeklyChallenges({ weekKey: week_key }))}
    />
  );
}
