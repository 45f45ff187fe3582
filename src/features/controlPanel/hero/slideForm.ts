import type { HeroSlide } from "@/api/records/announcements";
import { hasTaken } from "@/lib/isSame";
import { readNumber } from "@/lib/numbers";
import { readWebAddress } from "@/lib/webAddress";
import type { PickedImage } from "@/platform/images";

/** Those sent without the field are shown. */
export const isActive = ({ active }: HeroSlide) => !!Number(active ?? 1);

export const toValues = (slide?: HeroSlide) => ({
  title: slide?.title ?? "",
  subtitle: slide?.subtitle ?? "",
  link: slide?.link ?? "",
  cta_label: slide?.cta_label ?? "",
  sort_order: String(slide?.sort_order ?? 0),
  active: !slide || isActive(slide),
  image: null as PickedImage | null,
});

type Values = ReturnType<typeof toValues>;

/** Empty texts are sent, too: they clear what was there. */
export const slideFields = (values: Values) => ({
  title: values.title.trim(),
  subtitle: values.subtitle.trim(),
  // Without its "https://", the home page would take a web address for a page of the app.
  link: readWebAddress(values.link) || values.link.trim(),
  cta_label: values.cta_label.trim(),
  sort_order: readNumber(values.sort_order),
  active: values.active,
});

export const toFields = (values: Values) => ({
  ...slideFields(values),
  image: values.image?.upload,
});

/** Whether a slide has all that was sent. A new picture has a new address. */
export const isSaved = (values: Values, before: HeroSlide) => (slide: HeroSlide) =>
  hasTaken(toValues(slide), values, slideFields) && (!values.image || slide.image !== before.image);

export function slideRow(slide: HeroSlide) {
  const { title, subtitle, link, sort_order } = slide;
  return {
    title: `${isActive(slide) ? "" : "Inactive • "}#${sort_order ?? 0} ${title ?? ""}`,
    detail: subtitle || link || "—",
    meta: link,
  };
}
