/*
 * Shows the stories of one player full screen and decides when the time of the current one runs.
 * The parent holds the wanted index, which is fitted here to the stories that are loaded, and
 * every move goes back to it through onMove. The timer runs only with a story on screen, the app
 * in front and nothing lying over it, and the footer pauses by the same condition. Opening the
 * menu or a sheet therefore stops the story without any further call.
 */
import { focusManager, useQueryClient } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { StoryItem } from "@/api/records/stories";
import { useContentModeration } from "@/kit/moderation/ModerationProvider";
import { clamp } from "@/lib/numbers";
import { useStore } from "@/lib/store";
import { useAuth } from "@/shell/session";
import { openDialogs } from "@/ui/dialogs";
import { Press } from "@/ui/Press";
import { space } from "@/ui/scale";
import { usePageQuery } from "@/ui/usePageQuery";
import { OwnerMenu } from "./OwnerMenu";
import { reelQuery, refreshStories, watchStory } from "./queries";
import { StoryBody } from "./StoryBody";
import { StoryFooter } from "./StoryFooter";
import { StoryHeader } from "./StoryHeader";
import { StoryPicture } from "./StoryPicture";
import { StoryProgress } from "./StoryProgress";
import { type StorySheet, StorySheets } from "./StorySheets";
import { useStoryTimer } from "./useStoryTimer";

type OwnerStoriesProps = {
  userId: string;
  index: number;
  /** The next player's first story. */
  following: StoryItem | undefined;
  /** Goes to the next story, or to the one before. */
  onMove: (direction: 1 | -1, from: { index: number; count: number }) => void;
  onClose: () => void;
};

/**
 * Kept outside the component so that the default is the same array in every render.
 */
const none: StoryItem[] = [];

/** One player's stories over the whole screen, each for a few seconds. */
export function OwnerStories(props: OwnerStoriesProps) {
  const { userId, index: asked, following, onMove, onClose } = props;
  const { top, left, right } = useSafeAreaInsets();
  const { openContentMenu } = useContentModeration();
  const viewerId = useAuth().user?.id;
  const client = useQueryClient();
  const query = usePageQuery(reelQuery(userId));
  const { owner = {}, stories = none, readonly = false, isOwner = false } = query.data ?? {};
  // The list can shrink while the parent still asks for the old place: index 4 with three stories
  // left becomes 2. With no stories the upper bound stays 0 instead of -1, and the story is
  // undefined.
  const index = clamp(asked, 0, Math.max(0, stories.length - 1));
  const story = stories[index];
  const storyId = story?.id;

  const [menuOf, setMenuOf] = useState<string>();
  // The state holds the id of the story whose menu is open, not a flag, so moving to another story
  // closes the menu without a reset. The first test matters when there is no story: both ids would
  // be undefined and count as equal.
  const hasMenu = !!storyId && menuOf === storyId;
  // Stays when somebody else deletes its story, or nobody would know why their comment can't be sent.
  const [sheet, setSheet] = useState<{ kind: StorySheet; story: StoryItem }>();
  // The menu closes first, as the sheet takes its place. The sheet keeps the story item of this
  // moment, so later changes to the index or the list don't exchange it.
  function openSheet(kind: StorySheet) {
    setMenuOf(undefined);
    if (story) setSheet({ kind, story });
  }
  function closeSheet() {
    setSheet(undefined);
    // The sheet may have shown newer counts than the story has, or that it is gone.
    refreshStories(client, userId);
  }

  const inFront = useAppInFront();
  const isCovered = useStore(openDialogs).length > 0 || hasMenu || !!sheet;
  // One condition for the timer and, turned round, for the footer's pause. A new kind of overlay
  // belongs in isCovered, or the story would move on beneath it.
  const running = !!story && inFront && !isCovered;
  // Passes on the fitted index, not the asked one, together with the count, so that the parent can
  // reckon from the place that is really on screen.
  const move = (direction: 1 | -1) => onMove(direction, { index, count: stories.length });
  const progress = useStoryTimer({ running, storyId, count: stories.length }, () => move(1));
  // A menu or sheet makes no difference here, but a readonly reel or an app in the background
  // passes no id, and nothing is reported.
  useWatching(userId, inFront && !readonly ? storyId : undefined);
  // An open sheet counts as a reason to stay. If the last story goes meanwhile, the viewer closes
  // only once the sheet is closed.
  useCloseAfterLast(stories.length > 0 || !!sheet, onClose);

  const openOwnerMenu = {
    label: "Story options",
    expanded: hasMenu,
    onPress: () => setMenuOf(hasMenu ? undefined : storyId),
  };
  const leaveForContentMenu = {
    label: "More options for this story",
    // The viewer is closed before the menu is asked for. The details still fit, since they come
    // from the render in which the button was pressed.
    onPress() {
      onClose();
      openContentMenu({
        type: "story",
        id: storyId ?? "",
        ownerId: userId,
        ownerUsername: owner.username ?? undefined,
        excerpt: story?.caption ?? "",
        source: "story-viewer",
      });
    },
  };
  // Either the answer says so or the ids match. They are compared as text; without a viewer the
  // left side is the word "undefined".
  const ownsIt = isOwner || String(viewerId) === userId;
  return (
    <View style={[styles.screen, { paddingLeft: left, paddingRight: right }]}>
      {story && <StoryPicture story={story} next={stories[index + 1] ?? following} />}
      <View style={[styles.head, { paddingTop: top + space.s }]}>
        <StoryProgress index={index} count={stories.length} progress={progress} />
        <StoryHeader
          owner={owner}
          postedAt={story?.created_at}
          menu={story && (ownsIt ? openOwnerMenu : leaveForContentMenu)}
          onClose={onClose}
        />
      </View>
      <StoryBody query={query} story={story} />
      <Press label="Previous story" onPress={() => move(-1)} dim={1} style={styles.previous} />
      <Press label="Next story" onPress={() => move(1)} dim={1} style={styles.next} />
      {story && (
        <StoryFooter
          key={storyId}
          ownerId={userId}
          story={story}
          readonly={readonly}
          paused={!running}
          onOpen={openSheet}
        />
      )}
      {story && hasMenu && (
        <View style={[styles.menu, { top: top + headHeight, right: right + space.m }]}>
          <OwnerMenu
            story={{ ownerId: userId, storyId: story.id }}
            onOpenStats={() => openSheet("stats")}
          />
        </View>
      )}
      {sheet && (
        <StorySheets open={sheet.kind} owner={owner} story={sheet.story} onClose={closeSheet} />
      )}
    </View>
  );
}

/**
 * Renders again when the focus changes. The snapshot is a plain boolean, so a notice that brings
 * the same value causes no new render.
 */
const useAppInFront = () =>
  useSyncExternalStore(
    (watcher) => focusManager.subscribe(watcher),
    () => focusManager.isFocused(),
  );

function useWatching(ownerId: string, storyId: string | undefined) {
  const client = useQueryClient();
  // Runs once for each story that comes up. When the app returns to the front, the id goes from
  // undefined back to the story, so the same story is reported again.
  useEffect(() => {
    if (storyId) watchStory(client, { ownerId, storyId });
  }, [client, ownerId, storyId]);
}

/** When the owner has archived or deleted the last story, there is nothing left to look at. */
function useCloseAfterLast(hasStories: boolean, onClose: () => void) {
  // Tells a list that has become empty from one that hasn't loaded yet. Without it the viewer
  // would close on its first render, before any story has arrived.
  const hadStories = useRef(false);
  // Lets the effect call the newest onClose without depending on it; the effect then runs only
  // when hasStories changes.
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (hasStories) hadStories.current = true;
    else if (hadStories.current) close();
  }, [hasStories]);
}

/**
 * Added to the top inset to put the menu below the header: with an inset of 47 it starts at 115.
 */
const headHeight = 68;

/**
 * The areas for going back and forth lie at the two edges. On a screen 400 wide each takes 120,
 * which leaves 160 in the middle where a tap changes nothing.
 */
const zone = { position: "absolute", top: 92, bottom: 92, width: "30%" } as const;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  previous: { ...zone, left: 0 },
  next: { ...zone, right: 0 },
  // Above the two areas that change the story.
  head: { zIndex: 1, gap: space.s, paddingHorizontal: space.m },
  menu: { position: "absolute", zIndex: 1 },
});
