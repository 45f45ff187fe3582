/*
 * Draws the tabs above the feed, where the one for replays comes last and only if there is
 * something to show in it.
 */
import type { FeedScope } from "@/api/groups/social";
import { type SegmentOption, Segments } from "@/ui/Segments";

/**
 * The scopes that the feed can be queried for, plus one tab that is drawn from other data.
 */
export type FeedTab = FeedScope | "replay-talk";

const scopes: SegmentOption<FeedTab>[] = [
  { value: "following", label: "Following", accessibilityLabel: "Following feed" },
  { value: "me", label: "You", accessibilityLabel: "You feed" },
  { value: "global", label: "Global", accessibilityLabel: "Global feed" },
];
const replays: SegmentOption<FeedTab> = {
  value: "replay-talk",
  label: "Replays",
  accessibilityLabel: "Replays feed",
};

type ScopeTabsProps = {
  value: FeedTab;
  onChange: (tab: FeedTab) => void;
  /** Whether anybody has commented on the viewer's replays. */
  withReplays: boolean;
};

export const ScopeTabs = ({ withReplays, ...choice }: ScopeTabsProps) => (
  <Segments look="underline" options={withReplays ? [...scopes, replays] : scopes} {...choice} />
);
