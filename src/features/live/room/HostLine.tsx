/*
 * Lays out one line with the host's avatar, name and, if there is one, skill title, followed by
 * whatever the caller adds as children, such as a co-host count.
 */
import type { ReactNode } from "react";
import type { LiveHost } from "@/api/records/live";
import { authorName } from "@/kit/people/authorName";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";

type HostLineProps = { host: LiveHost | null | undefined; size: number; children?: ReactNode };

/** Whose session it is. */
export function HostLine({ host, size, children }: HostLineProps) {
  // A missing host still gives a line, with undefined passed on for name and picture. The `!!`
  // turns an empty skill title into false, so no bare string ends up inside the `Column`.
  return (
    <Row gap="s">
      <PlayerAvatar username={host?.username} image={host?.avatar} size={size} />
      <Column fill>
        <Txt kind="label" weight="700" numberOfLines={1}>
          {authorName(host?.username)}
        </Txt>
        {!!host?.skill_title && (
          <Txt kind="caption" color="textMuted" numberOfLines={1}>
            {host.skill_title}
          </Txt>
        )}
      </Column>
      {children}
    </Row>
  );
}
