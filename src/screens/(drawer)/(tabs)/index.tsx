export { HomeFrame as default } from "@/shell/HomeFrame";
