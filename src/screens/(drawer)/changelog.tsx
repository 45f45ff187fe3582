export { ChangelogScreen as default } from "@/shell/ComingSoon";
