import { useState } from "react";
import type { SkillChip } from "@/api/records/songs";
import { errorText } from "@/lib/errors";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { PickButton } from "@/ui/PickButton";
import { Column, Row } from "@/ui/Row";
import { SearchField } from "@/ui/SearchField";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useSuggestSkills } from "../queries";
import { searchSkills } from "./skills";

type SkillEditorProps = {
  chartId: number;
  catalog: readonly SkillChip[];
  startWith: readonly SkillChip[];
  onClose: () => void;
};

/** Always the whole set: what is approved replaces the chart's chips. */
export function SkillEditor({ chartId, catalog, startWith, onClose }: SkillEditorProps) {
  const { user } = useAuth();
  const { theme } = useTheme();
  const [search, setSearch] = useState("");
  const [picked, setPicked] = useState(() => startWith.map(({ slug }) => slug));
  const suggestion = useSuggestSkills(chartId, user?.id);
  const found = searchSkills(catalog, search);
  const toggle = (slug: string) =>
    setPicked((now) =>
      now.includes(slug) ? now.filter((other) => other !== slug) : [...now, slug],
    );
  return (
    <Column gap="m">
      <Column gap="xxs">
        <Txt kind="heading">Build the complete set</Txt>
        <Txt kind="small" color="textMuted">
          Choose every chip that applies, then send it for review.
        </Txt>
        <Txt kind="small" weight="700" color="accent" aria-live="polite">
          {`${picked.length} selected`}
        </Txt>
      </Column>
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
      {suggestion.error && (
        <Notice text={errorText(suggestion.error, "Could not send this suggestion.")} />
      )}
      <Row gap="s" justify="flex-end">
        <Button
          variant="secondary"
          label="Cancel"
          disabled={suggestion.isPending}
          onPress={onClose}
        />
        <Button
          label="Send for review"
          accessibilityLabel="Send skill suggestion for admin review"
          icon="paperplane.fill"
          busy={suggestion.isPending}
          disabled={picked.length === 0}
          onPress={() => suggestion.write(picked, onClose)}
        />
      </Row>
    </Column>
  );
}
