/*
 * Draws the head of the options sheet: a picture, the kind of conversation, its title and, for a
 * direct one, the partner's skill title. Everything comes from the conversation record except the
 * squad's size, which may have to come from the squad query. While the conversation is null it is
 * drawn as a direct message.
 */
import { View } from "react-native";
import type { Conversation } from "@/api/records/messages";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { Avatar } from "@/ui/Avatar";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import type { Given } from "@/ui/themes";
import { usePageQuery } from "@/ui/usePageQuery";
import { getInitials } from "./labels";
import { squadQuery } from "./queries";
import { TintedBox } from "./TintedBox";

type OptionsHeadProps = { conversation: Conversation | null; chatAccent: Given };

const pictureSize = 52;

export function OptionsHead({ conversation, chatAccent }: OptionsHeadProps) {
  const isSquad = conversation?.kind === "squad";
  // `enabled` comes after the spread so that it wins. The hook has to run on every render, so for
  // a direct or unloaded conversation it is switched off instead of skipped, and the empty id is
  // never fetched.
  const squad = usePageQuery({ ...squadQuery(conversation?.id ?? ""), enabled: isSquad });
  // The record's own count comes first, and a 0 there is kept. If it is missing and the squad has
  // loaded 4 members, the line reads "SQUAD · 4 MEMBERS"; until they load it says 0.
  const members = conversation?.member_count ?? squad.data?.members.length ?? 0;
  // An empty title falls back too. The squad's initials are made from this result, so they are
  // never made from an empty title.
  const title = conversation?.title || (isSquad ? "Squad" : "Conversation");
  // Null for a squad, which keeps the skill title line out of its head.
  const partner = isSquad ? null : conversation?.partner;
  return (
    <Row gap="m">
      {!isSquad ? (
        <PlayerAvatar username={partner?.username} image={partner?.avatar} size={pictureSize} />
      ) : conversation.avatar ? (
        <Avatar square image={conversation.avatar} size={pictureSize} />
      ) : (
        <TintedBox color={chatAccent} size={pictureSize}>
          <Txt kind="heading">{getInitials(title)}</Txt>
        </TintedBox>
      )}
      <Column fill>
        <Row gap="xs">
          <View style={{ ...dot, backgroundColor: chatAccent }} />
          <Txt kind="eyebrow" color="textMuted" numberOfLines={1}>
            {isSquad ? `SQUAD · ${members} MEMBERS` : "DIRECT MESSAGE"}
          </Txt>
        </Row>
        <Txt kind="title" role="heading" numberOfLines={1}>
          {title}
        </Txt>
        {partner?.skill_title && (
          <Txt kind="small" color="textMuted" numberOfLines={1}>
            {partner.skill_title}
          </Txt>
        )}
      </Column>
    </Row>
  );
}

const dot = { width: 6, height: 6, borderRadius: radius.full };
