/*
 * Heads the page of a day with a way back, the player's picture and name, and the day in words, to
 * which a check-in adds "at the dojo". An empty name reads "anonymous". The text column takes the
 * width that is left, and both of its lines are cut instead of wrapping.
 */
import type { PlayerDay } from "@/api/records/explore";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { goBack } from "@/shell/openPath";
import { IconButton } from "@/ui/IconButton";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useDayLabel } from "../useDayLabel";

export function DayHeader({ day: { username, avatar, day, checked_in } }: { day: PlayerDay }) {
  const label = useDayLabel(day);
  return (
    <Row gap="m">
      <IconButton
        icon="chevron.left"
        label="Back"
        size={18}
        box={36}
        filled
        onPress={() => goBack()}
      />
      <PlayerAvatar username={username} image={avatar} size={40} />
      <Column fill>
        <Txt kind="heading" weight="800" numberOfLines={1}>
          {username || "anonymous"}
        </Txt>
        <Txt kind="small" color="textMuted" numberOfLines={1}>
          {checked_in ? `${label} · at the dojo` : label}
        </Txt>
      </Column>
    </Row>
  );
}
