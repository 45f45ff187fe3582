import type { Play } from "@/api/records/plays";
import { recordReader, text, untouched } from "@/lib/recordReader";

/** For records that hold the fields of a play among others. */
export const playFields = {
  username: text,
  avatar: text,
  song_title: text,
  mode: text,
  hr_series: untouched,
};

export const readPlay = recordReader<Play>(playFields);
