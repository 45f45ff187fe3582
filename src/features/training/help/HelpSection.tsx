/*
 * Puts a heading with a help button above its content and passes the button's topic on to
 * `onHelp`. Only the children stand inside the `QuietBoundary`, so the heading and its button
 * don't depend on whether the content renders.
 */
import type { ReactNode } from "react";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { HelpButton } from "./HelpButton";
import type { HelpTopic } from "./trainingHelp";

type HelpSectionProps = {
  title: string;
  topic: HelpTopic;
  onHelp: (topic: HelpTopic) => void;
  children: ReactNode;
};

/** A `Section` whose heading has a "?". */
export const HelpSection = ({ title, topic, onHelp, children }: HelpSectionProps) => (
  <Column gap="s">
    <Row gap="s">
      <Txt kind="eyebrow" color="accent" role="heading">
        {title}
      </Txt>
      <HelpButton topic={topic} onHelp={onHelp} />
    </Row>
    <QuietBoundary>{children}</QuietBoundary>
  </Column>
);
