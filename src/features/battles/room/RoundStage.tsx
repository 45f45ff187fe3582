/*
 * Shows the chart being played and, for the host, takes the two scores or returns the chart. Typed
 * scores live in a draft tied to the user, the battle and the entry, so they do not depend on this
 * component staying mounted. Recording and returning both leave through onMove with the entry's
 * id, and each brings along the function that empties the draft. Without onMove, a waiting line
 * takes the place of the form.
 */
import type { Duel, DuelSongEntry } from "@/api/records/battles";
import { SectionRule } from "@/kit/cards/SectionRule";
import { ScoreInput } from "@/kit/contests/ScoreInput";
import { numericScore } from "@/kit/contests/scoreEntry";
import { createDrafts, useDraft } from "@/lib/drafts";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { confirmAction } from "@/ui/dialogs";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { chartFromEntry, nameOf } from "../battle";
import { DealStage } from "../deal/DealStage";
import type { Move } from "../queries";
import { WaitingForHost } from "./WaitingForHost";

/**
 * onDone is handed on with the move, as the sender cannot know here how the move ends.
 */
type OnMove = (move: Move, onDone?: () => void) => void;

type RoundStageProps = {
  battle: Duel;
  entry: DuelSongEntry;
  round: number;
  /** No chart was played before. */
  isFirst: boolean;
  isDealtHere: boolean;
  /** Missing for everybody but the host. */
  onMove?: OnMove;
  running?: Move["kind"];
};

/** A chart is on the pads. */
export function RoundStage(props: RoundStageProps) {
  const { battle, entry, round, isFirst, isDealtHere, onMove, running } = props;
  const chart = chartFromEntry(entry);
  return (
    <Column gap="l">
      <SectionRule label={`ROUND ${round}`} right="ON THE PADS" />
      <DealStage song={chart} width={196} ceremony={isFirst} animateOnMount={isDealtHere} />
      <Column gap="xs">
        <Txt kind="title" align="center">
          {chart.title}
        </Txt>
        <Txt color="textMuted" align="center">
          {[chart.artist, `${chart.mode} ${chart.level}`].filter(Boolean).join(" · ")}
        </Txt>
      </Column>
      {onMove ? (
        <ScoreEntry battle={battle} entry={entry} onMove={onMove} running={running} />
      ) : (
        <WaitingForHost text="Players are on the pads. Waiting for the host to record the scores." />
      )}
    </Column>
  );
}

/**
 * Both the start and the reset of a draft. The inputs copy before they change a field, so this
 * shared object stays empty.
 */
const noScores = { first: "", second: "" };

/** Typed at the machine, where a page is easily left by accident. */
const scoreDrafts = createDrafts("battle-scores", noScores);

/**
 * Here onMove is required: the form is rendered just for the host, so its handlers need no check.
 */
type ScoreEntryProps = Pick<RoundStageProps, "battle" | "entry" | "running"> & { onMove: OnMove };

function ScoreEntry({ battle, entry, onMove, running }: ScoreEntryProps) {
  const { user } = useAuth();
  // The entry is part of the key, so scores typed for one chart do not turn up under the next.
  const [scores, setScores] = useDraft(scoreDrafts, user?.id, `${battle.id} ${entry.id}`);
  // The draft keeps the text as typed; undefined stands for a text that gives no score, and holds
  // the result back.
  const player1 = numericScore(scores.first);
  const player2 = numericScore(scores.second);
  const isBusy = !!running;
  // Passed along as onDone, not called on the press, so sending a move does not by itself wipe
  // what was typed.
  const forget = () => setScores(noScores);

  function recordResult() {
    // The button is disabled by the same test; repeated here, it also narrows both values to
    // numbers. Comparing with undefined instead of testing for truth lets a score of 0 through.
    if (player1 === undefined || player2 === undefined) return;
    onMove({ kind: "score", entry: entry.id, player1, player2 }, forget);
  }

  const askToReturn = () =>
    confirmAction(
      "Return this chart?",
      "It will be removed from the round and can be drawn again later.",
      () => onMove({ kind: "return", entry: entry.id }, forget),
      { confirmLabel: "Return chart", destructive: true },
    );

  // Each input changes its field on top of the latest draft, so typing in one does not bring back
  // an older value of the other.
  return (
    <Column gap="m">
      <Txt kind="label" color="textMuted" align="center">
        Enter both cabinet scores
      </Txt>
      <Row gap="m" align="flex-start">
        <ScoreInput
          name={nameOf(battle, "player1")}
          value={scores.first}
          onChange={(first) => setScores((now) => ({ ...now, first }))}
          disabled={isBusy}
        />
        <ScoreInput
          name={nameOf(battle, "player2")}
          value={scores.second}
          onChange={(second) => setScores((now) => ({ ...now, second }))}
          disabled={isBusy}
        />
      </Row>
      <Button
        large
        label="Record result"
        busy={running === "score"}
        disabled={isBusy || player1 === undefined || player2 === undefined}
        onPress={recordResult}
      />
      <Button
        variant="dangerText"
        label={running === "return" ? "Returning…" : "Return chart to deck"}
        disabled={isBusy}
        onPress={askToReturn}
      />
    </Column>
  );
}
