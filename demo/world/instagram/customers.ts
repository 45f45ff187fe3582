import { createRandom } from "../random.ts";
import { day, hour, minute } from "../time.ts";
import { everyKind, impatient, type Line, longTalk, talks } from "./talks.ts";

/** Somebody on Instagram, and what they have written with the venue until the start. */
export type Customer = {
  username?: string;
  display_name?: string;
  picture?: string;
  isVerified?: true;
  lines: Line[];
  /** How long before the start the last message was sent. */
  ago: number;
  unread?: number;
  /** May be answered for seven days instead of one. */
  hasSupport?: true;
  /** Instagram doesn't say why they can't be answered. */
  isSilent?: true;
  /** Instagram refuses whatever is sent to them. */
  refusal?: string;
};

const names =
  "lee.plays pixel_pam odette.moves the_real_gus sora.k nina.on.tour twostep.tom ines.v bassline_ben kai_and_dog " +
  "paula.pretzel yusuf.jumps grandma.grooves jin.ah.lee marathon_max cleo.c dad.of.three vera_vinyl ollie.oxo " +
  "rhythm.rosa sam_sneakers mei.mei hank.hops tilda.t quiet.quinn freya_f noor.n benji.beats lotte.l arcade_ana";

/** Whom the venue knows on Instagram: first those with a story of their own. */
export function createCustomers(post: { id: string; caption: string }, start: number): Customer[] {
  const random = createRandom("Instagram customers");
  const [first = [], , fixed = [], bottle = [], company = []] = talks;
  const special: Customer[] = [
    {
      username: "harbour.steps",
      lines: ["Hi! Are you open on bank holidays?", "And until when?"],
      ago: 4 * minute,
      unread: 2,
    },
    {
      username: "mina.on.pads",
      display_name: "Mina",
      lines: everyKind(post, start - hour),
      ago: 16 * minute,
      unread: 1,
    },
    { username: "mum_of_two_dancers", lines: impatient, ago: 35 * minute, unread: 12 },
    {
      username: "saffron.steps",
      display_name: "Saffron",
      isVerified: true,
      lines: longTalk,
      ago: 2 * hour,
    },
    { lines: ["hello"], ago: 3 * hour, unread: 1 },
    {
      display_name: "Maximiliane von Hohenfels-Wittgenstein & the Midnight Steppers",
      isVerified: true,
      lines: ["There are nine of us, all in tailcoats. Do you have a cloakroom?"],
      ago: 5 * hour,
      unread: 1,
    },
    {
      username: "faded.photo",
      picture: "https://expired.invalid/photo.jpg",
      lines: first,
      ago: 7 * hour,
    },
    {
      username: "shy.shuffler",
      lines: ["Can I pay in cash?"],
      ago: 9 * hour,
      refusal: "Instagram could not deliver this message: the customer doesn’t accept any.",
    },
    // Their reply window closes soon after the start.
    {
      username: "last.minute.lena",
      lines: ["Is there a place left tonight?"],
      ago: day - 4 * minute,
    },
    { username: "weekend.wanda", lines: fixed, ago: 2 * day, hasSupport: true },
    { username: "silent.silas", lines: bottle, ago: 3 * day, isSilent: true },
    { username: "clicked.an.ad", lines: [], ago: 4 * day },
  ];
  const others = names.split(" ").map(
    (username, place): Customer => ({
      username,
      display_name: random.chance(0.5) ? username.split(/[._]/)[0] : "",
      picture: random.chance(0.8) ? undefined : "",
      lines: talks[place % talks.length] ?? [],
      ago: 70 * minute + place * place * 13 * minute,
      unread: place < 6 && place % 3 === 1 ? 1 : 0,
    }),
  );
  return [
    ...special,
    ...others,
    { username: "first.ever", lines: first, ago: 200 * day },
    { username: "old.friend", lines: bottle, ago: 90 * day },
    { username: "summer.guest", lines: company, ago: 40 * day },
  ];
}

/** Who has written while nobody synced: five messages. */
export const laterCustomers: Customer[] = [
  {
    username: "fresh.feet",
    lines: ["Hi there!", "Do you sell gift cards?", "It’s for my sister"],
    ago: 0,
    unread: 3,
  },
  { username: "night.owl.nadia", lines: ["Still open?", "I can see light 👀"], ago: 0, unread: 2 },
];
