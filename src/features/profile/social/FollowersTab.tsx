/*
 * Shows a player's followers or the people they follow, with a button to follow or unfollow. Three
 * queries feed it: the two lists, and the viewer's own following list, which decides what the
 * buttons say. Both lists are requested whichever is open, because the segments show both counts.
 * All rows share one useFollow, so a write in progress locks every button while only the pressed
 * one looks busy.
 */
import { memo, useDeferredValue, useState } from "react";
import type { PlayerSummary } from "@/api/records/social";
import { authorName } from "@/kit/people/authorName";
import { PersonRow } from "@/kit/people/PersonRow";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { LoadFailure, QueryView } from "@/ui/QueryView";
import { Segments } from "@/ui/Segments";
import { LoadingState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { EmptyCard } from "../EmptyCard";
import { followersQuery, followingQuery, useFollow } from "../follow";
import type { ProfilePage } from "../profilePage";

/** "Followers (12)", and without a number what couldn't be loaded. */
const withCount = (word: string, people: readonly unknown[] | undefined) =>
  people ? `${word} (${people.length})` : word;

/** Who follows the player, and whom they follow. */
export function FollowersTab({ player }: ProfilePage) {
  const { user } = useAuth();
  const [list, setList] = useState<"followers" | "following">("followers");
  const followers = usePageQuery(followersQuery(player.id));
  const following = usePageQuery(followingQuery(player.id));
  // The viewer's own list, not the player's; without a user the id passed is null.
  const mine = usePageQuery(followingQuery(user?.id ?? null));
  const follow = useFollow();
  // The pressed row shows it at once, the others when there is time.
  const locked = useDeferredValue(follow.isPending);
  // Waits for the two lists on the segments only. The viewer's own may come later, and until then
  // the rows are drawn without buttons.
  if (followers.isLoading || following.isLoading) return <LoadingState />;
  // A Set keeps the check in each row quick, however long the lists are. Ids are made strings here
  // and in the rows, as 7 and "7" would not match. It is empty while `mine` has no data, so the
  // rows must look at mine.data too.
  const followed = new Set(mine.data?.map(({ id }) => String(id)));

  return (
    <>
      <Segments
        look="accent"
        value={list}
        onChange={setList}
        options={[
          { value: "followers", label: withCount("Followers", followers.data) },
          { value: "following", label: withCount("Following", following.data) },
        ]}
      />
      <LoadFailure query={mine} text="Could not load whom you follow." />
      <QueryView
        query={list === "followers" ? followers : following}
        errorText="Failed to load"
        empty={<EmptyCard text={`No ${list} yet`} />}
      >
        {(people) => (
          <Card padded={false}>
            <InTurn key={list}>
              {people.map((person) => {
                const id = String(person.id);
                // An undefined `isFollowed` means no button: on the viewer's own row, and while it
                // isn't known whom they follow. With false instead, people already followed would
                // be offered "Follow".
                return (
                  <Follower
                    key={id}
                    person={person}
                    isFollowed={mine.data && user?.id !== id ? followed.has(id) : undefined}
                    busy={follow.isPending && follow.input?.player.id === person.id}
                    locked={locked}
                    onFollow={follow.write}
                  />
                );
              })}
            </InTurn>
          </Card>
        )}
      </QueryView>
    </>
  );
}

type FollowerProps = {
  person: PlayerSummary;
  /** By the viewer, if that is known. */
  isFollowed?: boolean;
  /**
   * True only for the person whose write is under way.
   */
  busy: boolean;
  /**
   * The same for all rows during a write. Being deferred, it can arrive a moment after `busy`.
   */
  locked: boolean;
  /**
   * Has to be the same function from one render to the next, or memo can't skip any row. That is
   * why each row adds its own person to the call and doesn't get a ready-made closure.
   */
  onFollow: ReturnType<typeof useFollow>["write"];
};

/** There may be thousands: each is drawn anew only when it changes. */
const Follower = memo(function Follower(props: FollowerProps) {
  const { person, isFollowed, busy, locked, onFollow } = props;
  const { username, avatar, skill_title } = person;
  return (
    <PersonRow
      wide
      // Without the id, the profile opens by name, and its address can be read.
      person={{ username, avatar }}
      fallback="letter"
      line={skill_title ?? undefined}
      action={
        isFollowed !== undefined && (
          <Button
            small
            variant={isFollowed ? "secondary" : "primary"}
            label={isFollowed ? "Following" : "Follow"}
            accessibilityLabel={`${isFollowed ? "Unfollow" : "Follow"} ${authorName(username)}`}
            busy={busy}
            disabled={locked}
            onPress={() => onFollow({ player: person, next: !isFollowed })}
          />
        )
      }
    />
  );
});
