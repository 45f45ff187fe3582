/*
 * Shows a user's notifications in a panel near the top of the screen. The outer component decides
 * whose they are and mounts the panel only while it is visible; the panel reads them through the
 * query cache and changes them through `useTrayChanges`. Pressing a row marks it as read and
 * follows its link, while the cross on it dismisses it. Pending invitations are counted from the
 * same data and get a line of their own above the list.
 */
import { useQuery, useQueryClient } from "@tanstack/react-query";
import { memo } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import type { Id } from "@/api/address";
import { refreshAll } from "@/api/cache";
import type { TrayNotification } from "@/api/records/account";
import { t } from "@/i18n/texts";
import { timeAgo } from "@/lib/time/ages";
import { Age } from "@/ui/Age";
import { CloseButton } from "@/ui/CloseButton";
import { IconButton } from "@/ui/IconButton";
import { Overlay } from "@/ui/Overlay";
import { Press } from "@/ui/Press";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { useHasMoved } from "@/ui/Settled";
import { radius, space } from "@/ui/scale";
import { described } from "@/ui/spoken";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { links } from "./links";
import { invitationCount, notificationsQuery, unreadCount, useTrayChanges } from "./notifications";
import { openLink } from "./openWebLink";
import { useAuth } from "./session";

type NotificationTrayProps = { visible: boolean; onClose: () => void; userId?: string | null };

/**
 * Serves both as the list's key and as the mark by which a shift of the rows is noticed, so the
 * two agree on what a row is.
 */
const keyOf = ({ id }: TrayNotification) => String(id);

/**
 * A `userId` that is passed in wins over the signed-in user; only null or undefined falls through
 * to the latter. Without either, the tray gets null.
 */
export function NotificationTray({ visible, onClose, userId }: NotificationTrayProps) {
  const { user } = useAuth();
  // Closed, it mounts no Tray, so the tray's query has no observer here and its state starts
  // afresh at the next opening.
  if (!visible) return null;
  return (
    <Overlay
      onClose={onClose}
      dim={0.4}
      placement="top"
      backdropLabel={t("notifications.close")}
      style={place}
    >
      <Tray onClose={onClose} userId={userId ?? user?.id ?? null} />
    </Overlay>
  );
}

function Tray({ onClose, userId }: { onClose: () => void; userId: string | null }) {
  const styles = useThemedStyles(makeStyles);
  const client = useQueryClient();
  const query = useQuery(notificationsQuery(userId));
  const { markRead, markAllRead, dismiss } = useTrayChanges(userId);
  const invitations = invitationCount(query.data);
  // Rows move when one comes or goes, or when the invitation line appears above them. That is why
  // the line counts as shown or not: going from 2 invitations to 3 shifts nothing. The rows ask
  // `hasMoved` as a touch starts. When it says yes, the wrapper takes the touch, and the row that
  // has just slid under the finger isn't opened or dismissed by mistake.
  const hasMoved = useHasMoved([invitations > 0, ...(query.data?.notifications.map(keyOf) ?? [])]);

  // Closes the tray before the page opens, so that it doesn't lie over it.
  const leaveFor = (path: string) => {
    onClose();
    openLink(path);
  };
  // An entry without a link is only marked as read, and the tray stays open. An entry that was
  // read already sends no second mark.
  const open = (entry: TrayNotification) => {
    if (!entry.read) markRead(entry.id);
    if (!entry.link) return;
    // The page may have been read before the news, or be the open one.
    refreshAll(client);
    leaveFor(entry.link);
  };

  // The empty list has three cases, and their order matters. With a user but no data yet,
  // QueryView stands for loading or failure, so "all caught up" isn't claimed too early. With
  // invitations there is nothing to add, as their line already fills the list. Otherwise, and also
  // without a user, the empty state shows.
  return (
    <View style={styles.panel}>
      <Row gap="s" style={styles.head}>
        <Row wrap gap="xxs" justify="space-between" style={styles.title}>
          <Txt kind="heading" role="heading">
            {t("notifications.title")}
          </Txt>
          {unreadCount(query.data) > 0 && (
            <Press onPress={() => markAllRead()} hitSlop={10} style={styles.markAll}>
              <Txt kind="small" weight="700" color="accent">
                {t("notifications.markAllRead")}
              </Txt>
            </Press>
          )}
        </Row>
        <CloseButton label={t("common.close")} onPress={onClose} />
      </Row>
      <FlatList
        data={query.data?.notifications}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          <QuietBoundary>
            <View onStartShouldSetResponderCapture={hasMoved}>
              <NotificationRow entry={item} onOpen={open} onDismiss={dismiss} />
            </View>
          </QuietBoundary>
        )}
        ListHeaderComponent={
          invitations > 0 ? (
            <Press onPress={() => leaveFor(links.account())} style={styles.invitations}>
              <Txt kind="label" color="accent">
                {`✉  ${invitations} pending invitation${invitations === 1 ? "" : "s"}`}
              </Txt>
            </Press>
          ) : undefined
        }
        ListEmptyComponent={
          userId && !query.data ? (
            <QueryView query={query} errorText="Could not load your notifications.">
              {() => null}
            </QueryView>
          ) : invitations > 0 ? undefined : (
            <EmptyState
              glyph="🔔"
              title="You're all caught up"
              body="Pumps, comments, and follows from people you interact with land here."
            />
          )
        }
        keyboardShouldPersistTaps="handled"
        style={styles.list}
      />
      <Press onPress={() => leaveFor(links.account())} style={styles.settings}>
        <Txt kind="small" weight="600" color="textMuted">
          {t("notifications.settings")}
        </Txt>
      </Press>
    </View>
  );
}

type RowProps = {
  /**
   * `onOpen` gets the whole entry because it needs its link and whether it was read; `onDismiss`
   * needs only the id.
   */
  entry: TrayNotification;
  onOpen: (entry: TrayNotification) => void;
  onDismiss: (id: Id) => void;
};

/** There may be hundreds: each is drawn anew only when it changes. */
const NotificationRow = memo(function NotificationRow({ entry, onOpen, onDismiss }: RowProps) {
  // The dot keeps its 8 by 8 box on read entries too and only loses its colour, so the titles stay
  // in line and don't jump when an entry is marked as read. Only an unread dot carries the spoken
  // "New".
  const styles = useThemedStyles(makeStyles);
  return (
    <Press
      role="none"
      onPress={() => onOpen(entry)}
      style={[styles.row, !entry.read && styles.unread]}
    >
      <View
        style={[styles.dot, !entry.read && styles.unreadDot]}
        {...(!entry.read && described("New"))}
      />
      <Column fill gap="xxs">
        <Txt kind="label" weight="700" numberOfLines={2}>
          {entry.title}
        </Txt>
        {!!entry.message && (
          <Txt kind="small" color="textMuted" numberOfLines={2}>
            {entry.message}
          </Txt>
        )}
        <Age of={entry.created_at} by={timeAgo} />
      </Column>
      <IconButton
        icon="xmark"
        label={t("notifications.dismiss")}
        size={14}
        box={28}
        onPress={() => onDismiss(entry.id)}
      />
    </Press>
  );
});

/**
 * Outside the component, so that the overlay gets the same object at every render.
 */
const place = { paddingTop: 72, alignItems: "center" } as const;

/**
 * The panel is capped at 78% of the height, and the list at 400. On a low screen the list is the
 * part that shrinks, since views don't shrink by default here, so the heading and the settings
 * link stay in reach.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    panel: {
      width: "92%",
      maxHeight: "78%",
      backgroundColor: theme.card,
      borderRadius: radius.l,
      borderWidth: 1,
      borderColor: theme.border,
      overflow: "hidden",
    },
    head: {
      paddingLeft: space.l,
      paddingRight: space.s,
      paddingVertical: space.s,
    },
    title: { flex: 1 },
    markAll: { maxWidth: "100%" },
    list: {
      maxHeight: 400,
      flexShrink: 1,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: theme.border,
    },
    invitations: { padding: space.m, paddingLeft: space.l, backgroundColor: theme.accentTint },
    row: {
      flexDirection: "row",
      gap: space.s,
      paddingVertical: space.m,
      paddingLeft: space.m,
      paddingRight: space.s,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: theme.border,
    },
    unread: { backgroundColor: theme.surfaceMuted },
    dot: { width: 8, height: 8, marginTop: 6, borderRadius: radius.full },
    unreadDot: { backgroundColor: theme.accent },
    settings: { alignSelf: "flex-end", padding: space.m },
  });
