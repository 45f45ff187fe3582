import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";

type StoryHeadlineProps = {
  eyebrow: string;
  title: string;
  subtitle?: string | null;
  /** How much of a long title fits. */
  lines?: number;
};

/** What a story is about, if it isn't a photo. */
export const StoryHeadline = ({ eyebrow, title, subtitle, lines = 2 }: StoryHeadlineProps) => (
  <Column gap="xs">
    <Txt kind="eyebrow" color="accent">
      {eyebrow.toUpperCase()}
    </Txt>
    <Txt kind="display" color="#fff" numberOfLines={lines}>
      {title}
    </Txt>
    {!!subtitle && (
      <Txt kind="heading" weight="500" color="rgba(255,255,255,0.85)" numberOfLines={3}>
        {subtitle}
      </Txt>
    )}
  </Column>
);
