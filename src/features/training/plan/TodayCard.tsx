/*
 * Shows today's part of the plan, choosing by the entry: a full card for a session, a short one
 * for a day without a type, a plain link to the day, or nothing. The session card opens the day
 * wherever it is pressed, except on its button, which leads to the cabinet bookings. What the
 * lines say is decided in the words module, and when they appear is decided here.
 */
import { StyleSheet } from "react-native";
import type { PlanDayEntry } from "@/api/records/trainingPlans";
import { fmtDay, sessionMeta, typeName } from "@/kit/plan/vocabulary";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { markOf, thin } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { bookedTimes } from "../day/day";
import { SessionHead } from "../day/SessionHead";
import { StatusPill } from "../day/StatusPill";
import { CardHead } from "./CardHead";
import type { PlanToday } from "./today";
import { actualLine, setListLine, shownScore, todaysAction } from "./words";

/** What the plan asks for today, and how it is going. */
export function TodayCard({ today: { day, entry, isOther } }: { today: PlanToday }) {
  // A rest day has a type as well, so it gets the full card, just without the button for a
  // cabinet.
  if (entry?.type) return <SessionCard entry={entry} />;
  // Where the day isn't the one that the service calls today, a missing entry still leaves a way
  // to the day's page. Otherwise nothing is drawn.
  if (!entry) {
    return (
      isOther && (
        <Card eyebrow="TODAY" onPress={() => openPath(links.planDay(day))}>
          <Txt>{`Tap to see ${fmtDay(day)}.`}</Txt>
        </Card>
      )
    );
  }
  // A day without a session can still have been played on, and that is shown too.
  return (
    <Card eyebrow="TODAY">
      <Txt>Nothing planned today.</Txt>
      {entry.actual && <Played actual={entry.actual} />}
    </Card>
  );
}

const Played = ({ actual }: { actual: NonNullable<PlanDayEntry["actual"]> }) => (
  <Txt kind="small" color="textMuted">
    {actualLine(actual)}
  </Txt>
);

/** Opens the day; the cabinet's button stands in it with a press of its own. */
function SessionCard({ entry }: { entry: PlanDayEntry }) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  // The note, the swapped type and the number of charts are made booleans before they guard
  // anything below, since a bare empty string or 0 would be rendered outside a text.
  const { day, type, status, note, swapped_from, actual, charts, booking } = entry;
  const { color, blurb } = sessionMeta(type);
  // The ink draws the left edge in full and the other edges at half strength; the tint fades out
  // over the card.
  const { ink, tint } = markOf(theme, color);
  // With the role "none" the card doesn't present itself as one single control, which could hide
  // the button inside it from a screen reader.
  return (
    <Card
      role="none"
      onPress={() => openPath(links.planDay(day))}
      style={[
        styles.card,
        {
          borderColor: thin(ink, 0.5),
          borderLeftColor: ink,
          backgroundImage: `linear-gradient(${tint}, transparent)`,
        },
      ]}
    >
      <CardHead eyebrow={`TODAY · ${fmtDay(day).toUpperCase()}`}>
        <StatusPill status={status} score={shownScore(entry)} />
      </CardHead>
      <SessionHead session={entry} nameKind="display">
        {!!note && <Note text={note} />}
        {!!swapped_from && <Note text={`Swapped from ${typeName(swapped_from)}`} />}
        <Txt kind="small" color="textMuted">
          {blurb}
        </Txt>
      </SessionHead>
      {actual && <Played actual={actual} />}
      {!!charts?.length && (
        <Txt kind="small" color="textMuted">
          {setListLine(charts)}
        </Txt>
      )}
      <Row gap="s" align="stretch" wrap>
        <Txt kind="small" weight="700" style={styles.action}>
          {todaysAction(entry)}
        </Txt>
        {type !== "rest" && (
          <Button
            small
            role="link"
            variant={booking ? "outline" : "secondary"}
            label={booking ? bookedTimes(booking) : "Book a cabinet"}
            onPress={() => openPath(links.bookingDay(day))}
          />
        )}
      </Row>
    </Card>
  );
}

const Note = ({ text }: { text: string }) => (
  <Txt kind="small" weight="700" color="accent">
    {text}
  </Txt>
);

/**
 * Holds what depends on the theme alone; the colours of the session's type are added where the
 * card is drawn.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: { borderLeftWidth: 3 },
    // Looks like the button beside it, but a press on it is one on the card.
    action: {
      paddingHorizontal: space.m,
      paddingVertical: space.s,
      borderRadius: radius.s,
      borderWidth: 1,
      borderColor: theme.borderStrong,
    },
  });
