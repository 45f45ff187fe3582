/*
 * Lets a user search the catalog of skill chips, toggle them and send the resulting set as a
 * suggestion. The search text and the picked slugs are held apart, so narrowing the list neither
 * drops a pick nor changes the count shown at the top. Sending itself is the caller's work: the
 * picks go out through onSend, and isSending and failure come back in as props.
 */
import { type ReactNode, useState } from "react";
import type { SkillChip } from "@/api/records/songs";
import { Button } from "@/ui/Button";
import { PickButton } from "@/ui/PickButton";
import { Column, Row } from "@/ui/Row";
import { SearchField } from "@/ui/SearchField";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useClearOfKeyboard } from "@/ui/useClearOfKeyboard";
import { searchSkills } from "./skills";

type SkillEditorProps = {
  catalog: readonly SkillChip[];
  startWith: readonly SkillChip[];
  isSending: boolean;
  /** Why the last attempt to send failed. */
  failure: ReactNode;
  /**
   * Gets the whole set of slugs, not the difference from startWith. The send button is disabled
   * while nothing is picked, so the list has at least one.
   */
  onSend: (slugs: string[]) => void;
  onCancel: () => void;
};

/** Picks the complete set: an approved suggestion replaces all of the chart's chips. */
export function SkillEditor(props: SkillEditorProps) {
  const { catalog, startWith, isSending, failure, onSend, onCancel } = props;
  const { theme } = useTheme();
  const [search, setSearch] = useState("");
  // Seeds the picks from startWith on the first render. A later change to that prop leaves them
  // alone, so new starting chips need a new mount, for example through another key.
  const [picked, setPicked] = useState(() => startWith.map(({ slug }) => slug));
  const found = searchSkills(catalog, search);
  const finder = useClearOfKeyboard(search);
  // Works on the latest state rather than on this render's picked, so two quick presses both
  // count. With ["a", "b"], toggling a gives ["b"], and toggling it again gives ["b", "a"].
  const toggle = (slug: string) =>
    setPicked((now) =>
      now.includes(slug) ? now.filter((other) => other !== slug) : [...now, slug],
    );
  return (
    <Column gap="m" rests={isSending}>
      <Column gap="xxs">
        <Txt kind="heading">Build the complete set</Txt>
        <Txt kind="small" color="textMuted">
          Choose every chip that applies, then send it for review.
        </Txt>
        <Txt kind="small" weight="700" color="accent" aria-live="polite">
          {`${picked.length} selected`}
        </Txt>
      </Column>
      <Column ref={finder} gap="m">
        <SearchField
          value={search}
          onChangeText={setSearch}
          placeholder="Search skill chips"
          clearLabel="Clear skill search"
        />
        {found.length > 0 ? (
          <Row wrap gap="s">
            {found.map(({ slug, name }) => {
              const selected = picked.includes(slug);
              return (
                <PickButton
                  key={slug}
                  label={name}
                  accessibilityLabel={`${selected ? "Remove" : "Add"} ${name}`}
                  selected={selected}
                  color={theme.accent}
                  ink={theme.textOnAccent}
                  icon="checkmark"
                  onPress={() => toggle(slug)}
                />
              );
            })}
          </Row>
        ) : (
          <Txt color="textMuted">{`No skill chips match “${search.trim()}”.`}</Txt>
        )}
      </Column>
      {failure}
      <Row gap="s" justify="flex-end">
        <Button variant="secondary" label="Cancel" onPress={onCancel} />
        <Button
          label="Send for review"
          accessibilityLabel="Send skill suggestion for admin review"
          icon="paperplane.fill"
          busy={isSending}
          disabled={picked.length === 0}
          onPress={() => onSend(picked)}
        />
      </Row>
    </Column>
  );
}
