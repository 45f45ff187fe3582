import { StyleSheet, View } from "react-native";
import type { PlanDayEntry } from "@/api/records/trainingPlans";
import { fmtDay, prettyServerTime, sessionMeta, toneColor } from "@/kit/plan/vocabulary";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { markOf, thin } from "@/ui/colors";
import { Pill } from "@/ui/Pill";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { typeName } from "../day/day";
import { CardHead } from "./CardHead";
import type { PlanToday } from "./today";
import { actualLine, setListLine, statusTag, todaysAction } from "./words";

/** What the plan asks for today, and how it is going. */
export function TodayCard({ today: { day, entry, isOld } }: { today: PlanToday }) {
  if (entry?.type) return <SessionCard entry={entry} />;
  if (!entry && !isOld) return null;
  return (
    <Card eyebrow="TODAY">
      <Txt>{entry ? "Nothing planned today." : `${fmtDay(day)} hasn’t loaded yet.`}</Txt>
      {entry?.actual && <Played actual={entry.actual} />}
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
  const { day, type, skipped, text, note, swapped_from, actual, charts, booking } = entry;
  const { label, icon, color, blurb } = sessionMeta(type);
  const { ink, tint } = markOf(theme, color);
  const tag = statusTag(entry);
  return (
    <Press role="none" onPress={() => openPath(links.planDay(day))}>
      <Card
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
          {tag && (
            <View {...described(tag.words)}>
              <Pill color={toneColor(tag.tone, "textDim")}>{tag.text}</Pill>
            </View>
          )}
        </CardHead>
        <Row gap="m" align="flex-start">
          <Txt kind="display" aria-hidden>
            {icon}
          </Txt>
          <Column fill gap="xxs">
            <Txt kind="display" color={ink}>
              {skipped ? `${label} · skipped` : label}
            </Txt>
            {!!text && <Txt>{text}</Txt>}
            {!!note && <Note text={note} />}
            {!!swapped_from && <Note text={`Swapped from ${typeName(swapped_from)}`} />}
            <Txt kind="small" color="textMuted">
              {blurb}
            </Txt>
          </Column>
        </Row>
        {actual && <Played actual={actual} />}
        {!!charts?.length && (
          <Txt kind="small" color="textMuted">
            {setListLine(charts)}
          </Txt>
        )}
        <Row gap="s" wrap>
          <Txt kind="small" weight="700" style={styles.action}>
            {todaysAction(entry)}
          </Txt>
          {type !== "rest" && (
            <Button
              small
              role="link"
              variant={booking ? "outline" : "secondary"}
              label={
                booking
                  ? `Booked ${prettyServerTime(booking.starts_at)}–${prettyServerTime(booking.ends_at)}`
                  : "Book a cabinet"
              }
              onPress={() => openPath(links.bookingDay(day))}
            />
          )}
        </Row>
      </Card>
    </Press>
  );
}

const Note = ({ text }: { text: string }) => (
  <Txt kind="small" weight="700" color="accent">
    {text}
  </Txt>
);

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: { borderLeftWidth: 3 },
    // Looks like the button beside it, but a press on it is one on the card.
    action: {
      paddingHorizontal: space.m,
      paddingVertical: 6,
      borderRadius: radius.s,
      borderWidth: 1,
      borderColor: theme.borderStrong,
    },
  });
