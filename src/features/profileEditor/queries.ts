/*
 * Loads the gallery and keeps the sprites and habitats whose file and address are both texts, as
 * the labels are cut from the file names. An answer counts as fresh for ten minutes.
 */
import { queryOptions } from "@tanstack/react-query";
import type { GalleryAsset } from "@/api/records/gallery";
import { authApi } from "@/api/registry";
import { recordFrom, recordsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "revaru-gallery": [];
  }
}

/**
 * An odd record costs just itself, not the list.
 */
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
