import type { FeedItem } from "@/api/records/social";

/** What the row of buttons below an item leaves to the screen. */
export type FooterActions = {
  onPump: (item: FeedItem) => void;
  /** Lists who has pumped it. */
  onPumpList: (item: FeedItem) => void;
  onComments: (item: FeedItem) => void;
  /** Sends it into a conversation. */
  onShare: (item: FeedItem) => void;
  /** Offers it to the phone's other apps. */
  onOsShare: (item: FeedItem) => void;
};

/** What the rows of played charts leave to it. */
export type ChartActions = {
  /** The chart id is 0 where the service doesn't tell it. */
  onJacket: (chartId: number, songTitle: string, mode: string, level: number) => void;
};

export type CardActions = FooterActions & ChartActions;

export type CardProps = CardActions & { item: FeedItem };
