import type { HeroSlide, Notice } from "@/api/records/announcements";
import { kept } from "./kept.ts";
import { day, serverTime } from "./time.ts";

/** The slides at the top of the home page. Their pictures are paths here. */
export const slidesOf = kept((): HeroSlide[] => [
  {
    id: 1,
    title: "Twelve new songs on both cabinets",
    subtitle: "From gentle singles to doubles that need a second towel.",
    image: "/pictures/hero/stage-262.svg",
    image_mobile: "/pictures/hero/pad-262.svg",
    link: "/songs",
    cta_label: "Have a look",
    sort_order: 1,
    active: 1,
  },
  {
    id: 2,
    title: "The dojo is open over the holidays",
    subtitle: "Every day from noon to midnight, with hot chocolate at the counter.",
    image: "/pictures/hero/stage-168.svg",
    image_mobile: "",
    link: "https://tavoro.example/support",
    cta_label: "",
    sort_order: 2,
    active: 1,
  },
  {
    id: 3,
    title: "Cabinet 2 has new sensors",
    subtitle: "",
    image: "",
    image_mobile: "",
    link: "",
    cta_label: "",
    sort_order: 3,
    active: 1,
  },
]);

export const noticesOf = kept(({ start }): Notice[] => {
  const notice = (id: number, daysAgo: number, title: string, content: string): Notice => ({
    id,
    title,
    content,
    pinned: id > 3,
    created_at: serverTime(start - daysAgo * day),
  });
  return [
    notice(5, 4, "Shoes on the pads, please", "Clean soles only. Spare pairs are at the counter."),
    notice(4, 30, "Sunday: last call for lost things", "What is left goes to charity."),
    notice(
      3,
      1,
      "Thursday: open from two, since both cabinets get new screens",
      "It takes the whole morning.",
    ),
    notice(2, 9, "", "The card reader at the door works again."),
    notice(1, 21, "Tuesdays: beginners’ hour", "From six to seven, all levels up to 9."),
  ];
});
