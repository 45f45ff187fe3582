import type { MachineSetup, NewVenue } from "@/api/groups/worldMax";
import type { WorldMaxPlaceResult } from "@/api/records/worldMax";
import type { Coordinate } from "../map/WorldMap";

/** Machines of one kind, as typed. */
export type InstallationDraft = {
  cabinetCode: string;
  gameCode: string;
  price: string;
  currency: string;
  status: string;
  notes: string;
  quantity: number;
};

export type VenueDraft = {
  /** The open-map place that the venue is linked to. */
  selectedPlace?: WorldMaxPlaceResult;
  manualEntry: boolean;
  name: string;
  address: string;
  city: string;
  country: string;
  coordinate?: Coordinate;
  /** The one in the form. It is published without being saved, too. */
  currentInstallation: InstallationDraft;
  savedInstallations: readonly InstallationDraft[];
  /** The form still holds a setup that has been removed from the saved ones. */
  isCurrentRemoved: boolean;
  description: string;
  openingHours: string;
  accessNotes: string;
  website: string;
  /** It has been sent, and not refused. */
  mayExist: boolean;
};

export const emptyVenue: VenueDraft = {
  manualEntry: false,
  name: "",
  address: "",
  city: "",
  country: "",
  currentInstallation: {
    cabinetCode: "LX",
    gameCode: "phoenix-2",
    price: "",
    currency: "GBP",
    status: "active",
    notes: "",
    quantity: 1,
  },
  savedInstallations: [],
  isCurrentRemoved: false,
  description: "",
  openingHours: "",
  accessNotes: "",
  website: "",
  mayExist: false,
};

export const coordinateText = (coordinate: Coordinate | undefined) =>
  coordinate
    ? `${coordinate.latitude.toFixed(5)}, ${coordinate.longitude.toFixed(5)}`
    : "No pin selected";

const metresPerDegree = 111_320;

/** On a flat map, which is good enough for a few streets. */
export function metresBetween(from: Coordinate, to: Coordinate) {
  const perDegreeEast = metresPerDegree * Math.max(0.1, Math.cos((from.latitude * Math.PI) / 180));
  return Math.hypot(
    (to.latitude - from.latitude) * metresPerDegree,
    (to.longitude - from.longitude) * perDegreeEast,
  );
}

export const choosePlace = (draft: VenueDraft, place: WorldMaxPlaceResult): VenueDraft => ({
  ...draft,
  selectedPlace: place,
  manualEntry: false,
  name: place.name ?? "",
  address: place.address || place.display_name || "",
  city: place.city ?? "",
  country: place.country ?? "",
  coordinate: { latitude: place.latitude, longitude: place.longitude },
});

/** From now on the venue is what has been typed. */
export const beginManualEntry = (draft: VenueDraft): VenueDraft => ({
  ...draft,
  selectedPlace: undefined,
  manualEntry: true,
});

/** In metres. Beyond it lies no other entrance, but another place. */
const placeRadius = 250;

export const movePin = (draft: VenueDraft, coordinate: Coordinate): VenueDraft => ({
  ...(draft.selectedPlace && metresBetween(draft.selectedPlace, coordinate) > placeRadius
    ? beginManualEntry(draft)
    : draft),
  coordinate,
});

const placeFields = ["selectedPlace", "coordinate", "name", "address", "city", "country"] as const;

export const isSamePlace = (a: VenueDraft, b: VenueDraft) =>
  placeFields.every((field) => a[field] === b[field]);

/**
 * Moves the pin to where the phone is. That takes seconds to find out: whoever has chosen, typed or placed something since
 * the press keeps it.
 */
export function moveToPhone(draft: VenueDraft, atPress: VenueDraft, phone: Coordinate): VenueDraft {
  if (!isSamePlace(draft, atPress)) return draft;
  return {
    ...beginManualEntry(draft),
    ...(draft.selectedPlace && { name: "", address: "", city: "", country: "" }),
    coordinate: { latitude: phone.latitude, longitude: phone.longitude },
  };
}

/** Equal for setups that say the same. */
export const installationSignature = (setup: InstallationDraft) =>
  JSON.stringify([
    setup.cabinetCode,
    setup.gameCode,
    setup.price.trim(),
    setup.currency.trim().toUpperCase(),
    setup.status,
    setup.notes.trim(),
    setup.quantity,
  ]);

const isSame = (a: InstallationDraft, b: InstallationDraft) =>
  installationSignature(a) === installationSignature(b);

export const isCurrentSaved = ({ savedInstallations, currentInstallation }: VenueDraft) =>
  savedInstallations.some((saved) => isSame(saved, currentInstallation));

export function changeInstallation(
  draft: VenueDraft,
  part: Partial<InstallationDraft>,
): VenueDraft {
  const currentInstallation = { ...draft.currentInstallation, ...part };
  // A press on what is chosen already changes nothing.
  const isCurrentRemoved =
    draft.isCurrentRemoved && isSame(currentInstallation, draft.currentInstallation);
  return { ...draft, currentInstallation, isCurrentRemoved };
}

export const saveCurrentInstallation = (draft: VenueDraft): VenueDraft =>
  isCurrentSaved(draft)
    ? draft
    : {
        ...draft,
        savedInstallations: [...draft.savedInstallations, draft.currentInstallation],
        isCurrentRemoved: false,
      };

export const removeSavedInstallation = (draft: VenueDraft, index: number): VenueDraft => ({
  ...draft,
  savedInstallations: draft.savedInstallations.filter((_, place) => place !== index),
  isCurrentRemoved:
    draft.isCurrentRemoved ||
    draft.savedInstallations.some(
      (saved, place) => place === index && isSame(saved, draft.currentInstallation),
    ),
});

/** Never empty: a venue with one setup needs no saving. */
export function installationsToPublish(draft: VenueDraft) {
  const { savedInstallations: saved, currentInstallation, isCurrentRemoved } = draft;
  const isLeftOut = isCurrentSaved(draft) || (isCurrentRemoved && saved.length > 0);
  return isLeftOut ? saved : [...saved, currentInstallation];
}

/** What keeps the user from going on, or from publishing: another page may have discarded the draft meanwhile. */
export function problemAt(step: number, draft: VenueDraft) {
  const hasName = !!draft.name.trim();
  if (step === 0 && !hasName) return "Choose a search result or enter the venue name.";
  if (step === 0 && !draft.coordinate) return "Place the pin on the exact venue location.";
  if (step === 2 && !draft.coordinate) return "Confirm the venue pin first";
  if (step === 2 && !hasName) return "Give the place a name";
  return undefined;
}

const machineSetup = (setup: InstallationDraft): MachineSetup => ({
  cabinet_code: setup.cabinetCode,
  game_version_code: setup.gameCode,
  status: setup.status,
  quantity: setup.quantity,
  price_per_credit: setup.price.trim()
    ? `${setup.currency.trim().toUpperCase()} ${setup.price.trim()}`
    : undefined,
  notes: setup.notes.trim(),
});

export function newVenue(draft: VenueDraft): NewVenue {
  const { selectedPlace: place, coordinate } = draft;
  return {
    name: draft.name.trim(),
    address: draft.address.trim(),
    city: draft.city.trim(),
    country: draft.country.trim(),
    country_code: (place?.country_code ?? "").trim().toUpperCase(),
    ...(coordinate as Coordinate),
    description: draft.description.trim(),
    opening_hours: draft.openingHours.trim(),
    access_notes: draft.accessNotes.trim(),
    website: draft.website.trim(),
    provider: place?.provider || "manual",
    provider_place_id: place?.provider_place_id,
    provider_token: place?.provider_token,
    provider_url: place?.provider_url,
    provider_snapshot: place?.provider_snapshot,
    installations: installationsToPublish(draft).map(machineSetup),
  };
}
