/*
 * Draws the form for a chart search's filter as sections of chips and fields, some of them shown
 * only for certain subjects. It keeps no state of its own: what is active is read from filter, and
 * a press sends a partial filter through patch, so a choice shows only once filter has changed.
 * The larger sections are components of their own and get all the props passed on.
 */
import { useAuth } from "@/shell/session";
import { Column } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { hasEra, hasOneEra, PLAYER_SUBJECTS, SUBJECT_BLURBS, SUBJECT_LABELS } from "../filter";
import { Choices } from "./Choices";
import type { ControlProps } from "./controls";
import {
  ERAS,
  GRADES,
  LENGTH_OPTIONS,
  offeredLevels,
  TEMPO_OPTIONS,
  toggled,
  toggleMode,
  toggleTierState,
} from "./filterChoices";
import { LevelMoveSection } from "./LevelMoveSection";
import { NameField } from "./NameField";
import { SkillSection } from "./SkillSection";
import { VersusSection } from "./VersusSection";

const hasTier = (subject: string) => subject === "charts" || subject === "my_scores";

/** The sections that the chosen subject knows, from the broadest to the finest. */
export function FilterControls(props: ControlProps) {
  // patch is given only the fields that change. Nested parts such as player and tier are spread
  // into it first, so that their other values go along.
  const { filter, options, patch, onSubmit } = props;
  const { subject, mode, levels, bpm, duration, player, tier } = filter;
  const { have_score, release } = filter;
  const { user } = useAuth();
  // Undefined when the current subject isn't among the options, in which case no sign-in notice
  // appears.
  const needsAccount = options.subjects.find(({ key }) => key === subject)?.requires_auth;
  return (
    <Column gap="l">
      <Section title="LOOKING AT" color="textMuted">
        <Choices
          color="accent"
          choices={options.subjects.map(({ key }) => ({
            label: SUBJECT_LABELS[key] ?? key,
            active: key === subject,
            onPress: () => patch({ subject: key }),
          }))}
        />
        {SUBJECT_BLURBS[subject] && (
          <Txt kind="small" color="textMuted">
            {SUBJECT_BLURBS[subject]}
          </Txt>
        )}
        {needsAccount && !user && (
          <Txt kind="small" color="danger">
            Sign in to use this one.
          </Txt>
        )}
      </Section>

      <Section title="MODE" color="textMuted">
        <Choices
          choices={options.modes.map((each) => ({
            label: each,
            active: each === mode,
            // toggleMode gets the whole filter, not just the mode, and its result is the patch.
            onPress: () => patch(toggleMode(filter, each)),
          }))}
        />
      </Section>

      <Section title="LEVEL" color="textMuted">
        <Choices
          choices={offeredLevels(options, mode).map((level) => ({
            label: String(level),
            active: levels.includes(level),
            // Several levels can be active at once: toggled gets the current list and the pressed
            // level, and its result replaces the list.
            onPress: () => patch({ levels: toggled(levels, level) }),
          }))}
        />
      </Section>

      {subject === "compare" && <VersusSection {...props} />}

      {PLAYER_SUBJECTS.includes(subject) && (
        <Section title="PLAYER" color="textMuted">
          <NameField
            label="Player"
            placeholder="player name"
            value={player?.username}
            onChange={(username) => patch({ player: { ...player, username } })}
            onSubmit={onSubmit}
          />
        </Section>
      )}

      <SkillSection {...props} />

      <Section title="TEMPO" color="textMuted">
        <Choices
          choices={Object.entries(TEMPO_OPTIONS).map(([label, min]) => ({
            label,
            active: bpm?.min === min,
            // A press on the active chip clears the tempo: with a minimum of 180, pressing 180
            // gives undefined and pressing 200 gives { min: 200 }. The object is built anew, so no
            // other bound is carried over.
            onPress: () => patch({ bpm: bpm?.min === min ? undefined : { min } }),
          }))}
        />
      </Section>

      <Section title="LENGTH" color="textMuted">
        <Choices
          choices={Object.entries(LENGTH_OPTIONS).map(([label, min]) => ({
            label,
            active: duration?.min === min,
            // As with the tempo, there is one minimum at most, and a second press takes it away.
            onPress: () => patch({ duration: duration?.min === min ? undefined : { min } }),
          }))}
        />
      </Section>

      {hasEra(subject) && (
        <Section title="SCORES FROM" color="textMuted">
          <Choices
            choices={Object.entries(ERAS)
              .filter(([, value]) => value !== "both" || !hasOneEra(subject))
              .map(([label, value]) => ({
                label,
                active: value === (filter.era ?? "phoenix2"),
                // Pressing the active era sends the same value again, so it can't be switched off.
                // With no era in the filter, phoenix2 shows as chosen.
                onPress: () => patch({ era: value }),
              }))}
          />
        </Section>
      )}

      {subject === "rebalanced" && <LevelMoveSection {...props} />}

      <GradeSection {...props} />

      {hasTier(subject) && (
        <Section title="COMMUNITY TIER" color="textMuted">
          <Choices
            choices={[
              {
                label: "no tier recorded",
                active: tier?.state === "none",
                // While "none" is the state, the tier names below aren't offered, since a chart
                // without a tier can't have a named one.
                onPress: () => patch(toggleTierState(filter, "none")),
              },
              {
                label: "has a tier",
                active: tier?.state === "named",
                onPress: () => patch(toggleTierState(filter, "named")),
              },
              ...(tier?.state === "none" ? [] : options.tiers).map((name) => ({
                label: name,
                active: !!tier?.names?.includes(name),
                // The state goes along unchanged, and several names can be active together. With
                // no tier in the filter yet, toggled is handed undefined as its list.
                onPress: () => patch({ tier: { ...tier, names: toggled(tier?.names, name) } }),
              })),
            ]}
          />
        </Section>
      )}

      {subject === "charts" && (
        <Section title="HAVE YOU PLAYED IT" color="textMuted">
          <Choices
            choices={[true, false].map((value) => ({
              label: value ? "played" : "not played",
              active: have_score === value,
              // Three values are possible: true, false, and null for no preference. With "played"
              // active, pressing it sends null, while pressing "not played" sends false.
              onPress: () => patch({ have_score: have_score === value ? null : value }),
            }))}
          />
        </Section>
      )}

      <Section title="RELEASE" color="textMuted">
        <Choices
          choices={[
            {
              label: "Phoenix 2 only",
              active: release === "phoenix2",
              // Switching this off sends "all" rather than clearing the field.
              onPress: () => patch({ release: release === "phoenix2" ? "all" : "phoenix2" }),
            },
          ]}
        />
      </Section>
    </Column>
  );
}

/** For charts that have moved, the grade is the one from before. */
function GradeSection({ filter, patch }: ControlProps) {
  const isEarlier = filter.subject === "rebalanced";
  // The same chips write to one of two fields, so a grade picked for "rebalanced" isn't shown as
  // chosen under other subjects, nor the other way round.
  const field = isEarlier ? "phoenix1" : "score";
  const chosen = filter[field]?.grade_min;
  return (
    <Section title={isEarlier ? "YOUR PHOENIX 1 GRADE" : "GRADE AT LEAST"} color="textMuted">
      <Choices
        choices={GRADES.map((grade) => ({
          label: grade,
          active: grade === chosen,
          // Other values in the same field go along with the new grade_min. Pressing the chosen
          // grade sends null; pressing another replaces it, so one at most is active.
          onPress: () =>
            patch({ [field]: { ...filter[field], grade_min: grade === chosen ? null : grade } }),
        }))}
      />
    </Section>
  );
}
