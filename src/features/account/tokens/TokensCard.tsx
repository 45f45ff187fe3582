/*
 * Lists the player's tokens and lets them revoke one in two steps. The card reads the list through
 * tokensQuery and holds the id of the one row that is asking for confirmation, while the rows keep
 * no state of that question themselves. A row's first button sets that id, Confirm starts the
 * write, and Cancel clears the id. When the write has changed the cached list, the row comes back
 * with revoked_at and loses its buttons.
 */
import { useState } from "react";
import type { Id } from "@/api/address";
import type { ExternalApiToken } from "@/api/records/external";
import { errorText } from "@/lib/errors";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useDebounced } from "@/ui/useDebounced";
import { usePageQuery } from "@/ui/usePageQuery";
import { useIsWriting } from "@/ui/useWrite";
import { timeOrNever } from "../timeOrNever";
import { tokensQuery, useRevokeToken } from "./queries";

const Line = ({ text }: { text: string }) => (
  <Txt kind="small" color="textMuted">
    {text}
  </Txt>
);

export function TokensCard() {
  const tokens = usePageQuery(tokensQuery);
  /** The one that asks whether to revoke it. */
  const [asked, setAsked] = useState<Id>();
  // One write hook serves all rows, so its error is shown once at the top of the card and not in
  // the row.
  const { write, error, forgetError } = useRevokeToken();
  const revoke = (id: Id) => {
    // Clears the message of an earlier failure, which would otherwise stand above the new attempt.
    forgetError();
    // The player may have moved on by the time this callback runs. If they confirm A and then ask
    // about B, the answer for A finds B in the state and leaves that question open.
    write(id, () => setAsked((now) => (now === id ? undefined : now)));
  };
  return (
    <Card title="Your tokens">
      {error && <Notice text={errorText(error, "Failed to revoke token")} />}
      <QueryView
        query={tokens}
        errorText="Could not load your tokens."
        loading={<Line text="Loading…" />}
        empty={<Line text="No tokens yet. Create one above to get started." />}
      >
        {(list) =>
          list.map((token) => (
            <QuietBoundary key={String(token.id)}>
              <TokenRow
                token={token}
                asks={token.id === asked}
                onAsk={() => setAsked(token.id)}
                onCancel={() => setAsked(undefined)}
                onConfirm={() => revoke(token.id)}
              />
            </QuietBoundary>
          ))
        }
      </QueryView>
    </Card>
  );
}

type TokenRowProps = {
  /**
   * A token with revoked_at stays in the list, dimmed and without buttons.
   */
  token: ExternalApiToken;
  /**
   * True for at most one token id, as the card holds a single one. Asking about another row closes
   * this one.
   */
  asks: boolean;
  onAsk: () => void;
  onCancel: () => void;
  onConfirm: () => void;
};

function TokenRow({ token, asks, onAsk, onCancel, onConfirm }: TokenRowProps) {
  // The default covers only a missing list. An empty one is handled where the scopes are joined,
  // and shows a dash.
  const { id, scopes = [], created_at, last_used_at, revoked_at } = token;
  // An empty name counts as missing too, so the button's spoken label still has something to call
  // the token.
  const name = token.name || "Untitled token";
  // Matches the name and the item id that useRevokeToken gives its write, so only this token's row
  // shows the dots. The two strings must stay equal.
  const isRevoking = useIsWriting("revoke-token", id);
  // It comes up below the finger, and a double tap would revoke the token.
  const isReady = useDebounced(asks, 400);
  return (
    <Row gap="m" style={{ opacity: revoked_at ? 0.55 : 1 }}>
      <Column fill gap="xxs">
        <Txt kind="label" weight="700">
          {name}
          {revoked_at && (
            <Txt kind="caption" color="textDim">
              {"  REVOKED"}
            </Txt>
          )}
        </Txt>
        <Line text={`Scopes: ${scopes.join(", ") || "—"}`} />
        <Line
          text={`Created ${timeOrNever(created_at)} · Last used ${timeOrNever(last_used_at)}`}
        />
      </Column>
      {!revoked_at && !asks && (
        <Button
          small
          variant="danger"
          label="Revoke"
          accessibilityLabel={`Revoke ${name}`}
          onPress={onAsk}
        />
      )}
      {!revoked_at && asks && (
        <Column gap="s">
          <Button
            small
            variant="danger"
            label={isRevoking ? "…" : "Confirm"}
            accessibilityLabel={`Confirm revoking ${name}`}
            disabled={isRevoking || !isReady}
            onPress={onConfirm}
          />
          <Button small variant="secondary" label="Cancel" onPress={onCancel} />
        </Column>
      )}
    </Row>
  );
}
