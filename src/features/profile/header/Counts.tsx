/*
 * Writes the player's counts in one wrapping line with dots between them, where a count that has a
 * tab opens it when pressed. The figures come from a query, and the words stand there before it
 * has answered.
 */
import { fmtNum } from "@/lib/figures";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import type { ProfileHead } from "../profilePage";
import { countsQuery } from "../queries";

export function Counts({ player, openTab }: Pick<ProfileHead, "player" | "openTab">) {
  const { data: counts } = usePageQuery(countsQuery(player.id));
  // Followers and following share one tab. Pumps have no opener, so their role is "none", and they
  // appear only if the answer has the field. The check on counts must come first, since "in"
  // throws on undefined.
  const parts: readonly (readonly [figure: unknown, word: string, open?: () => void])[] = [
    [counts?.posts_count, "posts", () => openTab("posts")],
    [counts?.followers_count, "followers", () => openTab("followers")],
    [counts?.following_count, "following", () => openTab("followers")],
    ...(counts && "total_pumps" in counts ? [[counts.total_pumps, "pumps"] as const] : []),
  ];
  return (
    <Row gap="xs" wrap>
      {parts.map(([figure, word, open], index) => (
        <Row key={word} gap="xs">
          <Press role={open ? "button" : "none"} hitSlop={{ top: 12, bottom: 12 }} onPress={open}>
            <Txt kind="small" color="textMuted">
              <Txt kind="small" weight="800" tabular>
                {fmtNum(figure)}
              </Txt>
              {` ${word}`}
            </Txt>
          </Press>
          {index < parts.length - 1 && (
            <Txt kind="small" color="textDim" aria-hidden>
              ·
            </Txt>
          )}
        </Row>
      ))}
    </Row>
  );
}
