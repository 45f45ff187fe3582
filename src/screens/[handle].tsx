export { HandleRoute as default } from "@/shell/DeadEnds";
