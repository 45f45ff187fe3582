/*
 * Offers a row of buttons that append a Markdown sample to a text held by the parent: a press
 * joins the current value and the sample, and hands the whole new text to onChange.
 */
import { Button } from "@/ui/Button";
import { Rail } from "@/ui/Rail";
import { Row } from "@/ui/Row";

const snippets = {
  Heading: "## Heading",
  Bold: "**bold text**",
  Italic: "*italic text*",
  List: "- List item",
  Quote: "> Quote",
};

/**
 * The line break is added only where one is lacking: "Intro" becomes "Intro\n> Quote", while ""
 * and "Intro\n" get no further one.
 */
export const withSnippet = (text: string, snippet: string) =>
  `${text}${text && !text.endsWith("\n") ? "\n" : ""}${snippet}`;

type AdminMarkdownToolbarProps = { value: string; onChange: (text: string) => void };

/** Adds examples of what a text can be made of. */
export const AdminMarkdownToolbar = ({ value, onChange }: AdminMarkdownToolbarProps) => (
  <Rail>
    <Row gap="s">
      {Object.entries(snippets).map(([label, snippet]) => (
        <Button
          key={label}
          small
          variant="secondary"
          label={label}
          onPress={() => onChange(withSnippet(value, snippet))}
        />
      ))}
    </Row>
  </Rail>
);
