/*
 * Tells a day-pass buyer at which times the cabinets are already held on the chosen day. The day's
 * record is turned into rows by dayRows and shown as time, cabinet and holder, or as a sentence
 * when there are none. A missing venue or an unreadable day gives the same words as a failed read,
 * and the link to the full day stands below in each case.
 */
import { StyleSheet } from "react-native";
import { bookingDefaults } from "@/kit/venue/bookings";
import { utcMidnight } from "@/lib/time/days";
import { ukRange } from "@/lib/time/venueClock";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { Card } from "@/ui/Card";
import { colorOf } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { QueryView } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { dayRows } from "./day";
import { bookingDayQuery } from "./queries";

type DayBookingsNoticeProps = { venueSlug: string; day: string };

/**
 * Shared by the failed read and by a venue or day that can't be asked for, so both read alike.
 */
const failed = "Could not load the bookings for this day.";

/** For whoever buys a day pass: when members hold the cabinets on that day. */
export function DayBookingsNotice({ venueSlug, day }: DayBookingsNoticeProps) {
  const { theme } = useTheme();
  const { user } = useAuth();
  // Stands before the check of venue and day, because a hook can't be called conditionally. Its
  // result is drawn only when both are usable. Without a signed-in user the id is undefined.
  const query = usePageQuery(bookingDayQuery(venueSlug, day, user?.id));
  const accent = colorOf(theme, "accent");
  return (
    <Card small>
      <Row gap="s" align="flex-start">
        <IconSymbol name="info.circle" size={20} color={accent} />
        <Txt kind="label" style={styles.title}>
          Either cabinet is yours, around the bookings
        </Txt>
      </Row>
      <Txt kind="small" color="textMuted">
        A day pass covers both cabinets, first come first served. Members can hold a cabinet for up
        to 90 minutes; a held cabinet is theirs for that time, so play the other one and plan around
        the times below.
      </Txt>
      {!venueSlug || utcMidnight(day) === undefined ? (
        <Txt kind="small" color="danger">
          {failed}
        </Txt>
      ) : (
        <QueryView
          query={query}
          errorText={failed}
          plainError
          loading={
            <Txt kind="small" color="textDim">
              Checking the day…
            </Txt>
          }
        >
          {(record) => {
            const rows = dayRows(record);
            // The venue's own limit comes first and the default fills in when the answer has none.
            // `??` keeps a limit of 0, which `||` would replace.
            const days = record.window?.advance_days ?? bookingDefaults.advance_days;
            // A length of 0 is falsy, so a day without bookings gets the sentence and not an empty
            // column.
            return rows.length ? (
              <Column gap="xs">
                {rows.map(({ key, start, end, cabinet, who }) => (
                  <Row key={key} gap="s">
                    <Txt kind="small" weight="700" tabular>
                      {ukRange(start, end)}
                    </Txt>
                    <Txt kind="small">{cabinet}</Txt>
                    <Txt kind="small" color="textMuted" numberOfLines={1} style={styles.title}>
                      {who}
                    </Txt>
                  </Row>
                ))}
              </Column>
            ) : (
              <Txt kind="small" color="textMuted">
                {`Nothing is booked on this day yet. Bookings can be made up to ${days} days ahead, so check again on the day.`}
              </Txt>
            );
          }}
        </QueryView>
      )}
      <Press
        role="link"
        label="See the full day at the dojo"
        onPress={() => openPath(links.bookingDay(day))}
        style={styles.link}
      >
        <Txt kind="small" weight="700" color="accent">
          See the full day
        </Txt>
        <IconSymbol name="chevron.right" size={14} color={accent} />
      </Press>
    </Card>
  );
}

/**
 * The link is at least touchSize high, more than its small text needs. The negative margin gives
 * 12 points above and 12 below back to the layout while the area to touch keeps its height.
 * `title` also serves the holder's name in each row, which takes the width left over and is cut to
 * one line.
 */
const styles = StyleSheet.create({
  title: { flex: 1 },
  link: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    minHeight: touchSize,
    // The card's own distances are enough for the eye.
    marginVertical: -12,
  },
});
