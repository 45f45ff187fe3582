import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { changeCached, refreshAll } from "@/api/cache";
import type { User } from "@/api/records/account";
import type { GalleryAsset } from "@/api/records/gallery";
import type { PlayerProfile } from "@/api/records/profile";
import { authApi } from "@/api/registry";
import { recordFrom, recordsIn } from "@/lib/records";
import { useAuth } from "@/shell/session";
import { useWrite } from "@/ui/useWrite";
import { type ProfileChanges, type ProfileForm, userToForm } from "./profileForm";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "revaru-gallery": [];
  }
}

const assetsIn = (list: readonly GalleryAsset[] | undefined) =>
  recordsIn(list).filter(({ file, url }) => typeof file === "string" && typeof url === "string");

export const galleryQuery = queryOptions({
  queryKey: ["revaru-gallery"],
  queryFn: async () => {
    const { sprites, habitats } = recordFrom(await authApi.revaruGallery());
    return { sprites: assetsIn(sprites), habitats: assetsIn(habitats) };
  },
  staleTime: 600_000,
  meta: { follows: "nothing" },
});

/** Whether the profile has these changes. A photo gets an address of its own. */
function isStored(changes: ProfileChanges, now: ProfileForm, before: ProfileForm) {
  const sent = userToForm(changes as User);
  return (Object.keys(changes) as (keyof ProfileForm)[]).every((field) =>
    sent.avatar.startsWith("data:") && field === "avatar"
      ? now.avatar !== before.avatar
      : now[field] === sent[field],
  );
}

/** Saves the changes and shows them wherever the user's profile is cached. */
export function useSaveProfile(onSaved: () => void) {
  const cache = useQueryClient();
  const { user, changeUser, refreshUser } = useAuth();
  return useWrite({
    name: "save-profile",
    failureTitle: "Could not save your profile",
    // The address that resets the password is among the changes.
    nowOrNever: true,
    mutationFn: (changes: ProfileChanges) => authApi.updateMe(changes),
    recover: (changes) => async () => {
      const stored = await authApi.me();
      return isStored(changes, userToForm(stored), userToForm(user)) ? stored : undefined;
    },
    onSuccess(_, changes) {
      onSaved();
      if (!user) return;
      changeUser(changes);
      changeCached<PlayerProfile>(cache, { queryKey: ["profile"] }, (player) =>
        player.id === user.id ? { ...player, ...changes } : player,
      );
      void refreshUser();
      // Names and avatars stand on every page.
      refreshAll(cache);
    },
  });
}
