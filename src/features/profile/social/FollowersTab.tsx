import type { PlayerSummary } from "@/api/records/social";
import { authorName } from "@/kit/people/authorName";
import { PersonRow } from "@/kit/people/PersonRow";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { LoadFailure, QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Segments } from "@/ui/Segments";
import { LoadingState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { EmptyCard } from "../EmptyCard";
import { followersQuery, followingQuery, useFollow } from "../follow";
import type { ProfilePage } from "../profilePage";

/** "Followers (12)", and without a number what couldn't be loaded. */
const counted = (word: string, people: readonly unknown[] | undefined) =>
  people ? `${word} (${people.length})` : word;

/** Who follows the player, and whom they follow. */
export function FollowersTab({ player, choices, choose }: ProfilePage) {
  const { user } = useAuth();
  const list = choices.people;
  const followers = usePageQuery(followersQuery(player.id));
  const following = usePageQuery(followingQuery(player.id));
  const mine = usePageQuery(followingQuery(user?.id ?? null));
  const follow = useFollow();
  if (followers.isLoading || following.isLoading) return <LoadingState />;
  const followed = new Set(mine.data?.map(({ id }) => String(id)));

  const pillOf = ({ id, username }: PlayerSummary) => {
    const isFollowed = followed.has(String(id));
    const isWriting = follow.isPending && follow.input?.id === String(id);
    return (
      <Button
        small
        variant={isFollowed ? "secondary" : "primary"}
        label={isFollowed ? "Following" : "Follow"}
        accessibilityLabel={`${isFollowed ? "Unfollow" : "Follow"} ${authorName(username)}`}
        busy={isWriting}
        disabled={follow.isPending}
        onPress={() => follow.write({ id: String(id), next: !isFollowed })}
      />
    );
  };

  return (
    <>
      <Segments
        look="accent"
        value={list}
        onChange={(people) => choose({ people })}
        options={[
          { value: "followers", label: counted("Followers", followers.data) },
          { value: "following", label: counted("Following", following.data) },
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
            {people.map((person) => (
              <QuietBoundary key={String(person.id)}>
                <PersonRow
                  wide
                  // Without the id, the profile opens by name, and its address can be read.
                  person={{ username: person.username, avatar: person.avatar }}
                  fallback="letter"
                  line={person.skill_title ?? undefined}
                  action={mine.data && user?.id !== String(person.id) && pillOf(person)}
                />
              </QuietBoundary>
            ))}
          </Card>
        )}
      </QueryView>
    </>
  );
}
