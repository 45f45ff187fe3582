/*
 * Lets an admin pick a badge and a member of the group, then flips whether that member holds the
 * badge individually. One button serves both directions, its label and request following from the
 * badge's current holders. On success the cached badge list is edited in place of a new fetch, and
 * the new holders lead the button to offer the reverse.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { type Id, isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import { lookWhether } from "@/api/lostAnswers";
import type { AdminGroupBadge, UserGroup } from "@/api/records/adminGroups";
import { adminApi } from "@/api/registry";
import { authorName } from "@/kit/people/authorName";
import { Button } from "@/ui/Button";
import { LoadFailure } from "@/ui/QueryView";
import { Select } from "@/ui/Select";
import { usePageQuery } from "@/ui/usePageQuery";
import { badgesQuery, fetchBadges, holdersOf, isHolder, membersQuery, nameOf } from "./queries";
import type { GroupWrites } from "./useGroupWrites";

type BadgeAssignmentProps = {
  group: UserGroup;
  badges: readonly AdminGroupBadge[];
  writes: GroupWrites;
};

/** Gives a badge to a single member, or takes it back. */
export function BadgeAssignment({ group, badges, writes }: BadgeAssignmentProps) {
  const client = useQueryClient();
  const query = usePageQuery(membersQuery(group.id));
  const { data: members = [] } = query;
  // Only ids are kept. The badge and member are looked up again at each render, so one that has
  // left its list becomes undefined and disables the button.
  const [badgeId, setBadgeId] = useState<Id>();
  const [memberId, setMemberId] = useState<Id>();
  const find = (all: readonly AdminGroupBadge[]) => all.find(({ id }) => isSameId(id, badgeId));
  const badge = find(badges);
  const member = members.find(({ id }) => isSameId(id, memberId));
  // Fixed for the whole press: the request, the recovery test, the wording and the cache edit all
  // use the value from the render that was pressed.
  const isHeld = isHolder(badge, member?.id);
  const toggle = () => {
    if (!badge || !member) return;
    writes.in("badges").run({
      send: () => adminApi.groups.assignBadgeToUser(group.id, badge.id, member.id, !isHeld),
      // The test passes when the badge still exists and its holding differs from before the press;
      // a badge deleted meanwhile fails it.
      recover: () =>
        lookWhether(
          async () => find(await fetchBadges(group.id)),
          (now) => !!now && isHolder(now, member.id) !== isHeld,
        ),
      done: isHeld ? "Individual badge assignment removed." : "Badge assigned to member.",
      failed: "Could not update the individual badge assignment.",
      onSuccess: () =>
        changeCached(client, badgesQuery(group.id), (listed: AdminGroupBadge[]) =>
          listed.map((each) => {
            if (!isSameId(each.id, badge.id)) return each;
            // The member is taken out first in both directions, so assigning can't list them
            // twice. With holders 4 and 7 and member 7, removing leaves 4, and assigning gives 4
            // and 7.
            const others = holdersOf(each).filter((id) => !isSameId(id, member.id));
            return { ...each, assigned_user_ids: isHeld ? others : [...others, member.id] };
          }),
        ),
    });
  };
  return (
    <>
      <Select
        label="Badge"
        options={badges.map((each) => ({ value: each.id, label: nameOf(each) }))}
        value={badgeId}
        onChange={setBadgeId}
      />
      <LoadFailure query={query} text="Could not load the members." />
      <Select
        label="Member"
        options={members.map(({ id, username }) => ({ value: id, label: authorName(username) }))}
        value={memberId}
        onChange={setMemberId}
      />
      <Button
        variant={isHeld ? "danger" : "secondary"}
        label={isHeld ? "Remove assignment" : "Assign badge"}
        disabled={!badge || !member || writes.busy}
        onPress={toggle}
      />
    </>
  );
}
