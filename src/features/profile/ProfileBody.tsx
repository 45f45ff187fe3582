/*
 * Loads the player that a lookup names and shows their page: a header, the tab bar and the view of
 * the open tab. Until there is a player, the same frame holds a loading or an error state. After
 * that an inner component keeps the open tab and the choices made inside tabs, and hands them to
 * the view together with the player. A refresh goes to the queries in use that concern this
 * player.
 */
import { type Query, useQueryClient } from "@tanstack/react-query";
import { type ComponentProps, type ComponentType, useState } from "react";
import { authorName } from "@/kit/people/authorName";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { useLoadError, useRetry } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { ErrorState, LoadingState } from "@/ui/states";
import { usePageItem } from "@/ui/usePageQuery";
import { CompetitionsTab } from "./competitions/CompetitionsTab";
import { ProfileHeader } from "./header/ProfileHeader";
import { HistoricalTab } from "./historical/HistoricalTab";
import { LiveTab } from "./live/LiveTab";
import { readLookup } from "./lookup";
import { OverviewTab } from "./overview/OverviewTab";
import { usePrefetchedDays } from "./overview/queries";
import { ProfileTabs } from "./ProfileTabs";
import type { ProfileChoices, ProfileHead, ProfilePage, ProfileTab } from "./profilePage";
import { PumbilityTab } from "./pumbility/PumbilityTab";
import { profileQuery } from "./queries";
import { BestScoresTab } from "./scores/BestScoresTab";
import { RecentPlaysTab } from "./scores/RecentPlaysTab";
import { ShoesTab } from "./shoes/ShoesTab";
import { ActivityTab } from "./social/ActivityTab";
import { FollowersTab } from "./social/FollowersTab";
import { PostsTab } from "./social/PostsTab";
import { TitlesTab } from "./titles/TitlesTab";

/**
 * A Record over the tab names, so a tab added to the type without a view here does not compile.
 */
const views: Record<ProfileTab, ComponentType<ProfilePage>> = {
  overview: OverviewTab,
  pumbility: PumbilityTab,
  best: BestScoresTab,
  recent: RecentPlaysTab,
  historical: HistoricalTab,
  titles: TitlesTab,
  live: LiveTab,
  competitions: CompetitionsTab,
  shoes: ShoesTab,
  posts: PostsTab,
  activity: ActivityTab,
  followers: FollowersTab,
};

type ProfileBodyProps = {
  /** "@mina", "mina" or an id. */
  lookup: string;
  /** With the navigator's header, which the tab has not. */
  titled?: boolean;
};

/** One player's page: who they are, and a tab for each thing they do. */
export function ProfileBody({ lookup, titled }: ProfileBodyProps) {
  const who = readLookup(lookup);
  const profile = usePageItem(profileQuery(who));
  // Only a lookup by id can ask for the days before the profile has answered; a name passes
  // undefined.
  usePrefetchedDays("id" in who ? who.id : undefined);
  const player = profile.data;
  const error = useLoadError(profile);
  const retry = useRetry(profile);
  // Takes the id from the loaded player, since the lookup may be a name and other queries have the
  // id in their keys.
  const refresh = useProfileRefresh(player?.id);
  // Shared by both outcomes, so the title stays in place: "Profile" until the username is known,
  // and none at all without `titled`.
  const frame = {
    title: titled ? (player?.username ? authorName(player.username) : "Profile") : undefined,
    top: "clear",
  } as const;
  // Looks at the data and not at the error, so a player who is there stays on screen when a later
  // refetch fails.
  if (!player) {
    // A disabled query stays pending without fetching, so `isEnabled` is checked too. Such a
    // lookup gets the error state without a retry, where it would otherwise load for ever.
    return (
      <Screen {...frame} scroll={false}>
        {profile.isPending && profile.isEnabled && !error ? (
          <LoadingState fill />
        ) : (
          <ErrorState
            fill
            error={error}
            fallback="Profile not found"
            onRetry={profile.isEnabled ? retry : undefined}
            busy={profile.isFetching}
          />
        )}
      </Screen>
    );
  }
  // Another player starts with a page of their own.
  return (
    <Player
      key={player.id}
      player={player}
      readAt={profile.dataUpdatedAt}
      {...frame}
      refresh={[refresh]}
    />
  );
}

type PlayerProps = Pick<ComponentProps<typeof Screen>, "title" | "top" | "refresh"> &
  Pick<ProfileHead, "player" | "readAt">;

/**
 * The tab and the choices live as long as this component is mounted. They outlast a change of tab,
 * and the key that ProfileBody sets starts them afresh for another player.
 */
function Player({ player, readAt, ...frame }: PlayerProps) {
  const { user } = useAuth();
  const [tab, openTab] = useState<ProfileTab>("overview");
  const [choices, setChoices] = useState<ProfileChoices>({ activity: "all", split: "total" });
  // Merges into the latest state, so a change of `split` leaves `activity` as it is, even when two
  // changes follow each other at once.
  const choose = (change: Partial<ProfileChoices>) => setChoices((now) => ({ ...now, ...change }));
  const head = { player, readAt, isOwn: user?.id === player.id, openTab };
  const View = views[tab];
  // The key on the boundary mounts it anew for each tab, so nothing that one view holds in its
  // state reaches the next. What has to last between tabs belongs in `choices`.
  return (
    <Screen
      {...frame}
      tabs={{
        chosen: tab,
        above: <ProfileHeader {...head} />,
        bar: <ProfileTabs tab={tab} onChange={openTab} />,
      }}
    >
      <QuietBoundary key={tab}>
        <View {...head} choices={choices} choose={choose} />
      </QuietBoundary>
    </Screen>
  );
}

/** In use under the user's id whatever page is open. */
const ofTheApp: readonly unknown[] = ["songs-library", "checkin-status", "background-checkin"];

/** Refetches the player and whatever is shown about them. */
function useProfileRefresh(id: string | undefined) {
  const cache = useQueryClient();
  // Keys have the form [root, ...about], as in ["user-stats", player, viewer]. Root "profile"
  // matches whatever follows it; other roots need the id among their later parts. On the user's
  // own page the queries of the whole app hold the same id, which is why they are left out by
  // their root.
  const isShown = ({ queryKey: [root, ...about] }: Query) =>
    root === "profile" || (!ofTheApp.includes(root) && about.some((part) => part === id));
  // "active" limits this to queries that a mounted component is using. The promise settles when
  // all of them have, and a failed one does not reject it.
  return { refetch: () => cache.refetchQueries({ type: "active", predicate: isShown }) };
}
