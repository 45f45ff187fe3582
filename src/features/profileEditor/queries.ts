import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import type { GalleryAsset } from "@/api/records/gallery";
import type { PlayerProfile } from "@/api/records/profile";
import { authApi } from "@/api/registry";
import { recordFrom, recordsIn } from "@/lib/records";
import { useAuth } from "@/shell/session";
import { useWrite } from "@/ui/useWrite";
import type { ProfileChanges } from "./profileForm";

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

/** Saves the changes and shows them wherever the user's profile is cached. */
export function useSaveProfile(onSaved: () => void) {
  const cache = useQueryClient();
  const { user, changeUser, refreshUser } = useAuth();
  return useWrite({
    name: "save-profile",
    failureTitle: "Could not save your profile",
    mutationFn: (changes: ProfileChanges) => authApi.updateMe(changes),
    onSuccess(_, changes) {
      onSaved();
      if (!user) return;
      changeUser(changes);
      changeCached<PlayerProfile>(cache, { queryKey: ["profile"] }, (player) =>
        player.id === user.id ? { ...player, ...changes } : player,
      );
      void refreshUser();
      void cache.invalidateQueries({ queryKey: ["profile"] });
      void cache.invalidateQueries({ queryKey: ["user-achievements", user.id] });
    },
  });
}
