/*
 * Draws the main division of the week as one link to the challenge page. The head with the week is
 * there in any case, the figures only if main is given. Below them comes the podium or, as long as
 * nobody is placed, the charts to play and a line that says so. A screen reader gets a single
 * sentence instead of the card's content.
 */
import { Pressable } from "react-native";
import { plural } from "@/lib/labels";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { Press } from "@/ui/Press";
import { Rail } from "@/ui/Rail";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { ChartPreview } from "./ChartPreview";
import type { challengeHome } from "./challengeHome";
import { NoPlaysYet } from "./NoPlaysYet";
import { Podium } from "./Podium";
import { PodiumRow } from "./PodiumRow";
import { placingInWords } from "./placing";

/**
 * Derived from what challengeHome returns, so a change of shape there shows up here as a type
 * error.
 */
type MainCardProps = Pick<NonNullable<ReturnType<typeof challengeHome>>, "weekKey" | "main">;

/**
 * Shared by the card and the previews within it, so a press on either leads to the same page.
 */
const open = () => openPath(links.weeklyChallenges());

const noScores = "No scores this week yet — be the first.";

/**
 * Builds the label from the facts on the card. Without main, facts is undefined and only the
 * heading and week remain: "Weekly challenges, 2026-W09". An empty weekKey is filtered out, so no
 * stray comma is read.
 */
function spokenCard({ weekKey, main }: MainCardProps) {
  const places = main?.podium.map(placingInWords) ?? [];
  const facts = main && [
    plural(main.charts, "chart"),
    plural(main.players, "player"),
    `highest level ${main.maxLevel}`,
    ...(places.length > 0 ? places : [noScores]),
  ];
  return ["Weekly challenges", weekKey, ...(facts ?? [])].filter(Boolean).join(", ");
}

/**
 * Main is undefined in a week where only co-op has charts. The previews are kept from focus and
 * from screen readers, as the surrounding link already speaks for them.
 */
export const MainCard = ({ weekKey, main }: MainCardProps) => (
  <Press role="link" dim={0.85} label={spokenCard({ weekKey, main })} onPress={open}>
    <Card
      aria-hidden
      eyebrow="WEEKLY CHALLENGES"
      right={
        <Txt kind="caption" color="textDim" tabular>
          {weekKey}
        </Txt>
      }
    >
      {main && (
        <>
          <StatGrid>
            <StatTile perRow={3} label="Charts" value={String(main.charts)} />
            <StatTile perRow={3} label="Players" value={String(main.players)} />
            <StatTile perRow={3} label="Max Lv" value={String(main.maxLevel)} />
          </StatGrid>
          {main.podium.length > 0 ? (
            <Podium>
              {main.podium.map((placing) => (
                <PodiumRow key={placing.user_id} placing={placing} />
              ))}
            </Podium>
          ) : (
            <>
              {main.previews.length > 0 && (
                <Rail>
                  {/* Each takes its own press: while the card is held, Android lets nothing in it scroll. */}
                  {main.previews.map((chart) => (
                    <Pressable
                      key={chart.id}
                      accessible={false}
                      tabIndex={-1}
                      hitSlop={space.xs}
                      onPress={open}
                    >
                      <ChartPreview chart={chart} />
                    </Pressable>
                  ))}
                </Rail>
              )}
              <NoPlaysYet>{noScores}</NoPlaysYet>
            </>
          )}
        </>
      )}
    </Card>
  </Press>
);
