import { useState } from "react";
import type { PlayerSummary } from "@/api/records/social";
import { PersonRow } from "@/kit/people/PersonRow";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Segments } from "@/ui/Segments";
import { LoadingState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { useIsWriting } from "@/ui/useWrite";
import { EmptyCard } from "../EmptyCard";
import { followersQuery, followingQuery, useFollow } from "../follow";
import type { ProfilePage } from "../profilePage";

/** Who follows the player, and whom they follow. */
export function FollowersTab({ player }: ProfilePage) {
  const { user } = useAuth();
  const [list, setList] = useState<"followers" | "following">("followers");
  const followers = usePageQuery(followersQuery(player.id));
  const following = usePageQuery(followingQuery(player.id));
  const { data: mine = [] } = usePageQuery(followingQuery(user?.id ?? null));
  if (followers.isLoading || following.isLoading) return <LoadingState />;
  const lists = { followers: followers.data ?? [], following: following.data ?? [] };
  return (
    <>
      <Segments
        look="accent"
        value={list}
        onChange={setList}
        options={[
          { value: "followers", label: `Followers (${lists.followers.length})` },
          { value: "following", label: `Following (${lists.following.length})` },
        ]}
      />
      {lists[list].length === 0 ? (
        <EmptyCard text={`No ${list} yet`} />
      ) : (
        <Card padded={false}>
          {lists[list].map((person) => (
            <QuietBoundary key={String(person.id)}>
              <FollowRow
                person={person}
                followed={mine.some(({ id }) => String(id) === String(person.id))}
              />
            </QuietBoundary>
          ))}
        </Card>
      )}
    </>
  );
}

function FollowRow({ person, followed }: { person: PlayerSummary; followed: boolean }) {
  const { user } = useAuth();
  const { write } = useFollow();
  const id = String(person.id);
  const isPending = useIsWriting("follow", id);
  return (
    <PersonRow
      wide
      person={person}
      fallback="letter"
      line={person.skill_title ?? undefined}
      action={
        user &&
        user.id !== id && (
          <Button
            small
            variant={followed ? "secondary" : "primary"}
            label={followed ? "Following" : "Follow"}
            accessibilityLabel={`${followed ? "Unfollow" : "Follow"} @${person.username}`}
            busy={isPending}
            onPress={() => write({ id, next: !followed })}
          />
        )
      }
    />
  );
}
