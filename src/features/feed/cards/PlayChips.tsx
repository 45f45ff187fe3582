/*
 * Makes the small coloured marks that go with a play: its plate, its rank and the rating it
 * gained. PlayChips serves a single chart, PumbilityGain a whole batch.
 */
import type { ClearEntry } from "@/api/records/social";
import { PlateBadge } from "@/kit/grade/PlateBadge";
import { TopRankPill } from "@/kit/score/TopRankPill";
import { formatNumber } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { Pill } from "@/ui/Pill";
import { useTheme } from "@/ui/theme";
import { tones } from "./tones";

/**
 * Null, 0, negative numbers and NaN all fail this test, so no chip ever says "+0".
 */
const isGain = (value: unknown): value is number => typeof value === "number" && value > 0;

/** The highlights of a new best or a first clear. */
export function PlayChips({ play }: { play: ClearEntry }) {
  const { theme } = useTheme();
  const { plate, over_top100_rank, pumbility_gain } = play;
  return (
    <>
      <PlateBadge plate={plate} size="xs" />
      <TopRankPill rank={over_top100_rank} />
      {isGain(pumbility_gain) && (
        <Pill color={theme.accent}>{`+${formatNumber(pumbility_gain, 2)}`}</Pill>
      )}
    </>
  );
}

/** What a batch has added to the player's rating. */
export function PumbilityGain({ gain }: { gain: ClearEntry["pumbility_gain"] }) {
  // The comparison yields false for 0, which React leaves out; a bare 0 would be drawn as text.
  const points = readNumber(gain);
  return (
    points > 0 && <Pill color={tones.pumbility}>{`+${formatNumber(points, 2)} Pumbility`}</Pill>
  );
}
