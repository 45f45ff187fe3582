/*
 * Turns one board move into a row: the jacket first, then chart and score, then the rating gain
 * and the day at the end. The texts are worked out before the markup because the same strings
 * serve both the screen and the one sentence spoken for the row. An optional text is false when
 * there is nothing to tell, which hides it on screen and drops it from the spoken sentence.
 */
import { StyleSheet } from "react-native";
import type { BoardImprovement } from "@/api/records/progress";
import { displaySongTitle } from "@/i18n/songTitles";
import { formatNumber } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { inks } from "@/ui/colors";
import { rowWords } from "@/ui/ItemRow";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { ChartJacket } from "../../chart/ChartJacket";
import { shortDate } from "./shortDate";

type ImprovementRowProps = { item: BoardImprovement; showPlayer?: boolean };

/** One move on a board: what was played, the new score, and what it did for the player's rating. */
export function ImprovementRow({ item, showPlayer }: ImprovementRowProps) {
  const { theme } = useTheme();
  // A mode other than exactly "Double", a missing one included, is drawn as a single: letter S, in
  // red.
  const isDouble = item.mode === "Double";
  const letter = isDouble ? "D" : "S";
  const modeColor = isDouble ? "emerald" : "red";
  // Level 22 in Double gives "D22"; without a level the bare letter stays, which also stands in
  // for a missing jacket.
  const chart = letter + (item.level ?? "");
  const modeSlot = readNumber(item.top50_position_mode);
  const totalSlot = readNumber(item.top50_position_total);
  // The comparison is false for 0 and for NaN alike, so a slot that is not a real place shows no
  // pill.
  const modeText = modeSlot > 0 && `${letter} TOP 50 · #${modeSlot}`;
  const totalText = totalSlot > 0 && `ALL · #${totalSlot}`;
  const gain = readNumber(item.rating_delta);
  // Losses are left out, so the plus sign can be fixed text: 1.5 gives "+1.50", while -1 gives
  // false.
  const gainText = gain > 0 && `+${formatNumber(gain, 2)}`;
  // A kind other than "upscore" is worded as a first entry, even when `old_score` is filled in.
  const move =
    item.kind === "upscore"
      ? `${formatNumber(item.old_score)} → ${formatNumber(item.new_score)}`
      : `${formatNumber(item.new_score)}  ·  new to top 300`;
  const score = showPlayer && item.player_name ? `${item.player_name}  ·  ${move}` : move;
  const title = displaySongTitle(item.song_title);
  // `||` rather than `??`, so that an empty `played_at` gives way to `detected_at` too.
  const day = shortDate(item.played_at || item.detected_at);
  const facts = [`${chart} ${title}`, score, modeText, totalText, gainText, day];
  return (
    <Row gap="m" {...spoken(facts.filter(Boolean).join(", "))}>
      <ChartJacket
        jacketUrl={item.jacket_url}
        size="xs"
        withBadge={false}
        fallback={chart}
        fallbackColor={inks[modeColor]}
      />
      <Row wrap fill gap="s">
        <Column gap="xxs" style={styles.words}>
          <Txt kind="label" numberOfLines={1}>
            <Txt kind="label" weight="800" color={modeColor}>
              {chart}
            </Txt>{" "}
            {title}
          </Txt>
          {/* As many lines as it needs: a long name or large letters would hide the score. */}
          <Txt kind="small" color="textMuted" tabular>
            {score}
          </Txt>
          {(modeText || totalText) && (
            <Row gap="xs" wrap>
              {modeText && (
                <Pill color="accent" fill={theme.accentTint}>
                  {modeText}
                </Pill>
              )}
              {totalText && <Pill color="sky">{totalText}</Pill>}
            </Row>
          )}
        </Column>
        <Column align="flex-end" style={styles.right}>
          {gainText && (
            <Txt kind="label" weight="800" color="emerald" tabular>
              {gainText}
            </Txt>
          )}
          <Txt kind="caption" color="textDim">
            {day}
          </Txt>
        </Column>
      </Row>
    </Row>
  );
}

/**
 * The basis comes after the spread, so 120 wins over one from `rowWords`. The automatic margin
 * keeps the gain and the day at the end, even on a line of their own.
 */
const styles = StyleSheet.create({
  // With large letters, the right side goes below.
  words: { ...rowWords, flexBasis: 120 },
  right: { marginLeft: "auto" },
});
