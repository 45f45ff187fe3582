/**
 * Catalogue titles with their Korean titles, in alphabetical order. If two differ only in case, the later one wins. These
 * are the songs of the stand-in service; a build for players replaces them with the game's own.
 */
export const songTitlesKo: readonly (readonly [english: string, korean: string])[] = [
  ["Clockwork Heart", "태엽 심장"],
  ["Dragon Kite", "하늘을 나는 용"],
  ["Fireflies", "반딧불이"],
  ["Glass Carousel", "유리 회전목마"],
  ["Last Train Home", "막차"],
  ["Moonlit Stairway", "달빛 계단"],
  ["Mountain Echo", "산울림"],
  ["NEON TIDE", "네온 물결 - SHORT CUT -"],
  ["Neon Tide", "네온 물결"],
  ["Paper Lantern", "종이 등불"],
  ["Plum Rain", "장마"],
  ["Rice Cake Rhythm", "떡방아 리듬"],
  ["Robot’s Lullaby", "로봇의 자장가"],
  ["Sea of Static", "잡음의 바다"],
  ["Seoul Midnight Bus", "서울 심야 버스"],
  ["Star☆Parade", "별☆행진"],
  ["Thunder Drumline", "천둥 북소리"],
  ["Tiger on the Roof", "지붕 위의 호랑이"],
  ["Tiger on the Roof - SHORT CUT -", "지붕 위의 호랑이 - SHORT CUT -"],
  ["Winter Arcade", "겨울 오락실"],
];
