/*
 * Shows one chart in a bottom sheet: the notes on it, the best play, the target, the hard judge
 * switch, the photos and the past scores. The parent opens the sheet by passing a chart and closes
 * it by passing none. The sections read from the same chart. The ones that edit it write through
 * the hooks of the feature, and the saved values come back as a new chart from the parent.
 */
import { useState } from "react";
import { Keyboard } from "react-native";
import type { Id } from "@/api/address";
import type { B1gOneChart } from "@/api/records/practice";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { chartLabel } from "@/kit/chart/modes";
import { PlaysLikeTag } from "@/kit/chart/PlaysLikeTag";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { BottomSheet } from "@/ui/BottomSheet";
import { Button } from "@/ui/Button";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { Section } from "@/ui/Section";
import { SwitchRow } from "@/ui/SwitchRow";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useHardJudge } from "../queries";
import { PlayResult } from "./PlayResult";
import { RecentPlays } from "./RecentPlays";
import { ResultPhotos } from "./ResultPhotos";
import { ScoreProgressChart } from "./ScoreProgressChart";
import { TargetForm } from "./TargetForm";

type ChartSheetProps = {
  /** Open while there is one. */
  chart: B1gOneChart | undefined;
  /**
   * Must lead the parent to stop passing the chart, because nothing in the sheet hides it
   * otherwise.
   */
  onClose: () => void;
};

/** Everything that the player keeps on one chart of the song list. */
export function ChartSheet({ chart, onClose }: ChartSheetProps) {
  // Kept while the sheet slides out.
  const [shown, setShown] = useState(chart);
  // Setting state while rendering makes React render again at once, before the children show the
  // old chart. The comparison ends this after one round. It also lets in a new object for the same
  // chart, as after a save, while an undefined chart leaves the last one in place.
  if (chart && chart !== shown) setShown(chart);
  // Until a first chart has been opened there is nothing to slide in or out.
  if (!shown) return null;
  const close = () => {
    // On phones, a field that is still focused when it goes doesn't tell, and its target would not be saved.
    Keyboard.dismiss();
    onClose();
  };
  // The sheet closes before the page opens, so a target that is still being typed is saved on the
  // way out.
  const openSong = (id: Id) => {
    close();
    openPath(links.song(id));
  };
  // Visibility follows the prop, but the content reads the kept chart. That is why the sheet can
  // slide out with its content still there.
  return (
    <BottomSheet
      visible={!!chart}
      onClose={close}
      motion="slide"
      maxHeight="92%"
      backdropLabel="Close"
      icon={
        <ChartJacket size="md" jacketUrl={shown.jacket_url} mode={shown.mode} level={shown.level} />
      }
      head={<Head chart={shown} />}
    >
      <Notes chart={shown} />
      <Section title="YOUR BEST">
        {shown.best ? (
          <PlayResult play={shown.best} day={shown.best.date_played} isLarge />
        ) : (
          <Txt kind="small" color="textMuted">
            No score on this chart yet. Play it and sync.
          </Txt>
        )}
      </Section>
      <Rule />
      <TargetForm chart={shown} />
      <Rule />
      <HardJudge chart={shown} />
      <Rule />
      <ResultPhotos chart={shown} />
      <Rule />
      <Section title="SCORE PROGRESSION">
        <ScoreProgressChart history={shown.history} target={shown.target_score} />
      </Section>
      <RecentPlays history={shown.history} />
      {!!shown.chart_id && (
        <Button
          variant="secondary"
          role="link"
          icon="chevron.right"
          label="Open the song page"
          onPress={() => openSong(shown.chart_id as Id)}
        />
      )}
    </BottomSheet>
  );
}

/**
 * A mode other than "Double" gets the colour of singles.
 */
const Head = ({ chart }: { chart: B1gOneChart }) => (
  // Clear of the badge that hangs over the picture's corner.
  <Column gap="xs" style={{ paddingLeft: space.xs }}>
    <Txt kind="heading" role="heading" numberOfLines={2}>
      {chart.title}
    </Txt>
    {!!chart.artist && (
      <Txt kind="small" color="textMuted" numberOfLines={1}>
        {chart.artist}
      </Txt>
    )}
    <Row gap="xs" wrap>
      <Pill color={chart.mode === "Double" ? "double" : "single"}>
        {chartLabel(chart.mode, chart.level)}
      </Pill>
      {!!chart.bpm && <Pill color="textMuted">{`${chart.bpm} BPM`}</Pill>}
      <PlaysLikeTag mode={chart.mode} level={chart.level} playsLike={chart.plays_like} size="xs" />
    </Row>
  </Column>
);

/**
 * The conditions are turned into booleans because React Native can't render a bare 0 or empty
 * string outside a text element. Both notes may show together.
 */
const Notes = ({ chart }: { chart: B1gOneChart }) => (
  <>
    {!!chart.new_in && (
      <Txt kind="small" color="accent">
        {`New in song list ${chart.new_in}. It was not on the earlier posters.`}
      </Txt>
    )}
    {!!chart.level_differs && (
      <Txt kind="small" color="accent">
        {`The poster lists this at ${chartLabel(chart.mode, chart.listed_level)}. Our catalog has it at ${chartLabel(chart.mode, chart.level)}, so that is what is tracked here.`}
      </Txt>
    )}
  </>
);

/** The switch moves once the service has saved it. */
function HardJudge({ chart: { chart_key, hj } }: { chart: B1gOneChart }) {
  // The switch reads the chart and keeps no state of its own. Switching it on sends hj 1, and it
  // stays off and locked until the cached chart is patched. After a failure it therefore needs no
  // turning back.
  const { write, isPending } = useHardJudge(chart_key);
  return (
    <Section title="HARD JUDGE">
      <SwitchRow
        label="Practising on hard judge"
        hint="The tournament runs on HJ. Mark that you practise this chart with it."
        on={!!hj}
        disabled={isPending}
        onChange={(on) => write({ hj: on ? 1 : 0 })}
      />
    </Section>
  );
}
