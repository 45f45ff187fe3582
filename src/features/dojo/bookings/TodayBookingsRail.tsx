/*
 * Shows today's bookings and blocks of one venue as a row of cards, or a single card when there
 * are none. The day's query is read again every minute, and the items are worked out from its data
 * and the ticking clock on each render, so a card can change its state between two answers. Each
 * card takes its colours and its state line from the item's kind and state. The section's button
 * and all cards open the same day.
 */
import { StyleSheet } from "react-native";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { ukClock, ukRange, ukTodayKey } from "@/lib/time/venueClock";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { Card } from "@/ui/Card";
import { inks } from "@/ui/colors";
import { InTurn } from "@/ui/InTurn";
import { Rail } from "@/ui/Rail";
import { Column, Row } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useNow } from "@/ui/ticker";
import { useDay } from "@/ui/useDay";
import { usePageQuery } from "@/ui/usePageQuery";
import { holderName, type RailItem, railItems } from "./day";
import { bookingDayQuery } from "./queries";

/** Who holds a cabinet today, who is on now and who is next. All of it leads to the day. */
export function TodayBookingsRail({ venueSlug }: { venueSlug: string }) {
  const { user } = useAuth();
  // The venue's day in London, not that of the device. It is part of the query, so at a change of
  // day the rail asks for the new one.
  const today = useDay(ukTodayKey);
  const now = useNow();
  // The member's id goes into the query, as the answer marks which bookings are one's own.
  const { data } = usePageQuery({
    ...bookingDayQuery(venueSlug, today, user?.id),
    refetchInterval: 60_000,
  });
  // Nothing is drawn until there is data, so the empty card can't claim a free day before the
  // answer is in. The hooks stand above this return because they must run on every render.
  if (!data) return null;
  const items = railItems(data, now);
  const open = () => openPath(links.bookingDay(today));
  // Counts bookings that are on or still to come; blocks and finished ones are left out. One now,
  // one next, one later, one done and a block give 3.
  const due = items.filter(({ kind, state }) => kind === "booking" && state !== "done").length;
  return (
    <Section
      title={`TODAY'S BOOKINGS${due > 0 ? ` · ${due}` : ""}`}
      more={{ label: "Book a cabinet", spoken: "Open cabinet bookings", onPress: open }}
    >
      {items.length ? (
        <Rail>
          <InTurn first={4}>
            {items.map((item) => (
              <RailCard key={`${item.kind} ${item.key}`} item={item} onPress={open} />
            ))}
          </InTurn>
        </Rail>
      ) : (
        <Card small role="link" onPress={open}>
          <Txt weight="700">Nothing booked today</Txt>
          <Txt kind="small" color="textMuted">
            Both cabinets are walk-in. Members can hold one for 90 minutes.
          </Txt>
        </Card>
      )}
    </Section>
  );
}

/**
 * States without an entry get no colour here, and the card falls back to its theme colours.
 */
const stateColors: Partial<Record<RailItem["state"], keyof typeof inks>> = {
  now: "emerald",
  next: "amber",
};

/**
 * Blocks are handled first, with wording of their own. The empty text for `next` completes the
 * lookup, so that indexing it with any state yields a string.
 */
function stateLine({ kind, state, start }: RailItem) {
  if (kind === "block") return { now: "Now", done: "Over", later: "Blocked", next: "" }[state];
  const clock = ukClock(start);
  return { now: "On now", next: `Next · ${clock}`, done: "Done", later: clock }[state];
}

/**
 * The left stripe is chosen in order: one's own booking, then the state, then the kind. One's own
 * booking that is on now has the accent stripe, while its state line keeps the emerald colour.
 */
function RailCard({ item, onPress }: { item: RailItem; onPress: () => void }) {
  const { theme } = useTheme();
  const isMine = item.kind === "booking" && !!item.booking.mine;
  const color = item.kind === "booking" ? stateColors[item.state] : undefined;
  const stripe = isMine
    ? theme.accent
    : color
      ? inks[color]
      : theme[item.kind === "block" ? "textDim" : "border"];
  return (
    <Card
      small
      role="link"
      onPress={onPress}
      style={[
        styles.card,
        isMine && { borderColor: theme.accent },
        { borderLeftColor: stripe },
        item.kind === "block" && { backgroundColor: theme.surfaceMuted },
        item.state === "done" && styles.done,
      ]}
    >
      <Row gap="s" style={styles.who}>
        {item.kind === "booking" && (
          <PlayerAvatar
            size={26}
            image={item.booking.user?.avatar}
            username={item.booking.user?.username}
          />
        )}
        <Txt kind="label" numberOfLines={1} style={styles.name}>
          {item.kind === "block" ? item.block.reason || "Blocked" : holderName(item.booking)}
        </Txt>
      </Row>
      <Column gap="xxs">
        <Txt kind="small" tabular>
          {ukRange(item.start, item.end)}
        </Txt>
        <Txt kind="small" color="textMuted" numberOfLines={1}>
          {item.cabinet}
        </Txt>
      </Column>
      <Txt kind="eyebrow" color={color ?? "textDim"} style={styles.state}>
        {stateLine(item)}
      </Txt>
    </Card>
  );
}

/**
 * `who` is at least 26 high, the size of the avatar, so the times on a block's card, which has no
 * avatar, line up with those on its neighbours.
 */
const styles = StyleSheet.create({
  card: { width: 176, borderLeftWidth: 4 },
  done: { opacity: 0.55 },
  who: { minHeight: 26 },
  name: { flex: 1 },
  state: { textTransform: "uppercase" },
});
