export { EventComposer as default } from "@/features/events/composer/EventComposer";
