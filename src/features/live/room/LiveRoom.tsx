/*
 * Puts together the page of one session, both while it runs and after it has ended. It derives a
 * few flags from the session, the user and the pending end, and these decide which cards, notices
 * and controls appear. One `useEndSession` result feeds the header's action, the notice with its
 * retry and the flags, so they agree on how the end is going. The chat composer and the co-host
 * sheet sit beside the scrolling page and act on the same session id.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useRef, useState } from "react";
import { type ScrollViewInstance, StyleSheet, View, type ViewInstance } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { refreshAll } from "@/api/cache";
import type { LiveSession, LiveSessionDetail } from "@/api/records/live";
import { isLive, liveMessageOwner } from "@/kit/live/liveSession";
import { useHideBlocked } from "@/kit/moderation/ModerationProvider";
import { LiveRecap } from "@/kit/recap/LiveRecap";
import { YouTubeEmbed } from "@/kit/replay/YouTubeEmbed";
import { HeaderRight } from "@/shell/HeaderRight";
import { useRefreshControl } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { PageScroll } from "@/ui/PageScroll";
import { RefreshFailure } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { space } from "@/ui/scale";
import { useNow } from "@/ui/ticker";
import { useAfterChange } from "@/ui/useAfterChange";
import { ChatComposer } from "./ChatComposer";
import { ChatSection } from "./ChatSection";
import { CohostManagerSheet } from "./CohostManagerSheet";
import { CohostsCard } from "./CohostsCard";
import { HeroCard } from "./HeroCard";
import { NowPlayingCard } from "./NowPlayingCard";
import { PlaysSection } from "./PlaysSection";
import { useEndSession, usePresence, type useRoom } from "./queries";
import { RoomActions } from "./RoomActions";
import { cohostsOf, isHostOf, lastPlayOf, sessionLength, streamAddress, videoIdOf } from "./room";
import { SessionEndNotice } from "./SessionEndNotice";
import { LinkStream, WatchStream } from "./StreamLink";
import { SummaryStats } from "./SummaryStats";
import { VideoSessionMeta } from "./VideoSessionMeta";

type LiveRoomProps = {
  id: string;
  room: LiveSessionDetail;
  session: LiveSession;
  query: ReturnType<typeof useRoom>;
};

export function LiveRoom({ id, room, session, query }: LiveRoomProps) {
  const { user } = useAuth();
  const { bottom } = useSafeAreaInsets();
  const refreshControl = useRefreshControl([query]);
  // `useNow` renders the room again as time goes by, which keeps the length of a running session
  // current.
  const duration = sessionLength(session, useNow());
  // Blocked authors are filtered out before the length is looked at, so a chat with nothing but
  // their lines gets no section at all.
  const messages = useHideBlocked(room.messages ?? undefined, liveMessageOwner);
  const end = useEndSession(id);
  // Holds only the wish to manage. The sheet also requires a host and an open room, so it goes
  // away as soon as an end is pending, without anybody closing it.
  const [isManaging, setManaging] = useState(false);
  const page = useRef<ScrollViewInstance>(null);
  const chat = useRef<ViewInstance>(null);

  // `isRunning` is what the session says, while `isOpen` also turns false during a pending end.
  // Controls that change the room hang on `isOpen`, so they vanish at once and return if the end
  // fails. Presence and the live marks follow `isRunning`, as the session goes on until it has
  // really ended.
  const isRunning = isLive(session);
  const isEnding = end.isPending;
  const isOpen = isRunning && !isEnding;
  const isHost = isHostOf(session, user);
  const participants = session.participants ?? [];
  const lastPlay = lastPlayOf(room);
  // An empty string means no video. A video replaces the hero card, and with it the links to a
  // stream, so `streamUrl` matters only without one.
  const videoId = videoIdOf(session);
  const streamUrl = streamAddress(session.stream_url ?? "");
  const state = { session, isLive: isRunning, isEnding, duration };
  // The order settles conflicts: a new attempt hides the previous error, and a session that has
  // ended hides an error from an end whose answer got lost. A failure shows only while the session
  // still runs; otherwise the value is falsy and there is no notice.
  const endState = isEnding ? "ending" : !isRunning ? "ended" : end.error && "error";
  const canChat = !!user && isOpen;
  usePresence(id, isRunning);
  const client = useQueryClient();
  // Whoever watches has seen the end: the page before must not call the host live.
  useAfterChange(isRunning, () => refreshAll(client, { marksOnly: true }));

  /** Brings the newest line right above the composer. */
  const showChat = () => {
    const [scroller, lines] = [page.current, chat.current];
    // The chat's view exists only when there are visible messages, so before the first line there
    // is nothing to scroll to.
    if (!scroller || !lines) return;
    // Both edges are measured in the same coordinates, so their difference is the distance still
    // to scroll. With the chat ending at 950, the scroller at 700 and a `scrollTop` of 120, the
    // target is 120 + 250 = 370 plus the margin. A chat that ends higher up gives a negative way
    // and scrolls back.
    const way = lines.getBoundingClientRect().bottom - scroller.getBoundingClientRect().bottom;
    scroller.scrollTo({ y: scroller.scrollTop + way + space.m, animated: true });
  };

  // The notices stay outside the scrolling page so that they remain in view. The page adds the
  // bottom inset only without a composer, since the composer otherwise lies between it and the
  // screen's edge. The summary's figures show whenever there is a summary, the recap only after
  // the end.
  return (
    <>
      <HeaderRight>
        <RoomActions id={id} session={session} isEnding={isEnding} onEnd={end.end} />
      </HeaderRight>
      <View style={styles.notices}>
        {endState && (
          <SessionEndNotice
            state={endState}
            isSlow={end.isSlow}
            isUnconfirmed={end.isUnconfirmed}
            isHost={isHost}
            hasVideo={videoId !== ""}
            recapPostId={end.recapPostId}
            onRetry={end.end}
          />
        )}
        <RefreshFailure query={query} errorText="Could not refresh this room." />
      </View>
      <PageScroll
        ref={page}
        refreshControl={refreshControl}
        contentContainerStyle={[
          styles.content,
          { paddingBottom: space.xl + (canChat ? 0 : bottom) },
        ]}
      >
        {videoId ? (
          <>
            <YouTubeEmbed url={`https://www.youtube.com/watch?v=${videoId}`} />
            <VideoSessionMeta {...state} />
            {lastPlay && <NowPlayingCard lastPlay={lastPlay} isLive={isOpen} />}
          </>
        ) : (
          <>
            <HeroCard {...state} lastPlay={lastPlay} />
            {streamUrl && <WatchStream url={streamUrl} />}
            {isHost && isRunning && !streamUrl && <LinkStream sessionId={id} />}
          </>
        )}
        <CohostsCard
          host={session.host}
          hostUserId={session.host_user_id}
          cohosts={cohostsOf(participants)}
          canManage={isHost && isOpen}
          onManage={() => setManaging(true)}
        />
        {room.summary && (
          <QuietBoundary>
            <SummaryStats summary={room.summary} />
          </QuietBoundary>
        )}
        {messages.length > 0 && (
          <View ref={chat}>
            <ChatSection messages={messages} hostUserId={session.host_user_id} />
          </View>
        )}
        {!!room.plays?.length && <PlaysSection plays={room.plays} />}
        {!isRunning && room.summary && (
          <QuietBoundary>
            <LiveRecap summary={room.summary} />
          </QuietBoundary>
        )}
      </PageScroll>
      {canChat && <ChatComposer sessionId={id} onWrite={showChat} onSent={showChat} />}
      <CohostManagerSheet
        visible={isManaging && isHost && isOpen}
        sessionId={id}
        participants={participants}
        hostUserId={session.host_user_id}
        onClose={() => setManaging(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  notices: { paddingHorizontal: space.l, gap: space.s },
  content: { paddingHorizontal: space.l, paddingTop: space.m, gap: space.l },
});
