/*
 * Edits the filter's compare: two names and the relation between their scores. The three inputs go
 * through one helper that merges a part into what is there. The signed-in user serves only for the
 * first field's placeholder; the name is not written into the filter.
 */
import { useAuth } from "@/shell/session";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { Choices } from "./Choices";
import type { ControlProps } from "./controls";
import { NameField } from "./NameField";

const relations = { "they score higher": "higher", "they score lower": "lower" } as const;

/** Who is compared with whom, and whose scores are higher. */
export function VersusSection({ filter: { compare }, patch, onSubmit }: ControlProps) {
  const { user } = useAuth();
  // Spreading the old compare keeps the other name and the relation. It also works while compare
  // is still unset, as spreading undefined adds nothing.
  const change = (part: typeof compare) => patch({ compare: { ...compare, ...part } });
  return (
    <Section title="VERSUS" color="textMuted">
      <NameField
        label="First player"
        placeholder={user?.username ? `${user.username} (you)` : "you"}
        value={compare?.subject_username}
        onChange={(subject_username) => change({ subject_username })}
        onSubmit={onSubmit}
      />
      <Txt kind="caption" color="textDim" align="center">
        versus
      </Txt>
      <NameField
        label="Second player"
        placeholder="player name"
        value={compare?.username}
        onChange={(username) => change({ username })}
        onSubmit={onSubmit}
      />
      <Choices
        choices={Object.entries(relations).map(([label, relation]) => ({
          label,
          active: relation === (compare?.relation ?? "higher"),
          // "higher" shows as active before any relation is stored; a tap stores it.
          onPress: () => change({ relation }),
        }))}
      />
    </Section>
  );
}
