/*
 * Searches for players and adds the one that is tapped to a watchlist. The typed text drives
 * everything: trimmed, it becomes the search term, the hits come back as rows, and each row has
 * its own write with its own waiting and error state. A successful add clears the field, which
 * brings back the opening hint.
 */
import { useState } from "react";
import { ActivityIndicator } from "react-native";
import type { PlayerSearchHit } from "@/api/records/watchlists";
import { errorText } from "@/lib/errors";
import { Card } from "@/ui/Card";
import { IconButton } from "@/ui/IconButton";
import { IconSymbol } from "@/ui/IconSymbol";
import { ItemRow } from "@/ui/ItemRow";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { SearchField } from "@/ui/SearchField";
import { Txt } from "@/ui/Txt";
import { useColor, useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { playerSearchQuery, useWatchPlayer } from "./queries";
import { hitLine } from "./standings";

type AddPlayerPanelProps = { watchlistId: number; onClose: () => void };

/** Finds anybody on the public boards. */
export function AddPlayerPanel({ watchlistId, onClose }: AddPlayerPanelProps) {
  const { theme } = useTheme();
  // Kept as typed, spaces included, so that the field shows what was entered; only the search uses
  // the trimmed form.
  const [text, setText] = useState("");
  const term = text.trim();
  // Counted after trimming, so "a " is still one character and searches nothing.
  const isSearching = term.length >= 2;
  // The hook runs on every render, as hooks must; the flag holds back the request while the term
  // is too short.
  const search = usePageQuery({ ...playerSearchQuery(watchlistId, term), enabled: isSearching });
  return (
    <Card>
      <Row gap="s">
        <Column fill>
          <SearchField
            autoFocus
            value={text}
            onChangeText={setText}
            placeholder="Search the leaderboards…"
          />
        </Column>
        <IconButton
          icon="xmark"
          label="Close player search"
          size={18}
          box={32}
          color="textMuted"
          onPress={onClose}
        />
      </Row>
      {isSearching ? (
        <QueryView
          query={search}
          errorText="Could not search the boards."
          loading={<ActivityIndicator size="small" color={theme.spinner} />}
          empty={<Hint text="No players found. Names must match the boards exactly." />}
        >
          {(hits) => (
            <Column>
              {hits.map((hit) => (
                <QuietBoundary key={hit.name_key}>
                  <HitRow
                    watchlistId={watchlistId}
                    hit={hit}
                    // What has been typed since belongs to the next search.
                    onAdded={() => setText((now) => (now === text ? "" : now))}
                  />
                </QuietBoundary>
              ))}
            </Column>
          )}
        </QueryView>
      ) : (
        <Hint text="Type at least two characters. Anyone on the pumbility or OVER Lv.20+ boards can be watched." />
      )}
    </Card>
  );
}

const Hint = ({ text }: { text: string }) => (
  <Txt kind="small" color="textMuted">
    {text}
  </Txt>
);

/**
 * The parent decides in onAdded what an addition does to the search field; the row merely reports
 * it.
 */
type HitRowProps = { watchlistId: number; hit: PlayerSearchHit; onAdded: () => void };

/**
 * While the write is pending the row is disabled and a spinner replaces the plus. After a failure
 * the error takes the place of the hit's line, and the row can be pressed again.
 */
function HitRow({ watchlistId, hit, onAdded }: HitRowProps) {
  const ink = useColor();
  const { write, isPending, error } = useWatchPlayer(watchlistId, hit);
  // A hit without a name gets an empty title instead of the word "undefined" in its label.
  const { player_name: name = "" } = hit;
  return (
    <ItemRow
      picture={null}
      title={name}
      label={`Watch ${name}`}
      disabled={isPending}
      onPress={() => write(undefined, onAdded)}
      line={
        <Txt kind="small" color={error ? "danger" : "textMuted"} tabular>
          {error ? errorText(error, "Could not add the player.") : hitLine(hit)}
        </Txt>
      }
      right={
        isPending ? (
          <ActivityIndicator size="small" color={ink("accent")} />
        ) : (
          <IconSymbol name="plus" size={18} color="accent" />
        )
      }
    />
  );
}
