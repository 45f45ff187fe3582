/*
 * Checks how file names become titled groups with readable labels, and how a search narrows them.
 * One comparison covers the order of the groups, the order within them and the names.
 */
import {
  backdropLabel,
  groupHabitats,
  groupSprites,
  prettify,
  searchGroups,
} from "./galleryGroups";

const assets = (...files: string[]) =>
  files.map((file) => ({ file, url: `/revaru-assets/${file}` }));
/**
 * Flattens a group to its title followed by its labels, as in ["Rare", "Owl"].
 */
const named = (groups: ReturnType<typeof groupSprites>) =>
  groups.map(({ title, entries }) => [title, ...entries.map(({ label }) => label)]);

// `ABCDEF12` is in capitals and so no variant: it lands among the icons, and the numbering passes
// over it.
test("sprites are grouped by rarity, and their variants numbered", () => {
  const groups = groupSprites(
    assets(
      "hero-piu-0a1b2c3d.png",
      "hero-rare-owl.png",
      "hero-legendary-fire-drake.png",
      "hero-piu-ABCDEF12.png",
      "hero-special-aurora.PNG",
      "hero-piu-99aa88bb.png",
      "hero-dojo-cat.png",
    ),
  );
  expect(named(groups)).toEqual([
    ["Dojo icons", "Piu ABCDEF12", "Dojo Cat"],
    ["Special", "Aurora"],
    ["Legendary", "Fire Drake"],
    ["Rare", "Owl"],
    ["Revaru", "Revaru #1", "Revaru #2"],
  ]);
  // The icons are the one group that stays when it is empty.
  expect(named(groupSprites([]))).toEqual([["Dojo icons"]]);
});

test("backdrops are named by their files", () => {
  const files = assets("habitat-special-lava-lake.PNG", "habitat-forest.png");
  expect(named(groupHabitats(files))).toEqual([
    ["Habitats", "Forest"],
    ["Special", "Lava Lake"],
  ]);
  expect(backdropLabel("habitat-special-lava-lake.PNG")).toBe("lava lake");
  // An underscore counts as part of a word, so it stays and the `c` after it isn't raised.
  expect(prettify("ice_cave-2")).toBe("Ice_cave 2");
});

test("a search opens the variants", () => {
  const variants = Array.from(
    { length: 120 },
    (_, at) => `hero-piu-${String(at).padStart(8, "0")}`,
  );
  const groups = groupSprites(assets("hero-dojo-cat.png", ...variants));
  const [found, ...others] = searchGroups(groups, " revaru #1 ");
  expect(found).toMatchObject({ title: "Revaru" });
  // 1, 10 to 19, 100 to 119 and 120.
  expect(found?.entries).toHaveLength(32);
  expect(found?.collapsible).toBeUndefined();
  expect(others).toEqual([]);
  // Not merely equal groups, but the same array.
  expect(searchGroups(groups, "  ")).toBe(groups);
});
