/*
 * Defines the two queries of the skill pages and turns the server's loosely typed answers into
 * records the screens can rely on. Each query calls songsApi, unwraps the answer, reads its parts
 * field by field and gives back a small object. The list of skills counts as fresh for ten
 * minutes, the charts of one skill for one minute.
 */
import { queryOptions } from "@tanstack/react-query";
import type {
  SkillDescriptionSegment,
  SkillDetail,
  SkillTag,
  TaggedChart,
} from "@/api/records/skills";
import { songsApi } from "@/api/registry";
import { readNumber } from "@/lib/numbers";
import { listOf, recordReader, text } from "@/lib/recordReader";
import { asRecord, recordFrom, recordsIn } from "@/lib/records";
import type { SkillFilter } from "./skillCharts";

/**
 * Adds these keys to the app's shared key types. The tuple has to keep the order in which
 * SKILL_QUERY_KEY builds it: the parts are nearly all strings, so two swapped ones would still
 * pass the type check.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "skills-meta": [];
    "skill-charts": [
      slug: string,
      mode: string,
      minLevel: string,
      maxLevel: string,
      sort: string,
      viewer: string | undefined,
    ];
  }
}

const readTag = recordReader<SkillTag>({ name: text, slug: text, chart_count: readNumber });

/** Every skill, and how much of the catalogue is tagged. */
export const skillsMetaQuery = queryOptions({
  queryKey: ["skills-meta"],
  // A tag without a slug is dropped, since the slug is both its link and its row key. A missing
  // name falls back to the slug, and a count that is missing or NaN to 0.
  async queryFn() {
    const { skills, totals } = recordFrom(await songsApi.skillsMeta());
    const tags = recordsIn(skills)
      .map(readTag)
      .filter(({ slug }) => slug)
      .map((tag) => ({ ...tag, name: tag.name || tag.slug, chart_count: tag.chart_count || 0 }));
    // A Map keeps the first place but the last value of a repeated key: slugs a, b, a give a, b,
    // with a from the later tag.
    return {
      // A slug that came twice would leave a row behind when the list is searched.
      skills: [...new Map(tags.map((tag) => [tag.slug, tag])).values()],
      totals: asRecord(totals),
    };
  },
  staleTime: 600_000,
});

const readSegment = recordReader<SkillDescriptionSegment>({ type: text, url: text, text });
const readSkill = recordReader<SkillDetail>({
  name: text,
  description_text: text,
  source_url: text,
  description_segments: listOf(readSegment),
  pattern_images: (list) =>
    Array.isArray(list) ? list.filter((url) => url && typeof url === "string") : [],
});

/**
 * Only the title is named here. The fields that decide on groups and scores are checked where they
 * are used, in groupCharts and scoreOf.
 */
const readChart = recordReader<TaggedChart>({ title: text });

type ViewedFilter = SkillFilter & { viewer: string | undefined };

/**
 * Whatever shapes the answer has to be in the key. Without the viewer, one person's bests could be
 * served from the cache to the next.
 */
const SKILL_QUERY_KEY = (slug: string, { mode, minLevel, maxLevel, sort, viewer }: ViewedFilter) =>
  ["skill-charts", slug, mode, minLevel, maxLevel, sort, viewer] as const;

/** A skill and the charts that ask for it, with the viewer's bests. */
export const skillChartsQuery = (slug: string, filter: ViewedFilter) =>
  queryOptions({
    queryKey: SKILL_QUERY_KEY(slug, filter),
    async queryFn() {
      const { skill, charts, total_charts } = recordFrom(
        await songsApi.skillCharts(slug, {
          mode: filter.mode,
          min_level: filter.minLevel,
          max_level: filter.maxLevel,
          sort: filter.sort,
          user_id: filter.viewer,
        }),
      );
      // When there is no skill record the result carries none, and the page then shows the slug as
      // its title and leaves the description out.
      const detail = asRecord(skill);
      return {
        skill: detail && readSkill(detail),
        charts: recordsIn(charts).map(readChart),
        total: readNumber(total_charts),
      };
    },
    staleTime: 60_000,
  });
