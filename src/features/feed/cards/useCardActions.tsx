/*
 * Gives the cards of a screen one set of actions, together with the two sheets that some of them
 * open. Pressing stores the item in state here, and the sheet reads it from there, so the rows
 * need no sheets of their own. Sharing with other apps needs no state and goes straight to
 * `shareLink`.
 */
import { useState } from "react";
import type { FeedItem } from "@/api/records/social";
import { SendToMessageSheet } from "@/kit/embeds/SendToMessageSheet";
import { shareLink } from "@/kit/score/shareLink";
import type { ItemRef } from "../item/feedItem";
import { PumpedBySheet } from "../item/PumpedBySheet";
import { usePumpFeedItem } from "../item/pumps";
import type { CardActions } from "./cardActions";
import {
  buildFeedSharePayload,
  buildFeedShareSubtitle,
  buildFeedShareTitle,
  buildPublicShareTitle,
  buildPublicShareUrl,
} from "./share";

function offerToOtherApps(item: FeedItem) {
  const title = buildPublicShareTitle(item);
  const subtitle = buildFeedShareSubtitle(item);
  const text = subtitle ? `${title} · ${subtitle}` : title;
  void shareLink({ title, text, url: buildPublicShareUrl(item) });
}

/**
 * The actions that the cards share on every screen. Render `sheets` once, outside of the rows. Comments and charts are
 * left to the screen.
 */
export function useCardActions({
  onComments,
  onJacket,
}: Pick<CardActions, "onComments" | "onJacket">) {
  const onPump = usePumpFeedItem();
  // The state setters themselves serve as the actions: storing an item opens its sheet, and
  // storing undefined closes it.
  const [pumped, onPumpList] = useState<ItemRef>();
  const [shared, onShare] = useState<FeedItem>();
  const actions: CardActions = {
    onPump,
    onPumpList,
    onComments,
    onShare,
    onOsShare: offerToOtherApps,
    onJacket,
  };
  // The share builders also run while nothing is being shared, so they have to accept undefined.
  const sheets = (
    <>
      <PumpedBySheet target={pumped} onClose={() => onPumpList(undefined)} />
      <SendToMessageSheet
        visible={!!shared}
        onClose={() => onShare(undefined)}
        title={buildFeedShareTitle(shared)}
        description={buildFeedShareSubtitle(shared)}
        payload={buildFeedSharePayload(shared)}
      />
    </>
  );
  return { actions, sheets };
}
