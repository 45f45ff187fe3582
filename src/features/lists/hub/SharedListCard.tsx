/*
 * Shows a list shared by somebody else as a single row that opens it, with the owner's picture and
 * name and the numbers of members and charts. Unlike the card of an own list it has no buttons, so
 * the whole row can be the link.
 */
import type { SharedList } from "@/api/records/lists";
import { authorName } from "@/kit/people/authorName";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { plural } from "@/lib/labels";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { ItemRow } from "@/ui/ItemRow";
import { Row } from "@/ui/Row";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";

/** A list of somebody else, which its members work through together. */
export function SharedListCard({ summary }: { summary: SharedList }) {
  // The owner may be null, as for a list without a known author; the optional chaining below then
  // passes undefined on to authorName and the avatar.
  const { id, name, owner, memberCount, itemCount } = summary;
  const ownerName = authorName(owner?.username);
  // Used twice below, in the visible line and in the spoken one. With 2 members and 1 chart the
  // eye gets "2 · 1 chart" next to an icon, while the description names the members in words,
  // since the bare number means nothing when read out.
  const charts = plural(itemCount, "chart");
  return (
    <Card padded={false}>
      <ItemRow
        wide
        role="link"
        onPress={() => openPath(links.sharedList(id))}
        picture={<PlayerAvatar username={owner?.username} image={owner?.avatar} size={40} />}
        title={name || "Shared list"}
        titleKind="heading"
        line={
          <Row wrap gap="xs">
            <Txt kind="small" weight="700" color="accent" numberOfLines={1}>
              {ownerName}
            </Txt>
            <Row gap="xs">
              <Txt kind="small" color="textDim">
                ·
              </Txt>
              <IconSymbol name="person.2.fill" size={14} color="textMuted" />
              <Txt
                {...described(`${plural(memberCount, "member")}, ${charts}`)}
                kind="small"
                color="textMuted"
                tabular
              >
                {`${memberCount ?? 0} · ${charts}`}
              </Txt>
            </Row>
          </Row>
        }
        right={<IconSymbol name="chevron.right" size={18} color="textDim" />}
      />
    </Card>
  );
}
