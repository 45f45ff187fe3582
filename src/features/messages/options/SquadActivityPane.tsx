/*
 * Collects what was shared in a squad's chat, one kind at a time, from the messages it is given.
 * It fetches nothing: the chosen chip and the messages go through `sharedItems`, and each
 * resulting item becomes a row. A row leads to a page only if its item has one.
 */
import { useState } from "react";
import type { Message } from "@/api/records/messages";
import { authorName } from "@/kit/people/authorName";
import { Chips } from "@/ui/Chips";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Rail } from "@/ui/Rail";
import { Column, Row } from "@/ui/Row";
import { touchSize } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import type { Given } from "@/ui/themes";
import { useNow } from "@/ui/ticker";
import { formatShortWhen } from "./labels";
import { type BucketKey, buckets, type SharedItem, sharedItems } from "./sharedItems";

type SquadActivityPaneProps = {
  /** Only what the thread has loaded. */
  messages: readonly Message[];
  /**
   * Colors the chips and the empty state; the rows don't use it.
   */
  chatAccent: Given;
  /** Closes the sheet and opens a page. */
  onOpen: (path: string) => void;
};

export function SquadActivityPane({ messages, chatAccent, onOpen }: SquadActivityPaneProps) {
  // Starts on videos each time the pane mounts, so the choice is lost when the viewer changes
  // tabs.
  const [bucket, setBucket] = useState<BucketKey>("videos");
  // Worked out again on each render, so messages that arrive while the pane is open show up
  // without any state to update. The empty state tests this result, so it can appear although the
  // thread has messages.
  const items = sharedItems(messages, bucket);
  return (
    <Column gap="m">
      <Rail>
        <Chips
          options={buckets.map(({ key, label }) => ({ value: key, label, color: chatAccent }))}
          value={bucket}
          onChange={setBucket}
        />
      </Rail>
      {items.length === 0 && (
        <EmptyState
          icon="bolt.fill"
          color={chatAccent}
          title="Nothing yet"
          body={`Shared ${bucket} from this chat collect here.`}
        />
      )}
      {items.map((item) => (
        <QuietBoundary key={item.message.id}>
          <SharedRow item={item} onOpen={onOpen} />
        </QuietBoundary>
      ))}
    </Column>
  );
}

/**
 * Takes the type of `onOpen` from the pane's props, so the two can't drift apart.
 */
type SharedRowProps = Pick<SquadActivityPaneProps, "onOpen"> & { item: SharedItem };

function SharedRow({ item, onOpen }: SharedRowProps) {
  // Passed to `formatShortWhen` so that the age is worked out against the current time. Read in
  // the row, so a tick redraws rows and not the whole pane.
  const now = useNow();
  // Without a page the row gets no press handler and no chevron, so it doesn't promise a way on.
  const { message, title, detail, page } = item;
  const sender = authorName(message.sender.username, "unknown");
  // The filter drops an empty detail, so the line ends after the time instead of with a loose
  // separator.
  const line = [sender, formatShortWhen(message.created_at, now), detail].filter(Boolean);
  return (
    <Press role="link" onPress={page ? () => onOpen(page) : undefined}>
      <Row gap="s" style={{ minHeight: touchSize }}>
        <Column fill>
          <Txt kind="label" numberOfLines={1}>
            {title}
          </Txt>
          <Txt kind="small" color="textMuted" numberOfLines={1}>
            {line.join(" · ")}
          </Txt>
        </Column>
        {page && <IconSymbol name="chevron.right" size={18} color="textDim" />}
      </Row>
    </Press>
  );
}
