/*
 * Draws one waiting song with its Steam Link switch, its charts as chips that can be removed, and
 * the form for the next chart. The row sends nothing itself: each action calls onChange with a
 * single SongChange, and busy and error come back as props. What is typed lives in the newCharts
 * draft, and the level read from it decides, for the button and the keyboard alike, whether a
 * chart can be added.
 */
import type { PendingSong } from "@/api/records/adminSongs";
import { chartLabel } from "@/kit/chart/modes";
import { useDraft } from "@/lib/drafts";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Chip } from "@/ui/Chip";
import { Field } from "@/ui/Field";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { Segments } from "@/ui/Segments";
import { radius, space } from "@/ui/scale";
import { ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { SongJacket } from "../songDurations/SongJacket";
import { inOrder, levelsOfMode, readLevel } from "./charts";
import { newCharts } from "./newCharts";
import type { PendingSongs, SongChange } from "./queries";

type SongRowProps = Pick<PendingSongs, "ranges" | "modes"> & {
  song: PendingSong;
  /**
   * Blocks the controls that send something. The mode and the level can still be edited meanwhile.
   */
  busy: boolean;
  error: Error | null | undefined;
  /**
   * Gets one change at a time. Hiding passes the whole song as shown here, so that it can be
   * compared with the server's state before it is sent.
   */
  onChange: (change: SongChange) => void;
};

/** One song with its charts so far, and the fields for the next one. */
export function SongRow({ song, ranges, modes, busy, error, onChange }: SongRowProps) {
  const { user } = useAuth();
  const { theme } = useTheme();
  // Kept by user and song outside the row. The panel uses the same two ids to put a failed chart
  // back, so the keys have to agree.
  const [draft, setDraft] = useDraft(newCharts, user?.id, song.id);
  // Follows the chosen mode. If the server names no range for it, 1 to 29 applies.
  const range = levelsOfMode(ranges, draft.mode);
  // Undefined for an empty field as well as for a number out of range. Both disable the Add
  // button, but the red border appears only if something has been typed.
  const level = readLevel(draft.level, range);
  // Co-op uses the same field and the same level property for the number of players, so only the
  // wording around it changes.
  const isCoOp = draft.mode === "CoOp";
  const isSteam = !!song.steam_link_exclusive;
  const title = song.title || "Unknown song";
  // Sorting makes a new array, so the song from the query cache stays as it is.
  const charts = inOrder(song.charts ?? []);
  const add = () => {
    // Needed although the button is disabled in these cases, because submitting from the keyboard
    // calls add directly.
    if (level === undefined || busy) return;
    onChange({ song: song.id, add: { mode: draft.mode, level } });
    // Emptied at once, without waiting for the answer, while the mode stays: after Double 18 the
    // next Double level can be typed straight away. If the write fails, the panel restores the
    // level unless a new one has been typed.
    setDraft({ mode: draft.mode, level: "" });
  };
  const steam = isSteam ? "#66c0f4" : theme.textMuted;
  // The button that hides the song is drawn only if there are charts, since a song hidden without
  // any would no longer be here to get them. Choosing another mode clears the level because the
  // range belongs to the mode: 18 may fit Double but be no number of players. The Steam Link
  // switch sends the opposite of the state shown, not a mere toggle, so the request says plainly
  // which state is wanted.
  return (
    <Card small>
      <Row gap="m" align="flex-start">
        <SongJacket url={song.jacket_url} />
        <Column fill gap="xxs">
          <Txt kind="label" numberOfLines={1}>
            {title}
          </Txt>
          <Txt kind="small" color="textMuted" numberOfLines={1}>
            {song.artist || "—"}
          </Txt>
          {!!song.title && (
            <Txt kind="caption" color="textDim" numberOfLines={1} style={{ fontStyle: "italic" }}>
              {`matches on: “${song.title}”`}
            </Txt>
          )}
        </Column>
      </Row>
      <Row wrap gap="s">
        <Press
          label={`Steam Link: ${title}`}
          selected={isSteam}
          disabled={busy}
          hitSlop={space.s}
          onPress={() => onChange({ song: song.id, steam: !isSteam })}
          style={{
            flexDirection: "row",
            alignItems: "center",
            gap: space.xs,
            minHeight: 32,
            paddingHorizontal: space.m,
            borderRadius: radius.full,
            borderWidth: 1,
            borderColor: isSteam ? steam : theme.border,
            backgroundColor: isSteam ? "#1b2838" : theme.surfaceMuted,
            opacity: busy ? 0.5 : 1,
          }}
        >
          <IconSymbol name="gamecontroller.fill" size={14} color={steam} />
          <Txt kind="small" weight="700" color={steam}>
            Steam Link
          </Txt>
        </Press>
      </Row>
      {charts.length ? (
        <Row wrap gap="s">
          {charts.map((chart) => (
            <Chip
              key={chart.id}
              label={chartLabel(chart.mode, chart.level)}
              icon="xmark"
              accessibilityLabel={`Remove ${chart.mode} ${chart.level}`}
              disabled={busy}
              onPress={() => onChange({ song: song.id, remove: chart.id })}
            />
          ))}
        </Row>
      ) : (
        <Txt kind="small" color="textDim" style={{ fontStyle: "italic" }}>
          No charts yet — this song cannot be matched by sync until one exists.
        </Txt>
      )}
      <Segments
        look="accent"
        options={modes.map((mode) => ({ value: mode, label: mode }))}
        value={draft.mode}
        onChange={(mode) => setDraft({ mode, level: "" })}
      />
      <Row gap="s" align="flex-start">
        <Column fill>
          <Field
            accessibilityLabel={isCoOp ? "Players" : "Level"}
            placeholder={`${isCoOp ? "players" : "level"} ${range[0]}-${range[1]}`}
            keyboardType="number-pad"
            value={draft.level}
            onChangeText={(typed) => setDraft({ mode: draft.mode, level: typed })}
            onSubmitEditing={add}
            style={!!draft.level && level === undefined && { borderColor: theme.danger }}
          />
        </Column>
        <Button
          label="Add"
          accessibilityLabel={`Add to ${title}`}
          busy={busy}
          disabled={level === undefined}
          onPress={add}
        />
      </Row>
      {isCoOp && (
        <Txt kind="caption" color="textDim" style={{ fontStyle: "italic" }}>
          Co-op takes the player count (C2 → 2), not a difficulty.
        </Txt>
      )}
      {error && <ErrorLine error={error} fallback="That did not work." />}
      {charts.length > 0 && (
        <Button
          small
          variant="text"
          label="Done — hide from this list"
          accessibilityLabel={`Done — hide ${title} from this list`}
          disabled={busy}
          onPress={() => onChange({ song: song.id, resolved: song })}
        />
      )}
    </Card>
  );
}
