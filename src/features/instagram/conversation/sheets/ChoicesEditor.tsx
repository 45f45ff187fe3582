/*
 * Edits a short list of answers that the caller holds. Typing, removing and adding each hand a new
 * array to onChange, and the list passed in is never changed. Removal is offered only above two
 * entries and adding only below four, so a list that starts within two to four stays there.
 */
import { Button } from "@/ui/Button";
import { Field } from "@/ui/Field";
import { IconButton } from "@/ui/IconButton";
import { Column, Row } from "@/ui/Row";

/**
 * Adding appends an empty answer, and nothing here trims or compares, so blank and equal answers
 * reach the owner too. Removing the second of A, B, C gives A, C, and C is then labelled Choice 2.
 */
type ChoicesEditorProps = { choices: readonly string[]; onChange: (choices: string[]) => void };

/** The two to four answers that a customer can tap. */
export const ChoicesEditor = ({ choices, onChange }: ChoicesEditorProps) => (
  <Column gap="m">
    {choices.map((choice, index) => (
      <Field
        // biome-ignore lint/suspicious/noArrayIndexKey: they have no names, and keep their order
        key={index}
        label={`Choice ${index + 1}`}
        value={choice}
        onChangeText={(text) => onChange(choices.map((each, at) => (at === index ? text : each)))}
        placeholder={index ? "Saturday" : "Thursday"}
        maxLength={20}
        right={
          choices.length > 2 && (
            <IconButton
              icon="xmark"
              label={`Remove choice ${index + 1}`}
              size={16}
              box={32}
              onPress={() => onChange(choices.filter((_, at) => at !== index))}
            />
          )
        }
      />
    ))}
    {choices.length < 4 && (
      <Row>
        <Button
          small
          variant="quiet"
          icon="plus"
          label="Add choice"
          onPress={() => onChange([...choices, ""])}
        />
      </Row>
    )}
  </Column>
);
