import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import { hour } from "./time.ts";

const questions = [
  { name: "harbour.steps", text: "Hi! Are you open on bank holidays?", unread: 2 },
  { name: "mum_of_two_dancers", text: "Do you do birthday parties?", unread: 1 },
  { name: "lee.plays", text: "Thank you, see you then!", unread: 0 },
] as const;

/** What customers have asked the venue on Instagram, latest first. */
export const instagramOf = kept(({ start }) => {
  const nextId = createIds("Instagram thread");
  return questions.map(({ name, text, unread }, index) => ({
    id: String(nextId()),
    name,
    text,
    unread,
    at: start - (1 + index * 9) * hour,
  }));
});
