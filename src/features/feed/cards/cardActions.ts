import type { FeedItem } from "@/api/records/social";

export type FooterActions = {
  onPump: (item: FeedItem) => void;
  onPumpList: (item: FeedItem) => void;
  onComments: (item: FeedItem) => void;
  /** Sends the item to a chat. */
  onShare: (item: FeedItem) => void;
  /** Shares the item with other apps. */
  onOsShare: (item: FeedItem) => void;
};

export type ChartActions = {
  /** The chart id is 0 if the service didn't send it. */
  onJacket: (chartId: number, songTitle: string, mode: string, level: number) => void;
};

export type CardActions = FooterActions & ChartActions;

export type CardProps = CardActions & { item: FeedItem };
