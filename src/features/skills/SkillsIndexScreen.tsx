/*
 * Lists the skills with a search field and a choice of order, under a card that tells how much of
 * the catalogue is tagged. One query brings both the skills and the totals. Searching and sorting
 * then happen on the device, so typing sends no request. The screen holds the search text and the
 * order, and SkillList derives the visible rows from them.
 */
import { useMemo, useState } from "react";
import { View } from "react-native";
import type { SkillTag } from "@/api/records/skills";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { Chips } from "@/ui/Chips";
import { QueryView, useLoadError } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Rail } from "@/ui/Rail";
import { SearchField } from "@/ui/SearchField";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { CoverageCard } from "./CoverageCard";
import { skillsMetaQuery } from "./queries";
import { SkillRow } from "./SkillRow";
import { applySort, findTags, type SkillOrder, skillOrders } from "./skillTags";

/** Every skill that charts are tagged with. */
export function SkillsIndexScreen() {
  const meta = usePageQuery(skillsMetaQuery);
  const [search, setSearch] = useState("");
  const [sort, setSort] = useState<SkillOrder>("most");
  // Decides about the coverage card together with totals: while the first answer is pending the
  // card holds its place without numbers, and if loading fails without totals it goes away.
  const error = useLoadError(meta);
  const totals = meta.data?.totals;
  return (
    <Screen refresh={[meta]}>
      <Txt kind="small" color="textMuted">
        PIU Center skill tags. Tap one to see every chart that uses it.
      </Txt>
      {(totals || (meta.isPending && !error)) && <CoverageCard totals={totals} />}
      <SearchField
        value={search}
        onChangeText={setSearch}
        placeholder="Search skills (e.g. bracket, twist, run)"
      />
      <Rail>
        <Chips options={skillOrders} value={sort} onChange={setSort} />
      </Rail>
      <QueryView query={meta} errorText="Failed to load skills">
        {({ skills }) => <SkillList skills={skills} search={search} sort={sort} />}
      </QueryView>
    </Screen>
  );
}

type SkillListProps = { skills: readonly SkillTag[]; search: string; sort: SkillOrder };

/**
 * Outside the component, so that the memoised rows get the same function at each render.
 */
const openSkill = ({ slug }: SkillTag) => openPath(links.skill(slug));

function SkillList({ skills, search, sort }: SkillListProps) {
  // Searches first and sorts what is left. The memo spares both steps when something other than
  // these three inputs causes a render.
  const shown = useMemo(() => applySort(findTags(skills, search), sort), [skills, search, sort]);
  if (!shown.length) {
    return <EmptyState title={`No skills match “${search.trim()}”.`} />;
  }
  // Taken from the rows shown, so a search rescales the bars: if the highest count left is 4, that
  // row is full. The 1 keeps the divisor above zero when none of the rows has a chart.
  const maxCount = Math.max(1, ...shown.map(({ chart_count }) => chart_count));
  return (
    <View style={{ gap: space.s, paddingBottom: 56 }}>
      {shown.map((skill) => (
        <QuietBoundary key={skill.slug}>
          <SkillRow skill={skill} maxCount={maxCount} onPress={openSkill} />
        </QuietBoundary>
      ))}
    </View>
  );
}
