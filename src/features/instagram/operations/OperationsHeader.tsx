/*
 * Shows who the connected account is, with buttons to sync it and to open the shared inbox. The
 * "Connected" mark is fixed text, so it holds only because the panel renders this header after
 * checking `status.connected`. Syncing itself happens in the caller; this component just reports
 * the press and shows `syncing`.
 */
import { useState } from "react";
import type { InstagramStatus } from "@/api/records/instagram";
import { Picture } from "@/platform/Picture";
import { Button } from "@/ui/Button";
import { Dot } from "@/ui/Dot";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { IconTile } from "./IconTile";

type OperationsHeaderProps = {
  status: InstagramStatus;
  syncing: boolean;
  onSync: () => void;
  onOpenInbox: () => void;
};

/** The account that is operated, and the way to its conversations. */
export function OperationsHeader({ status, syncing, onSync, onOpenInbox }: OperationsHeaderProps) {
  // A null account leaves all three undefined, which ends in the camera tile and the plain name
  // "Instagram". Otherwise the username goes before the display name.
  const { username, display_name, profile_picture_url: picture } = status.account ?? {};
  // Instagram's addresses stop working after a while.
  const [failed, setFailed] = useState<string>();
  // `failed` holds the address that did not load, not a flag. When a later status brings a
  // different address, the comparison no longer matches and the new picture is tried.
  return (
    <Column gap="m">
      <Row gap="m">
        {picture && picture !== failed ? (
          <Picture source={picture} onFail={() => setFailed(picture)} style={pictureStyle} />
        ) : (
          <IconTile icon="camera.fill" />
        )}
        <Column fill gap="xxs">
          <Row gap="s">
            <Txt kind="heading" numberOfLines={1} style={{ flexShrink: 1 }}>
              {username ? `@${username}` : display_name || "Instagram"}
            </Txt>
            <Dot color="success" />
            <Txt kind="small" weight="700" color="success">
              Connected
            </Txt>
          </Row>
          <Txt kind="small" color="textMuted" numberOfLines={2}>
            Instagram business · shared admin operations
          </Txt>
        </Column>
      </Row>
      <Row gap="s" wrap>
        <Button
          small
          variant="secondary"
          icon="arrow.triangle.2.circlepath"
          label="Sync"
          busy={syncing}
          onPress={onSync}
        />
        <Button small icon="message.fill" label="Open shared inbox" onPress={onOpenInbox} />
      </Row>
    </Column>
  );
}

/**
 * The same 42 as IconTile, which stands in when there is no picture.
 */
const pictureStyle = { width: 42, height: 42, borderRadius: radius.m };
