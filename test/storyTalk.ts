/** What every story writes to the console as it goes: its stages and clothes. */
const LINE = /^(\[LevelStory\]|setSkin |进入游戏|(in|out) range$)/;

/** True for console output that is nothing else. A failing test shows all other lines. */
export const isStoryTalk = (output: string) =>
  output
    .trim()
    .split('\n')
    .every(line => LINE.test(line));
