import type { TextKey } from "@/i18n/en";
import type { IconName } from "@/ui/glyphs";
import type { AccessTag } from "./access";

export type NavItem = {
  label: string;
  labelKey: TextKey;
  path: string;
  icon: IconName;
  /** Stands for every path below its own, too. */
  prefix?: boolean;
  access?: AccessTag;
  /** Its page is still to come. */
  stub?: boolean;
};

export type NavSection = { title: string; titleKey: TextKey; items: readonly NavItem[] };

/** The app's main destinations, in the order of the menu. */
export const NAV_SECTIONS: readonly NavSection[] = [
  {
    title: "App",
    titleKey: "nav.section.app",
    items: [
      { label: "Home", labelKey: "nav.home", path: "/", icon: "house.fill" },
      {
        label: "Feed",
        labelKey: "nav.feed",
        path: "/feed",
        icon: "bubble.left.and.bubble.right.fill",
      },
      { label: "Songs", labelKey: "nav.songs", path: "/songs", icon: "music.note", prefix: true },
      { label: "Tiers", labelKey: "nav.tiers", path: "/tiers", icon: "trophy.fill" },
      {
        label: "Profile",
        labelKey: "nav.profile",
        path: "/profile",
        icon: "person.fill",
        prefix: true,
      },
    ],
  },
  {
    title: "Discover",
    titleKey: "nav.section.discover",
    items: [
      { label: "Explore", labelKey: "nav.explore", path: "/explore", icon: "globe" },
      {
        label: "Dojo",
        labelKey: "nav.dojo",
        path: "/dojo",
        icon: "building.2.fill",
        prefix: true,
        access: "dojo-checkin",
      },
      { label: "Events", labelKey: "nav.events", path: "/events", icon: "calendar", prefix: true },
      {
        label: "Shop",
        labelKey: "nav.shop",
        path: "/shop",
        icon: "bag.fill",
        prefix: true,
        access: "payments",
      },
      {
        label: "Tournaments",
        labelKey: "nav.tournaments",
        path: "/tournaments",
        icon: "flag.fill",
        prefix: true,
      },
      { label: "Live", labelKey: "nav.live", path: "/live", icon: "video.fill", prefix: true },
      {
        label: "Weekly Challenges",
        labelKey: "nav.weeklyChallenges",
        path: "/weekly-challenges",
        icon: "timer",
      },
      { label: "Lists", labelKey: "nav.lists", path: "/lists", icon: "list.bullet", prefix: true },
      {
        label: "Training",
        labelKey: "nav.training",
        path: "/training",
        icon: "chart.line.uptrend.xyaxis",
      },
      { label: "Tools", labelKey: "nav.tools", path: "/tools", icon: "wrench.fill", prefix: true },
      {
        label: "What to Play",
        labelKey: "nav.whatToPlay",
        path: "/what-to-play",
        icon: "lightbulb.fill",
      },
      {
        label: "Chart Search",
        labelKey: "nav.chartSearch",
        path: "/chart-search",
        icon: "magnifyingglass",
      },
      { label: "Rival", labelKey: "nav.rival", path: "/head-to-head", icon: "person.2.fill" },
      { label: "Skills", labelKey: "nav.skills", path: "/skill", icon: "sparkles", prefix: true },
      { label: "Cardio", labelKey: "nav.cardio", path: "/cardio", icon: "heart.fill" },
      {
        label: "Leaderboards",
        labelKey: "nav.leaderboards",
        path: "/leaderboards",
        icon: "list.number",
      },
      {
        label: "World Max",
        labelKey: "nav.worldMax",
        path: "/world-max",
        icon: "map.fill",
        prefix: true,
      },
      { label: "Shoes", labelKey: "nav.shoes", path: "/shoes", icon: "figure.run" },
      {
        label: "Messages",
        labelKey: "nav.messages",
        path: "/messages",
        icon: "message.fill",
        prefix: true,
      },
      {
        label: "Posts",
        labelKey: "nav.posts",
        path: "/posts",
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
        path: "/control-panel",
        icon: "slider.horizontal.3",
        access: "control-panel",
      },
      { label: "My Account", labelKey: "nav.myAccount", path: "/account", icon: "gearshape.fill" },
      {
        label: "Changelog",
        labelKey: "nav.changelog",
        path: "/changelog",
        icon: "info.circle",
        stub: true,
      },
    ],
  },
];
