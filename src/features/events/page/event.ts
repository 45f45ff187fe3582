import type { CommunityEvent, EventAttendee, EventRequirement } from "@/api/records/events";
import { weekdayNames } from "@/lib/time/dates";
import { utcMidnight } from "@/lib/time/days";

/** How the viewer stands with an event, and what it still wants from them. */
export function standingIn({ requirements = [], viewer, ...event }: CommunityEvent) {
  const isOpen = event.rsvp_enabled !== false;
  const isGoing = viewer?.status === "going";
  const isSignable = requirements.some(({ needs_signature }) => needs_signature);
  const required = viewer?.required_requirement_ids ?? [];
  return {
    isOpen,
    takesAnswers: isOpen && !event.is_cancelled,
    isGoing,
    isSignable,
    hasPlace: isGoing && !!viewer.confirmed,
    required: required.length,
    left: required.filter((id) => !viewer?.signed_requirement_ids?.includes(id)).length,
    directions: requirements.find(isVideo),
    lastsDays: (event.day_keys?.length ?? 0) > 1,
  };
}

/** On which days a guest comes. Those picked before the host moved the event are no longer among them. */
export const pickedDays = (event: CommunityEvent, guest: Pick<EventAttendee, "days"> | undefined) =>
  guest?.days?.filter((day) => event.day_keys?.includes(day)) ?? [];

export const isVideo = ({ kind, video_url }: EventRequirement) => kind === "video" && !!video_url;

/** "Fri 14", the same on every phone. */
export function formatDayChip(day: string) {
  const time = utcMidnight(day);
  if (time === undefined) return day;
  const date = new Date(time);
  return `${weekdayNames[date.getUTCDay()]} ${date.getUTCDate()}`;
}

export const isYouTubeUrl = (url: string | null | undefined) =>
  /youtube\.com|youtu\.be/i.test(url ?? "");

export type RosterFilter = "going" | "interested";

const comesOn =
  (day: string) =>
  ({ days }: EventAttendee) =>
    !!days?.includes(day);

/** Who answered what. A chosen day narrows those who go to a longer event. */
export function participantLists(event: CommunityEvent, filter: RosterFilter, day?: string) {
  const { attendees = [], day_keys = [] } = event;
  const going = attendees.filter(({ status }) => status === "going");
  const interested = attendees.filter(({ status }) => status === "interested");
  const days = day_keys.length > 1 ? day_keys : [];
  const chosenDay = filter === "going" && day && days.includes(day) ? day : undefined;
  return {
    going,
    interested,
    days: days.map((key) => ({ key, count: going.filter(comesOn(key)).length })),
    chosenDay,
    shown:
      filter === "interested" ? interested : chosenDay ? going.filter(comesOn(chosenDay)) : going,
  };
}
