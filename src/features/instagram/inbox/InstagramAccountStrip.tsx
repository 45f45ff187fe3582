/*
 * Shows whose inbox this is: picture, name and the state of the webhook, with buttons to manage
 * and to disconnect. It only reads the status it is given and hands both presses to the parent.
 */
import type { InstagramStatus } from "@/api/records/instagram";
import { Button } from "@/ui/Button";
import { Dot } from "@/ui/Dot";
import { IconButton } from "@/ui/IconButton";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { InstagramAvatar } from "../conversation/InstagramAvatar";
import { accountLabel } from "./rules";

type InstagramAccountStripProps = {
  status: InstagramStatus;
  onOpenSettings: () => void;
  onDisconnect: () => void;
};

/** The connected account, and whether its messages arrive by themselves. */
export function InstagramAccountStrip(props: InstagramAccountStripProps) {
  const { status, onOpenSettings, onDisconnect } = props;
  const label = accountLabel(status);
  // A missing or null flag counts as not subscribed, so the strip claims a live connection only on
  // a clear yes. The caption and the dot both follow this one value and can't disagree. A
  // last_error doesn't change it; the inbox shows that in the banner below.
  const isLive = !!status.webhook_subscribed;
  return (
    <Row gap="s">
      <InstagramAvatar
        profilePictureUrl={status.account?.profile_picture_url}
        label={label}
        size={28}
      />
      <Column fill>
        <Txt kind="label" weight="700" numberOfLines={1}>
          {label}
        </Txt>
        <Txt kind="caption" color="textMuted" numberOfLines={2}>
          {isLive ? "Live webhook connected" : "Webhook needs attention"}
        </Txt>
      </Column>
      <Dot color={isLive ? "accent" : "danger"} />
      <Button
        variant="text"
        icon="gearshape.fill"
        label="Manage"
        accessibilityLabel="Manage Instagram settings"
        onPress={onOpenSettings}
      />
      <IconButton
        icon="ellipsis"
        label="Disconnect Instagram"
        size={18}
        box={28}
        color="textMuted"
        onPress={onDisconnect}
      />
    </Row>
  );
}
