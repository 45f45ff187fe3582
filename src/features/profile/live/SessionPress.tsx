/*
 * Wraps a session's card in a link to the session's room, for running and ended sessions alike.
 */
import type { LiveSession } from "@/api/records/live";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Press, type PressProps } from "@/ui/Press";

type SessionPressProps = Pick<PressProps, "label" | "children"> & {
  session: LiveSession | null | undefined;
};

/** Opens the session's room. */
export function SessionPress({ session, ...rest }: SessionPressProps) {
  // Without an id there is no press handler, so the card still shows but leads nowhere.
  const id = session?.id;
  return (
    <Press
      {...rest}
      role="link"
      dim={0.85}
      onPress={id ? () => openPath(links.live(id)) : undefined}
    />
  );
}
