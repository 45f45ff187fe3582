/*
 * Draws the top of an event's page: cover, title, a card of facts with the host and the viewer's
 * actions, and the way to a tournament. Each fact goes through Fact, which lines up an icon with
 * its text, and Place and countsLine supply the ones that depend on optional fields. An answer
 * isn't kept here: RsvpButton reports it through onAnswer, and the new status comes back with the
 * event.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { RsvpStatus } from "@/api/groups/events";
import type { CommunityEvent } from "@/api/records/events";
import { t } from "@/i18n/texts";
import { ContentMenuButton } from "@/kit/moderation/ContentMenuButton";
import { authorName } from "@/kit/people/authorName";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { isSystemUsername } from "@/kit/people/systemAccount";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { isWebLink, openWebLink } from "@/shell/openWebLink";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { formatEventDateRange } from "../times";
import { EventCover } from "./EventCover";
import { standingIn } from "./event";
import { RsvpButton } from "./RsvpButton";
import { TournamentLink } from "./TournamentLink";

type EventHeadProps = {
  event: CommunityEvent;
  /**
   * Passed on as the button's busy state while an answer is being handled.
   */
  isAnswering: boolean;
  /**
   * Null takes the answer back.
   */
  onAnswer: (status: RsvpStatus | null) => void;
};

/** What, when, where and by whom. */
export function EventHead({ event, isAnswering, onAnswer }: EventHeadProps) {
  // While isOpen is false the counts give way to the sealed line and a lock, so no numbers are
  // shown. The answer button hangs on takesAnswers alone, so the two can differ.
  const { takesAnswers, isOpen } = standingIn(event);
  // May be missing. The avatar and the name get it as it is, but the content menu's target leaves
  // it out for a system account and turns null into undefined. That menu is for viewers who can't
  // manage the event; those who can get the edit button in its place.
  const host = event.creator_username;
  return (
    <>
      <EventCover event={event} />
      <Txt kind="title" role="heading">
        {event.title}
      </Txt>
      <Card>
        <Fact icon="calendar">
          <Txt kind="label">{formatEventDateRange(event.starts_at, event.ends_at)}</Txt>
        </Fact>
        <Place event={event} />
        <Fact icon={isOpen ? "person.2.fill" : "lock.fill"}>
          <Txt kind="label" tabular>
            {isOpen ? countsLine(event) : "Line-up sealed until the first draw"}
          </Txt>
        </Fact>
        <Rule />
        <Row wrap gap="s">
          <Row gap="s" style={styles.host}>
            <PlayerAvatar username={host} image={event.creator_avatar} size={22} />
            <Txt kind="small" color="textMuted" numberOfLines={1} style={styles.name}>
              Hosted by {authorName(host)}
            </Txt>
          </Row>
          <Row gap="s" style={styles.buttons}>
            {takesAnswers && (
              <RsvpButton status={event.viewer?.status} busy={isAnswering} onAnswer={onAnswer} />
            )}
            {event.can_manage ? (
              <Button
                small
                variant="secondary"
                icon="pencil"
                role="link"
                label={t("common.edit")}
                onPress={() => openPath(links.newEvent({ id: event.id }))}
              />
            ) : (
              <ContentMenuButton
                size={16}
                accessibilityLabel="More options for this event"
                target={{
                  type: "event",
                  id: event.id,
                  ownerId: event.created_by ? String(event.created_by) : undefined,
                  ownerUsername: isSystemUsername(host) ? undefined : (host ?? undefined),
                  excerpt: event.title ?? undefined,
                  source: "event-detail",
                }}
              />
            )}
          </Row>
        </Row>
      </Card>
      <TournamentLink event={event} />
    </>
  );
}

/**
 * Joins the counts that apply: 12 going of 20 places, 8 confirmed and nobody interested gives
 * "12/20 going · 8 confirmed". Without a capacity, or with 0, the "/20" is dropped. The parts that
 * don't apply are false, and the filter removes them before the join so that no stray dot is left.
 * Confirmed is told even at 0 as long as the event is signable, whereas interested needs at least
 * one.
 */
function countsLine(event: CommunityEvent) {
  const { capacity = 0, going_count = 0, confirmed_count = 0, interested_count = 0 } = event;
  return [
    `${going_count}${capacity > 0 ? `/${capacity}` : ""} going`,
    standingIn(event).isSignable && `${confirmed_count} confirmed`,
    interested_count > 0 && `${interested_count} interested`,
  ]
    .filter(Boolean)
    .join(" · ");
}

/**
 * One line of the card; further children stack under the first, as the address does under the name
 * of the place.
 */
function Fact({ icon, children }: { icon: IconName; children: ReactNode }) {
  return (
    <Row gap="m" align="flex-start">
      <View style={styles.icon}>
        <IconSymbol name={icon} size={18} color="textMuted" />
      </View>
      <Column fill gap="xxs">
        {children}
      </Column>
    </Row>
  );
}

function Place({ event }: { event: CommunityEvent }) {
  const { location_name: name, location_address: address, location_url: map } = event;
  // A map link alone isn't enough: with neither name nor address there is no line at all.
  if (!name && !address) return null;
  // Decides both the "open map" words and the press below, so the words never appear on a place
  // that can't be pressed.
  const isLinked = isWebLink(map);
  const place = (
    <Fact icon="mappin.and.ellipse">
      <Row wrap gap="s">
        {!!name && <Txt kind="label">{name}</Txt>}
        {isLinked && (
          <Txt kind="small" weight="700" color="accent">
            {t("events.openMap")}
          </Txt>
        )}
      </Row>
      {!!address && (
        <Txt kind="small" color="textMuted">
          {address}
        </Txt>
      )}
    </Fact>
  );
  // The same content either way. It is wrapped in a link only when there is a map to open, so that
  // a plain address isn't announced as a link.
  return isLinked ? (
    <Press role="link" hitSlop={space.s} onPress={() => openWebLink(map)}>
      {place}
    </Press>
  ) : (
    place
  );
}

/**
 * The icon column is 22 wide around glyphs of 18, which makes the texts of all facts start at the
 * same edge. A long host name shrinks to one line, and the automatic margin keeps the buttons at
 * the right, even once they wrap onto a line of their own.
 */
const styles = StyleSheet.create({
  icon: { width: 22, alignItems: "center" },
  host: { flexGrow: 1, maxWidth: "100%" },
  name: { flexShrink: 1 },
  buttons: { marginLeft: "auto" },
});
