import { queryOptions } from "@tanstack/react-query";
import type { SkillReview } from "@/api/records/adminSongs";
import type { SkillChip } from "@/api/records/songs";
import { songAdminApi } from "@/api/registry";
import { readNumber } from "@/lib/numbers";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "skill-reviews": [page: number];
  }
}

const chips = listOf(recordReader<SkillChip>({ slug: text, name: text }));
const readReview = recordReader<SkillReview>({
  chart: recordOf(recordReader<NonNullable<SkillReview["chart"]>>({ title: text, artist: text })),
  current_skills: chips,
  skills: chips,
  proposer: recordOf(recordReader<NonNullable<SkillReview["proposer"]>>({ username: text })),
});

const pageSize = 25;

export const skillReviewsQuery = (page: number) =>
  queryOptions({
    queryKey: ["skill-reviews", page],
    queryFn: async () => {
      const asked = (page - 1) * pageSize;
      const answer = recordFrom(await songAdminApi.pendingChartSkillSuggestions(pageSize, asked));
      const total = readNumber(answer.total);
      return {
        suggestions: listFrom(answer.suggestions).map(readReview),
        total,
        totalPages: Math.max(1, Math.ceil(total / pageSize)),
        offset: readNumber(answer.offset ?? asked),
      };
    },
  });
