/*
 * Offers what a user can do with someone else's profile: follow, write a message, choose
 * notifications and open the menu of further options. Two queries supply the follow status and the
 * notification settings, and each has its own failure notice. Follow, message and settings each go
 * through a write hook for this player. The bell only opens or closes the card; the card itself
 * appears once it is open and the settings have loaded.
 */
import { useState } from "react";
import type { PlayerProfile } from "@/api/records/profile";
import { ContentMenuButton } from "@/kit/moderation/ContentMenuButton";
import { excerptOf } from "@/kit/moderation/reportTarget";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { IconButton } from "@/ui/IconButton";
import { LoadFailure } from "@/ui/QueryView";
import { Row } from "@/ui/Row";
import { SwitchRow } from "@/ui/SwitchRow";
import { space } from "@/ui/scale";
import { usePageQuery } from "@/ui/usePageQuery";
import { useIsWriting } from "@/ui/useWrite";
import { followStatusQuery, useFollow } from "../follow";
import { notificationSettingsQuery, useNotificationSetting, useOpenConversation } from "./queries";

/**
 * Pairs a settings field with its label. The field is used twice, to read the switch's state and
 * as the key of the change that is sent, so it must match the service's name. "as const" keeps the
 * names as literal types, which the lookup relies on.
 */
const settings = [
  ["notify_posts", "New posts"],
  ["notify_upscores", "Upscores"],
  ["notify_new_clears", "New clears"],
] as const;

export function OtherPlayerActions({ player }: { player: PlayerProfile }) {
  const { id, username, description } = player;
  const { user } = useAuth();
  // The user's id is passed along with the player's, as null when nobody is signed in, because the
  // answer depends on who asks.
  const status = usePageQuery(followStatusQuery(id, user?.id ?? null));
  const told = usePageQuery(notificationSettingsQuery(id));
  const { data: notifications } = told;
  const [settingsOpen, setSettingsOpen] = useState(false);
  const { write: follow } = useFollow();
  const isFollowing = useIsWriting("follow", id);
  const message = useOpenConversation(id);
  const setting = useNotificationSetting(id);
  // While the status is unknown this is false, so the button reads "Follow" and a press asks for
  // next: true.
  const following = !!status.data?.following;
  return (
    <>
      <Row gap="xs" wrap>
        <Button
          small
          variant={following ? "secondary" : "primary"}
          label={following ? "Following" : "Follow"}
          busy={isFollowing}
          onPress={() => follow({ player, next: !following })}
        />
        <Button
          small
          variant="secondary"
          icon="bubble.left.and.bubble.right.fill"
          label="Message"
          busy={message.isPending}
          onPress={message.open}
        />
        <IconButton
          filled
          icon="bell.fill"
          label="Notify me about this player"
          size={16}
          box={32}
          hitSlop={6}
          color={notifications?.subscribed ? "accent" : "textMuted"}
          expanded={settingsOpen && !!notifications}
          onPress={() => {
            // Opening does not depend on the data: if the settings are still missing, the card
            // appears by itself when they arrive. Until then the button is not announced as
            // expanded.
            setSettingsOpen(!settingsOpen);
            // The card waits for them, so after a failure a press asks again.
            if (!notifications) void told.refetch();
          }}
        />
        <ContentMenuButton
          size={18}
          hitSlop={{ top: space.s, right: space.s, bottom: space.s }}
          accessibilityLabel="More options for this profile"
          target={{
            type: "user",
            id,
            ownerId: id,
            ownerUsername: username || undefined,
            excerpt: excerptOf(description),
            source: "profile",
          }}
        />
      </Row>
      <LoadFailure query={status} text="Could not load whether you follow this player." />
      {settingsOpen && <LoadFailure query={told} text="Could not load your settings." />}
      {settingsOpen && notifications && (
        <Card title="Notify me about">
          {settings.map(([field, label]) => (
            <SwitchRow
              key={field}
              label={label}
              on={!!notifications[field]}
              onChange={(on) => setting.write({ [field]: on })}
            />
          ))}
        </Card>
      )}
    </>
  );
}
