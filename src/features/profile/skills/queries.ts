/*
 * Fetches a player's skill breakdown and puts it into the form that playedSkills takes: the skills
 * themselves, with strengths and weaknesses as lists of slugs. A skill without a name gets its
 * slug as name, so that rows and search have something to work with.
 */
import { queryOptions } from "@tanstack/react-query";
import type { SkillBreakdownEntry, SkillChart } from "@/api/records/progress";
import { songsApi } from "@/api/registry";
import { recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "skill-breakdown": [player: string];
  }
}

const chart = recordOf(
  recordReader<SkillChart>({ song_title: text, mode: text, level: text, grade: text }),
);

const readSkill = recordReader<SkillBreakdownEntry>({
  slug: text,
  name: text,
  average_grade: text,
  best_chart: chart,
  worst_chart: chart,
});

/**
 * Anything but an array counts as no slugs. Entries become strings because playedSkills looks them
 * up in a Map, where 7 and "7" are different keys.
 */
const slugsFrom = (list: unknown) => (Array.isArray(list) ? list.map(String) : []);

export const skillBreakdownQuery = (player: string) =>
  queryOptions({
    queryKey: ["skill-breakdown", player],
    async queryFn() {
      const answer = recordFrom(await songsApi.skillBreakdown(player));
      return {
        skills: recordsIn(answer.skills)
          .map(readSkill)
          .map((skill) => ({ ...skill, name: skill.name || skill.slug })),
        strengths: slugsFrom(answer.strengths),
        weaknesses: slugsFrom(answer.weaknesses),
      };
    },
    staleTime: 300_000,
  });
