/*
 * Lists skills in a card, cut short until the reader opens it. Opening brings a search field and
 * the whole list. Both the open state and the search words live in the section, and the rows hold
 * no state. A press on a row goes up through onSkillPress with the skill itself, while the count
 * in the title stays that of the full list, whatever the search leaves.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { SkillBreakdownEntry } from "@/api/records/progress";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Press } from "@/ui/Press";
import { ProgressBar } from "@/ui/ProgressBar";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, listRow } from "@/ui/Row";
import { SearchField } from "@/ui/SearchField";
import { Section } from "@/ui/Section";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { findSkills, skillFigures } from "./skillFigures";

/**
 * Length of the closed list. With 5 skills or fewer there is nothing more to show, so a closed
 * list has no button; with 6 it reads "Show all 6".
 */
const fewest = 5;

type AllSkillsSectionProps = {
  skills: readonly SkillBreakdownEntry[];
  onSkillPress: (skill: SkillBreakdownEntry) => void;
};

/** All skills that the player has met. The first few, until the list is opened. */
export function AllSkillsSection({ skills, onSkillPress }: AllSkillsSectionProps) {
  const [isOpen, setOpen] = useState(false);
  const [search, setSearch] = useState("");
  const toggle = () => {
    setOpen(!isOpen);
    // Cleared on each toggle, so that the list opens unfiltered and not with the words from last
    // time.
    setSearch("");
  };
  // The order stays as given in both cases. Right after opening, the search is empty and matches
  // every skill, because any string includes the empty one.
  const shown = isOpen ? findSkills(skills, search) : skills.slice(0, fewest);
  return (
    <Section title="ALL SKILLS" count={skills.length}>
      <Column gap="s">
        {isOpen && (
          <SearchField placeholder="Search skills…" value={search} onChangeText={setSearch} />
        )}
        <Card padded={false}>
          {shown.map((skill) => (
            <QuietBoundary key={skill.slug || skill.name}>
              <SkillRow skill={skill} onPress={() => onSkillPress(skill)} />
            </QuietBoundary>
          ))}
          {(isOpen || skills.length > fewest) && (
            <Button
              variant="text"
              label={isOpen ? "Show less" : `Show all ${skills.length}`}
              onPress={toggle}
            />
          )}
        </Card>
      </Column>
    </Section>
  );
}

type SkillRowProps = { skill: SkillBreakdownEntry; onPress: () => void };

/**
 * The label joins name and figures into one phrase, such as "Runs, 10/40 cleared, 25%". The bar is
 * hidden from assistive technology, since it only repeats those figures.
 */
function SkillRow({ skill, onPress }: SkillRowProps) {
  const { passed, total, cleared } = skillFigures(skill);
  return (
    <Press
      label={`${skill.name}, ${passed}/${total} cleared, ${cleared}%`}
      onPress={onPress}
      style={listRow}
    >
      <Column fill gap="xxs">
        <Txt kind="label" numberOfLines={1}>
          {skill.name}
        </Txt>
        <Txt kind="caption" color="textMuted" tabular>
          {`${passed}/${total} cleared`}
        </Txt>
        <View aria-hidden style={styles.bar}>
          <ProgressBar height={4} value={passed} max={total} />
        </View>
      </Column>
      <Txt kind="label" weight="800" color="accent" tabular>
        {`${cleared}%`}
      </Txt>
    </Press>
  );
}

const styles = StyleSheet.create({ bar: { marginTop: space.xxs } });
