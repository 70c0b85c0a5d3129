/** A line of the talk with the prince. */
export interface TalkNode {
  text: string;
  /** The lines that may follow; null ends the talk. */
  next: number[] | null;
  /** Minnow's lines are offered as choices. */
  isAnswer: boolean;
  /** Seconds from the typed reply to this line until the talk goes on. */
  delay: number;
  /** The bubble's side: 0 is Minnow's. */
  dir: number;
}

const asks = (text: string, reply: number): TalkNode => ({ text, next: [reply], isAnswer: true, delay: 1, dir: 0 });
const replies = (text: string, next: number[] | null = null): TalkNode => ({
  text,
  next,
  isAnswer: false,
  delay: 1,
  dir: 1,
});

/** Three choices from node 0, and he gives himself away on every path. */
export const interview: Record<number, TalkNode> = {
  0: { text: '', next: [1, 14], isAnswer: false, delay: 0, dir: 0 },
  1: asks('你真的是王子吗？', 2),
  2: replies('星期二刚当上！', [3, 9]),
  3: asks('你的城堡在哪儿？', 4),
  4: replies('在游乐园，门票二十。', [5, 7]),
  5: asks('可以去做客吗？', 6),
  6: replies('欢迎！记得脱鞋。'),
  7: asks('城堡几点关门？', 8),
  8: replies('六点，下雨就提前。'),
  9: asks('你有多少骑士？', 10),
  10: replies('二十个，都是塑料的。', [11, 12]),
  11: asks('可以见见他们吗？', 6),
  12: asks('骑士吃什么？', 13),
  13: replies('不吃饭，装电池。'),
  14: asks('你当王子多久了？', 2),
};
