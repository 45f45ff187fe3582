/*
 * Describes the app's menu as data: titled sections with entries that carry a text, a path, an
 * icon and optional marks. The paths are built once, when the module loads, by calling the
 * builders in `links` without a query, so an entry can't depend on an id or on who is signed in.
 * Nothing is filtered here. Restricted and unbuilt entries stand beside the others, and whoever
 * shows the list has to heed `access` and `stub`.
 */
import type { TextKey } from "@/i18n/en";
import type { IconName } from "@/ui/glyphs";
import type { AccessTag } from "./access";
import { links } from "./links";

/**
 * The optional fields speak by their absence: an entry without them covers only its own path, is
 * open to everybody and is built.
 */
export type NavItem = {
  /**
   * Kept beside `labelKey`, and nothing ties the two together: whoever renames an entry has to
   * change this text and the one behind the key.
   */
  label: string;
  /**
   * The type admits only known keys, so a misspelt one fails when types are checked and not on the
   * screen.
   */
  labelKey: TextKey;
  /**
   * A finished address, not a route pattern. Home is "/", which all the other paths begin with, so
   * marking it with `prefix` would make it match everywhere.
   */
  path: string;
  icon: IconName;
  /** Also matches all paths below its own. Nothing reads it yet. */
  prefix?: boolean;
  /**
   * Names what a user needs to be offered the entry, but checks nothing itself. The page behind
   * the path can still be opened by other ways, such as a link.
   */
  access?: AccessTag;
  /** Not built yet. */
  stub?: boolean;
};

/**
 * The items are readonly because all importers share the same arrays: sorting or adding in one
 * place would change the menu for the others.
 */
export type NavSection = { title: string; titleKey: TextKey; items: readonly NavItem[] };

/**
 * Sections and entries stand in a deliberate sequence that a reader gets by plain iteration. Each
 * section has at least one entry with neither `access` nor `stub`, so none ends up as a bare title
 * when those are dropped: in "Account", "My Account" remains. Keep it so when moving entries, or
 * let the reader skip empty sections.
 */
export const NAV_SECTIONS: readonly NavSection[] = [
  {
    title: "App",
    titleKey: "nav.section.app",
    items: [
      { label: "Home", labelKey: "nav.home", path: links.home(), icon: "house.fill" },
      {
        label: "Feed",
        labelKey: "nav.feed",
        path: links.feed(),
        icon: "bubble.left.and.bubble.right.fill",
      },
      {
        label: "Songs",
        labelKey: "nav.songs",
        path: links.songs(),
        icon: "music.note",
        prefix: true,
      },
      { label: "Tiers", labelKey: "nav.tiers", path: links.tiers(), icon: "trophy.fill" },
      {
        label: "Profile",
        labelKey: "nav.profile",
        path: links.ownProfile(),
        icon: "person.fill",
        prefix: true,
      },
    ],
  },
  {
    title: "Discover",
    titleKey: "nav.section.discover",
    items: [
      { label: "Explore", labelKey: "nav.explore", path: links.explore(), icon: "globe" },
      {
        label: "Dojo",
        labelKey: "nav.dojo",
        path: links.dojo(),
        icon: "building.2.fill",
        prefix: true,
        access: "dojo-checkin",
      },
      {
        label: "Events",
        labelKey: "nav.events",
        path: links.events(),
        icon: "calendar",
        prefix: true,
      },
      {
        label: "Shop",
        labelKey: "nav.shop",
        path: links.shop(),
        icon: "bag.fill",
        prefix: true,
        access: "payments",
      },
      {
        label: "Tournaments",
        labelKey: "nav.tournaments",
        path: links.tournaments(),
        icon: "flag.fill",
        prefix: true,
      },
      {
        label: "Live",
        labelKey: "nav.live",
        path: links.liveSessions(),
        icon: "video.fill",
        prefix: true,
      },
      {
        label: "Weekly Challenges",
        labelKey: "nav.weeklyChallenges",
        path: links.weeklyChallenges(),
        icon: "timer",
      },
      {
        label: "Lists",
        labelKey: "nav.lists",
        path: links.lists(),
        icon: "list.bullet",
        prefix: true,
      },
      {
        label: "Training",
        labelKey: "nav.training",
        path: links.training(),
        icon: "chart.line.uptrend.xyaxis",
      },
      {
        label: "Tools",
        labelKey: "nav.tools",
        path: links.tools(),
        icon: "wrench.fill",
        prefix: true,
      },
      {
        label: "What to Play",
        labelKey: "nav.whatToPlay",
        path: links.whatToPlay(),
        icon: "lightbulb.fill",
      },
      {
        label: "Chart Search",
        labelKey: "nav.chartSearch",
        path: links.chartSearch(),
        icon: "magnifyingglass",
      },
      { label: "Rival", labelKey: "nav.rival", path: links.headToHead(), icon: "person.2.fill" },
      {
        label: "Skills",
        labelKey: "nav.skills",
        path: links.skills(),
        icon: "sparkles",
        prefix: true,
      },
      { label: "Cardio", labelKey: "nav.cardio", path: links.cardio(), icon: "heart.fill" },
      {
        label: "Leaderboards",
        labelKey: "nav.leaderboards",
        path: links.leaderboards(),
        icon: "list.number",
      },
      {
        label: "World Max",
        labelKey: "nav.worldMax",
        path: links.worldMax(),
        icon: "map.fill",
        prefix: true,
      },
      { label: "Shoes", labelKey: "nav.shoes", path: links.shoes(), icon: "figure.run" },
      {
        label: "Messages",
        labelKey: "nav.messages",
        path: links.messages(),
        icon: "message.fill",
        prefix: true,
      },
      {
        label: "Posts",
        labelKey: "nav.posts",
        path: links.posts(),
        icon: "square.and.pencil",
        prefix: true,
      },
    ],
  },
  {
    title: "Account",
    titleKey: "nav.section.account",
    items: [
      {
        label: "Control Panel",
        labelKey: "nav.controlPanel",
        path: links.controlPanel(),
        icon: "slider.horizontal.3",
        access: "control-panel",
      },
      {
        label: "My Account",
        labelKey: "nav.myAccount",
        path: links.account(),
        icon: "gearshape.fill",
      },
      {
        label: "Changelog",
        labelKey: "nav.changelog",
        path: links.changelog(),
        icon: "info.circle",
        stub: true,
      },
    ],
  },
];
