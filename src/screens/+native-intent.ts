export { redirectSystemPath } from "@/start/links";
