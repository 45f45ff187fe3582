export { PlayScreen as default } from "@/kit/score/PlayScreen";
