/*
 * Draws a wrapping row of chips, one for each choice; whoever builds the choices decides what is
 * active and what a press does.
 */
import { Chip } from "@/ui/Chip";
import type { Color } from "@/ui/colors";
import { Row } from "@/ui/Row";

/**
 * label is the React key too, so it must be unique within one set.
 */
type Choice = { label: string; active: boolean; onPress: () => void };

type ChoicesProps = { choices: readonly Choice[]; color?: Color };

/** Chips in as many lines as they need. */
export const Choices = ({ choices, color = "text" }: ChoicesProps) => (
  <Row gap="s" wrap>
    {choices.map((choice) => (
      <Chip key={choice.label} {...choice} color={color} />
    ))}
  </Row>
);
