/*
 * Shows whether a video channel is linked, and lets the player connect or disconnect one. The
 * status comes from a query, and two writes change it. Starting either write clears what was told
 * before; its result then ends up in one line of feedback. That line belongs to the section and
 * not to a card, so it survives the switch between the linked and the unlinked card.
 */
import { useState } from "react";
import type { YoutubeStatus } from "@/api/records/youtube";
import { channelQuery } from "@/kit/live/channelQuery";
import { errorText } from "@/lib/errors";
import { Avatar } from "@/ui/Avatar";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { confirmAction } from "@/ui/dialogs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { radius } from "@/ui/scale";
import { LoadingState, Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { timeOrNever } from "../timeOrNever";
import type { Outcome } from "./connection";
import { useConnectChannel, useDisconnectChannel } from "./queries";

/** Links the player's video channel. Hidden where the service can't link any. */
export function YoutubeLinkSection() {
  const { data: status, isLoading, isFetched } = usePageQuery(channelQuery);
  const [outcome, setOutcome] = useState<Outcome>();
  const connect = useConnectChannel();
  const disconnect = useDisconnectChannel();

  // The placeholder stands until the first read has ended. If that read fails, there is no status,
  // and the section is hidden by the next check.
  if (isLoading && !isFetched) {
    return (
      <Section title="YOUTUBE">
        <Card style={{ minHeight: 164 }}>
          <LoadingState />
        </Card>
      </Section>
    );
  }
  if (!status?.configured) return null;

  // Clears both writes, not just the one about to start. Otherwise an old connection error would
  // show beside a later disconnection.
  const begin = () => {
    setOutcome(undefined);
    connect.forgetError();
    disconnect.forgetError();
  };
  const startConnect = () => {
    begin();
    // The answer brings its own outcome, while disconnecting sets a fixed text.
    connect.write(undefined, (answer) => setOutcome(answer.outcome));
  };
  const startDisconnect = () => {
    begin();
    disconnect.write(undefined, () =>
      setOutcome({ tone: "success", text: "YouTube channel disconnected." }),
    );
  };
  // The write starts from the dialog's confirmation, so closing the question leaves the channel
  // and the last feedback as they are.
  const askDisconnect = () =>
    confirmAction(
      "Disconnect YouTube channel?",
      "Tavoro will no longer be able to attach your replays or stream metadata. You can reconnect at any time.",
      startDisconnect,
      { confirmLabel: "Disconnect", destructive: true },
    );

  // Without a connection error the left side is empty and `??` moves on to the disconnection.
  const failure =
    (connect.error && errorText(connect.error, "Failed to start YouTube connection")) ??
    (disconnect.error && errorText(disconnect.error, "Failed to disconnect"));
  // An outcome wins over an error. `as const` keeps the tone a literal, as `Notice` gets it by
  // spreading.
  const feedback = outcome ?? (failure ? { tone: "error" as const, text: failure } : undefined);
  const line = feedback && <Notice {...feedback} />;

  return (
    <Section title="YOUTUBE">
      {status.linked ? (
        <Card>
          <Channel {...status} />
          {line}
          <Button
            label="Disconnect YouTube"
            variant="dangerText"
            busy={disconnect.isPending}
            onPress={askDisconnect}
          />
        </Card>
      ) : (
        <Card
          title="Connect your YouTube channel"
          description="Linking your channel lets Tavoro attach your replays to score posts and pull stream metadata for live sessions."
        >
          <Button label="Connect YouTube" busy={connect.isPending} onPress={startConnect} />
          {line}
        </Card>
      )}
    </Section>
  );
}

/**
 * Shared by the picture and its substitute, so the row looks the same size with either.
 */
const pictureSize = 48;

/**
 * An empty title falls back like a missing one. `last_error` comes with the status, so it can show
 * next to the feedback of a write and isn't cleared by starting one.
 */
function Channel({ channel_title, channel_thumbnail_url, updated_at, last_error }: YoutubeStatus) {
  const { theme } = useTheme();
  return (
    <>
      <Row gap="m">
        {channel_thumbnail_url ? (
          <Avatar image={channel_thumbnail_url} size={pictureSize} />
        ) : (
          <Row
            justify="center"
            style={{
              width: pictureSize,
              height: pictureSize,
              borderRadius: radius.full,
              backgroundColor: theme.surfaceMuted,
            }}
          >
            <IconSymbol name="play.rectangle.fill" size={24} color="#ff0000" />
          </Row>
        )}
        <Column fill gap="xs" align="flex-start">
          <Txt kind="heading" numberOfLines={1}>
            {channel_title || "Connected channel"}
          </Txt>
          <Pill color="success">✓ LINKED</Pill>
        </Column>
      </Row>
      <Row gap="m" justify="space-between" wrap>
        <Txt kind="small" color="textMuted">
          Last updated
        </Txt>
        <Txt kind="small" weight="600">
          {timeOrNever(updated_at)}
        </Txt>
      </Row>
      {!!last_error && (
        <Txt kind="small" color="danger">
          {last_error}
        </Txt>
      )}
    </>
  );
}
