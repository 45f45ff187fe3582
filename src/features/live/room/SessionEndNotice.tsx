/*
 * Turns the progress of ending a session into one status card: working, failed with a retry, or
 * done with ways onward. The first two states return early, so the code after them deals with a
 * session that has ended.
 */
import type { Id } from "@/api/address";
import { links } from "@/shell/links";
import { openPath, returnTo } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { unconfirmed } from "./room";
import { StatusCard } from "./StatusCard";

/**
 * Which props count depends on the state: isSlow while ending, isUnconfirmed and onRetry after an
 * error, and isHost, hasVideo and recapPostId once ended.
 */
type SessionEndNoticeProps = {
  state: "ending" | "ended" | "error";
  isSlow: boolean;
  /** The room could not be read after the failure. */
  isUnconfirmed: boolean;
  isHost: boolean;
  hasVideo: boolean;
  recapPostId: Id | null | undefined;
  onRetry: () => void;
};

/** What has become of the end of a session. */
export function SessionEndNotice(props: SessionEndNoticeProps) {
  const { state, isHost, recapPostId } = props;
  if (state === "ending") {
    return (
      <StatusCard
        tone="working"
        title="Ending session"
        detail={
          props.isSlow
            ? "Still syncing final plays and building your recap. Keep this screen open."
            : "Saving final plays, closing the room, and building your recap…"
        }
      />
    );
  }
  // The detail claims that the room was checked only if it could be read after the failure;
  // otherwise the shared unconfirmed text stands in.
  if (state === "error") {
    return (
      <StatusCard
        tone="error"
        title="Session is still live"
        detail={
          props.isUnconfirmed
            ? unconfirmed
            : "We checked the room and it has not ended. Nothing was lost."
        }
      >
        <Button variant="danger" label="Try again" onPress={props.onRetry} />
      </StatusCard>
    );
  }
  // The host is told about their own room, while anyone else, such as an admin who closed it, gets
  // neutral words.
  const recap = isHost
    ? "Your room is closed and the recap is ready."
    : "The room is closed. Explore the recap below.";
  // The leading space is needed because this is appended straight to the sentence before it.
  const video = " Your YouTube broadcast is managed separately.";
  // Without a recap id the first button is left out and the way back to the list remains. The
  // double negation keeps a falsy id from being passed on as a child itself.
  return (
    <StatusCard tone="success" title="Session ended" detail={recap + (props.hasVideo ? video : "")}>
      {!!recapPostId && (
        <Button role="link" label="View recap" onPress={() => openPath(links.post(recapPostId))} />
      )}
      <Button
        role="link"
        variant="secondary"
        label="Back to Live"
        onPress={() => returnTo(links.liveSessions())}
      />
    </StatusCard>
  );
}
