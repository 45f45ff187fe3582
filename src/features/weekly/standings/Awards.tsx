import { t } from "@/i18n/texts";
import { Rail } from "@/ui/Rail";
import { Section } from "@/ui/Section";
import type { AwardCategory } from "../week";
import { PodiumCard } from "./PodiumCard";

/** The best players of the week, a podium for each category. */
export const Awards = ({ categories }: { categories: readonly AwardCategory[] }) => (
  <Section title={t("wc.awards")}>
    <Rail>
      {categories.map((category) => (
        <PodiumCard key={category.key} category={category} />
      ))}
    </Rail>
  </Section>
);
