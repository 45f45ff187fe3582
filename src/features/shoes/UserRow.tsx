/*
 * Turns one player's record into a PersonRow: flag and name, a line of facts, a line of colorways,
 * and a pill for wearing or owning. WEARING takes precedence, so a player who does both gets one
 * pill. Without a username the person is handed on with its id undefined.
 */
import type { ShoeUser } from "@/api/records/shoes";
import { authorName } from "@/kit/people/authorName";
import { PersonRow } from "@/kit/people/PersonRow";
import { fmtNum } from "@/lib/figures";
import { getCountryFlag } from "@/lib/people";
import { IconSymbol } from "@/ui/IconSymbol";
import { Pill } from "@/ui/Pill";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";

type UserRowProps = { user: ShoeUser; onLeave: () => void };

/** A player with a pair of the model. */
export function UserRow({ user, onLeave }: UserRowProps) {
  const { username, nationality, skill_title, colorways = [] } = user;
  // A missing count becomes NaN, which is not above 1, so the row then mentions no pairs.
  const pairs = Number(user.matching_shoe_count);
  // With three pairs the facts end in "3 pairs"; with one pair the entry is false and is filtered
  // out, as is an absent title.
  const facts = [skill_title, pairs > 1 && `${fmtNum(pairs)} pairs`].filter(Boolean);
  return (
    <PersonRow
      wide
      person={username ? { ...user, id: undefined } : user}
      name={`${getCountryFlag(nationality)} ${authorName(username)}`.trim()}
      onLeave={onLeave}
      line={
        <>
          {facts.length > 0 && (
            <Txt kind="small" color="textMuted" numberOfLines={1}>
              {facts.join(" · ")}
            </Txt>
          )}
          {colorways.length > 0 && (
            <Txt kind="caption" color="textDim" numberOfLines={1}>
              {colorways.join(" · ")}
            </Txt>
          )}
        </>
      }
      right={
        <Row gap="s">
          {user.is_current_pair ? (
            <Pill color="emerald">● WEARING</Pill>
          ) : (
            !!user.has_active_pair && <Pill color="sky">OWNS</Pill>
          )}
          <IconSymbol name="chevron.right" size={18} color="textDim" />
        </Row>
      }
    />
  );
}
