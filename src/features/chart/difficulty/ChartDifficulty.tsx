/*
 * Shows how hard a chart is for its level, with the viewer's own standing and that of the app's
 * players underneath. It fetches the report and draws it, while the choice of words and of what to
 * leave out belongs to difficultyCard. Nothing is drawn until there is data, or when
 * difficultyCard finds nothing to say.
 */
import { Card } from "@/ui/Card";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { useNow } from "@/ui/ticker";
import { usePageQuery } from "@/ui/usePageQuery";
import { difficultyQuery } from "../queries";
import { difficultyCard, type RatedChart, type Words } from "./difficulty";
import { Gauge } from "./Gauge";

type ChartDifficultyProps = RatedChart & { chartId: number };

/** How hard the chart is for its level, measured by scores. */
export function ChartDifficulty({ chartId, mode, level }: ChartDifficultyProps) {
  const { data } = usePageQuery(difficultyQuery(chartId));
  // The age of the boards in the source line is counted up to this time.
  const now = useNow();
  const card = data && difficultyCard(data, { mode, level }, now);
  if (!card) return null;
  const { measured, unmeasured, you, tavoro } = card;
  return (
    <Section title="DIFFICULTY" note="by scores">
      <Card>
        {measured ? (
          <>
            <Txt kind="title">{measured.verdict}</Txt>
            <Txt kind="small" color="textMuted">
              {measured.figures}
            </Txt>
            <Gauge {...measured.gauge} />
            <Txt kind="caption" color="textDim">
              {measured.source}
            </Txt>
          </>
        ) : (
          <Txt kind="small" color="textMuted">
            {unmeasured}
          </Txt>
        )}
        {(you || tavoro) && <Rule />}
        {you && <Line icon="person.fill" words={you} />}
        {tavoro && <Line icon="person.2.fill" words={tavoro} />}
      </Card>
    </Section>
  );
}

/**
 * Maps the tones of Words to the names of theme colours, so the wording code needn't know the
 * theme.
 */
const colors = { strong: "text", accent: "accent", danger: "danger" } as const;

/**
 * Parts with a tone become nested text and the others stay plain strings, so the line wraps as one
 * sentence. The toned text is also the React key, so two toned parts of a line must not read the
 * same.
 */
function Line({ icon, words }: { icon: IconName; words: Words[] }) {
  return (
    <Row gap="s" align="flex-start">
      <IconSymbol name={icon} size={16} color="textDim" />
      <Txt kind="small" color="textMuted" style={{ flex: 1 }}>
        {words.map(({ text, tone }) =>
          tone ? (
            <Txt key={text} kind="small" weight="800" color={colors[tone]}>
              {text}
            </Txt>
          ) : (
            text
          ),
        )}
      </Txt>
    </Row>
  );
}
