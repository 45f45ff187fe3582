/*
 * Tells a guest where they stand before the event and offers what is still open: a confirmed mark,
 * a directions video, the days they will come, and a reminder to sign. What appears follows from
 * standingIn(event), so a change shows once the event itself has changed. Picked days are written
 * from here through useEventDays, whereas playing and signing off go to the caller.
 */
import { StyleSheet } from "react-native";
import type { CommunityEvent, EventRequirement } from "@/api/records/events";
import { t } from "@/i18n/texts";
import { plural } from "@/lib/labels";
import { Button } from "@/ui/Button";
import { colorOf, markOf } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { PickButton } from "@/ui/PickButton";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useEventDays } from "../queries";
import { formatDayChip, pickedDays, standingIn } from "./event";

type OwnPlaceProps = {
  id: string;
  event: CommunityEvent;
  /**
   * Comes from the caller, which sends the answer; failures in saving days are this component's
   * own and get a separate line, so both can show at once.
   */
  answerError: unknown;
  onPlay: (video: EventRequirement) => void;
  onSignOff: () => void;
};

/** What matters to a guest until the day: the way, the days, and what is left to sign. */
export function OwnPlace({ id, event, answerError, onPlay, onSignOff }: OwnPlaceProps) {
  const { theme } = useTheme();
  const standing = standingIn(event);
  const { isGoing, isSignable, hasPlace, left } = standing;
  // Having a place counts as confirmed only where there is something to sign; elsewhere the mark
  // would tell the guest nothing.
  const isConfirmed = isSignable && hasPlace;
  // Held back from anyone who isn't going, even if the event has such a video.
  const directions = isGoing ? standing.directions : undefined;
  // Its isPending locks the picker during a save. Each save sends the full list of days, so a
  // second tap made before the event is up to date would start from the old list and drop the
  // first change.
  const days = useEventDays(id);
  const accent = colorOf(theme, "accent");
  // One mark supplies the strip's tint and the ink of the words on it. The strip shows only to a
  // going guest of a signable event who has no place yet, with left as the number of items to
  // sign.
  const amber = markOf(theme, "#FFB84D");
  return (
    <>
      {(isConfirmed || directions) && (
        <Row wrap gap="s">
          {isConfirmed && (
            <Row gap="xs" style={[styles.confirmed, { backgroundColor: theme.accentTint }]}>
              <IconSymbol name="checkmark.circle.fill" size={16} color={accent} />
              <Txt kind="eyebrow" color="accent">
                {t("events.confirmed")}
              </Txt>
            </Row>
          )}
          {directions && (
            <Button
              small
              variant="secondary"
              label={`🎬 ${t("events.directions")}`}
              accessibilityLabel={t("events.directions")}
              onPress={() => onPlay(directions)}
            />
          )}
        </Row>
      )}
      {standing.lastsDays && hasPlace && (
        <DaysPicker
          event={event}
          disabled={days.isPending}
          onChange={(chosen) => days.write(chosen)}
        />
      )}
      {!!answerError && <ErrorLine error={answerError} fallback="Failed to RSVP" />}
      {days.error && <ErrorLine error={days.error} fallback="Failed to save days" />}
      {isGoing && isSignable && !hasPlace && (
        <Row gap="m" style={[styles.strip, { backgroundColor: amber.tint }]}>
          <Txt kind="small" weight="600" color={amber.ink} style={styles.words}>
            ⚠ {plural(left, "item")} left to sign — you’re not confirmed yet.
          </Txt>
          <Button
            small
            variant="outline"
            color="#FFB84D"
            label={t("events.signOff")}
            onPress={onSignOff}
          />
        </Row>
      )}
    </>
  );
}

type DaysPickerProps = {
  event: CommunityEvent;
  disabled: boolean;
  onChange: (days: string[]) => void;
};

/**
 * Keeps no selection of its own: the chips show what the event says the viewer has picked, and a
 * tap only reports the list that should replace it.
 */
function DaysPicker({ event, disabled, onChange }: DaysPickerProps) {
  const { theme } = useTheme();
  // With nothing picked the list is empty, and the hint under the chips appears.
  const picked = pickedDays(event, event.viewer);
  return (
    <Column gap="s">
      <Txt kind="eyebrow" color="accent">
        {t("events.daysYoureComing")}
      </Txt>
      <Row wrap gap="s">
        {event.day_keys?.map((day) => {
          // A tap toggles the day and passes on a new list, leaving picked untouched. With the 1st
          // and 2nd picked, tapping the 2nd reports just the 1st, and tapping the 3rd reports all
          // three. An added day goes to the end, so the list is in order of tapping, not of date.
          const isPicked = picked.includes(day);
          return (
            <PickButton
              key={day}
              label={formatDayChip(day)}
              icon="checkmark"
              selected={isPicked}
              color={theme.accent}
              ink={theme.textOnAccent}
              disabled={disabled}
              onPress={() =>
                onChange(isPicked ? picked.filter((each) => each !== day) : [...picked, day])
              }
            />
          );
        })}
      </Row>
      {!picked.length && (
        <Txt kind="small" color="textMuted">
          {t("events.tapEveryDay")}
        </Txt>
      )}
    </Column>
  );
}

/**
 * The words take the width that the sign-off button leaves and wrap within it.
 */
const styles = StyleSheet.create({
  confirmed: {
    minHeight: 32,
    paddingHorizontal: space.m,
    borderRadius: radius.s,
  },
  strip: { padding: space.m, borderRadius: radius.m },
  words: { flex: 1 },
});
