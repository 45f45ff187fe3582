/*
 * Shows the other person of a direct conversation and the actions that concern them: opening their
 * profile, leaving a stomp, reporting the chat and blocking or unblocking. The actions other than
 * the profile close the sheet themselves before they start, while the profile row leaves closing
 * to `onOpen`. Reporting and blocking need both a conversation and a partner id, so they appear
 * only once both are known.
 */
import type { ReactNode } from "react";
import type { Conversation } from "@/api/records/messages";
import { StompPumpIcon } from "@/kit/comments/StompPumpIcon";
import { useModeration } from "@/kit/moderation/ModerationProvider";
import { authorName } from "@/kit/people/authorName";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { links } from "@/shell/links";
import type { Color } from "@/ui/colors";
import { confirmAction } from "@/ui/dialogs";
import { SettingsCard } from "@/ui/SettingsCard";
import { SettingsRow } from "@/ui/SettingsRow";
import { touchSize } from "@/ui/scale";
import { useTheme } from "@/ui/theme";
import type { Given } from "@/ui/themes";
import { TintedBox } from "./TintedBox";
import { TintedIcon } from "./TintedIcon";

type InfoPaneProps = {
  /**
   * Null is allowed: the rows then fall back to general wording, and the profile row can't be
   * pressed.
   */
  conversation: Conversation | null;
  chatAccent: Given;
  onStomp: () => void;
  /** Closes the sheet, which would cover a question. */
  onClose: () => void;
  /** Closes the sheet and opens a page. */
  onOpen: (path: string) => void;
};

/** What can be done about the other person of a direct conversation. */
export function InfoPane({ conversation, chatAccent, onStomp, onClose, onOpen }: InfoPaneProps) {
  const { theme } = useTheme();
  const partner = conversation?.partner;
  // Held in a const so that the check for a missing id still counts inside the press handler.
  // Without an id the profile row gets no handler at all, and the safety rows are left out.
  const partnerId = partner?.user_id;
  return (
    <>
      <InfoRow
        picture={
          <PlayerAvatar username={partner?.username} image={partner?.avatar} size={touchSize} />
        }
        title={authorName(partner?.username || conversation?.title, "player")}
        line={partner?.skill_title || "View profile"}
        onPress={partnerId ? () => onOpen(links.profile({ id: partnerId })) : undefined}
      />
      <InfoRow
        picture={
          <TintedBox color={chatAccent}>
            <StompPumpIcon filled size={20} color={theme.accent} />
          </TintedBox>
        }
        title="Leave a stomp"
        line="Drops a stomp in the thread. They owe you one back before you can stomp again."
        onPress={() => {
          // The sheet goes first, so that the stomp lands in a thread the viewer can see.
          onClose();
          onStomp();
        }}
      />
      {conversation && partnerId && (
        <SafetyRows
          conversationId={conversation.id}
          partnerId={partnerId}
          username={partner?.username ?? ""}
          chatAccent={chatAccent}
          onClose={onClose}
        />
      )}
    </>
  );
}

type SafetyRowsProps = Pick<InfoPaneProps, "chatAccent" | "onClose"> & {
  conversationId: string;
  partnerId: string;
  username: string;
};

/**
 * Split from InfoPane so that `partnerId` is a plain string here, and the moderation calls need no
 * check for a missing partner.
 */
function SafetyRows(props: SafetyRowsProps) {
  const { conversationId, partnerId, username, chatAccent, onClose } = props;
  const { openReport, hasBlocked, block, unblock } = useModeration();
  // Read on each render. It decides both the title of the last row and what its press does, so the
  // two agree.
  const isBlocked = hasBlocked(partnerId);

  // Unblocking waits for a yes to this question. The promise is dropped with `void`, so nothing
  // here waits for the result.
  const askToUnblock = () =>
    confirmAction(
      `Unblock ${authorName(username)}?`,
      "You will start seeing each other again.",
      () => void unblock(partnerId),
      { confirmLabel: "Unblock" },
    );

  return (
    <>
      <InfoRow
        picture={<TintedIcon icon="flag.fill" color={chatAccent} />}
        title="Report conversation"
        line="Flag this chat to the moderation team. They won’t know it was you."
        onPress={() => {
          onClose();
          // `ownerId` and `ownerUsername` name the partner, while `id` is the conversation's. The
          // username may be empty, as InfoPane passes "" when the partner has none.
          openReport({
            type: "conversation",
            id: conversationId,
            ownerId: partnerId,
            ownerUsername: username,
            source: "conversation-options",
          });
        }}
      />
      <InfoRow
        picture={<TintedIcon icon="nosign" color="danger" />}
        title={`${isBlocked ? "Unblock" : "Block"} ${authorName(username)}`}
        color="danger"
        line="Hides their messages and posts, and stops either of you contacting the other."
        onPress={() => {
          // Closed before either branch, because the unblock question would otherwise open beneath
          // the sheet. Unblocking goes through that question, while blocking calls `block`
          // straight away.
          onClose();
          if (isBlocked) askToUnblock();
          else void block(partnerId, username);
        }}
      />
    </>
  );
}

type InfoRowProps = {
  picture: ReactNode;
  title: string;
  color?: Color;
  line: string;
  /**
   * Left out for a row that has nothing to open.
   */
  onPress?: () => void;
};

/**
 * Renames `title` and `line` to the label and hint that SettingsRow takes. The picture, color and
 * press handler pass through in `rest`, so a prop added to InfoRowProps reaches SettingsRow too.
 */
const InfoRow = ({ title, line, ...rest }: InfoRowProps) => (
  <SettingsCard>
    <SettingsRow {...rest} label={title} hint={line} />
  </SettingsCard>
);
