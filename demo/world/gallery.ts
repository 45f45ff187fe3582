/*
 * Lists the pictures for a profile, as sprites and habitats with their file names and addresses.
 * The names are put together once, when the module loads, and `assets` then adds the folder.
 */
import type { GalleryAsset, RevaruGallery } from "@/api/records/gallery";
import { createRandom } from "./random.ts";

/**
 * Splits at single spaces: "neon-alley desert" with the prefix "habitat-" gives
 * habitat-neon-alley.png and habitat-desert.png.
 */
const named = (prefix: string, names: string) =>
  names.split(" ").map((name) => `${prefix}${name}.png`);

/**
 * The fixed seed keeps the names of the variants the same each time, so a chosen picture can be
 * found again.
 */
const random = createRandom("sprite variants");
/**
 * Half of these come early in the list of sprites and half at its end.
 */
const variants = Array.from({ length: 24 }, () => `hero-piu-${random.uuid().slice(0, 8)}.png`);

const sprites = [
  ...named(
    "hero-",
    "dojo-cat front-desk night-bus drum-major pad-sweeper arrow-kid token-keeper late-shift rain-check encore stage-left warm-up cool-down first-timer",
  ),
  ...variants.slice(0, 12),
  ...named("hero-special-", "aurora new-year opening-night ten-thousandth-visitor"),
  ...named("hero-legendary-", "fire-drake storm-singer glass-knight moon-moth last-token"),
  ...named("hero-epic-", "thunder-ox tide-witch copper-golem ember-fox clockwork-owl thorn-queen"),
  ...named(
    "hero-rare-",
    "moss-giant sand-runner ice-cook lamp-lighter paper-tiger bell-ringer reed-piper",
  ),
  ...variants.slice(12),
];

const habitats = [
  ...named(
    "habitat-",
    "forest neon-alley harbour desert snowfield rooftops rice-terraces canyon lakeside orchard train-yard",
  ),
  ...named("habitat-special-", "lava-lake northern-lights comet-night"),
];

const assets = (folder: string, files: readonly string[]): GalleryAsset[] =>
  files.map((file) => ({ file, url: `/revaru-assets/${folder}/${file}` }));

/** What players can choose from for their profile. */
export const gallery = {
  sprites: assets("sprites", sprites),
  habitats: assets("habitats", habitats),
} satisfies RevaruGallery;
