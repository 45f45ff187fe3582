export { ChangelogScreen as default } from "@/shell/ChangelogScreen";
