export { WorldMaxEditor as default } from "@/features/worldMax/editor/WorldMaxEditor";
