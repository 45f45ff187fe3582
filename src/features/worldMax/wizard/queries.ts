import { queryOptions } from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import { isRefusal } from "@/api/client";
import type { Look } from "@/api/lostAnswers";
import type { WorldMaxPlaceResult } from "@/api/records/worldMax";
import { worldMaxApi } from "@/api/registry";
import { recordReader, text, untouched } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";
import { fetchVenue } from "../queries";
import { metresBetween, newVenue, type VenueDraft } from "./draft";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "world-max-places": [text: string, pressedAt: number];
  }
}

const readPlace = recordReader<WorldMaxPlaceResult>({
  name: text,
  display_name: text,
  address: text,
  city: text,
  country: text,
  country_code: text,
  provider_token: untouched,
  provider_snapshot: untouched,
});

/** Places on the open map. Each press asks anew. */
export const placeSearchQuery = (term: string, pressedAt: number) =>
  queryOptions({
    queryKey: ["world-max-places", term, pressedAt],
    queryFn: async () =>
      recordsIn(recordFrom(await worldMaxApi.searchPlaces(term)).candidates)
        .filter(
          ({ latitude, longitude }) => Number.isFinite(latitude) && Number.isFinite(longitude),
        )
        .map(readPlace),
    enabled: term !== "",
    retry: false,
    staleTime: Number.POSITIVE_INFINITY,
    meta: { follows: "nothing" },
  });

/** In metres: the service may round the pin. */
const samePin = 2;

/** Looks for a venue whose answer was lost: by its name, at its pin. Others may have added the same place before. */
export function lookForVenue({ name, coordinate }: VenueDraft, author: Id | undefined): Look<Id> {
  const sentName = name.trim();
  return async () => {
    const { venues } = recordFrom(await worldMaxApi.venues({ q: sentName }));
    const alike = recordsIn(venues).filter(
      (venue) =>
        venue.name === sentName && coordinate && metresBetween(venue, coordinate) < samePin,
    );
    const details = await Promise.all(alike.map(({ id }) => fetchVenue(String(id))));
    return details.find(({ venue }) => isSameId(venue.added_by_user_id, author))?.venue.id;
  };
}

/** Whatever becomes of the answer, or of the app, a second press finds what the first one has made. */
export async function publishVenue(
  draft: VenueDraft,
  author: Id | undefined,
  keep: (part: Partial<VenueDraft>) => void,
): Promise<Id> {
  const found = draft.mayExist ? await lookForVenue(draft, author)() : undefined;
  if (found !== undefined) return found;
  keep({ mayExist: true });
  try {
    const { venue } = await worldMaxApi.createVenue(newVenue(draft));
    return recordFrom(venue).id;
  } catch (failure) {
    if (isRefusal(failure)) keep({ mayExist: false });
    throw failure;
  }
}
