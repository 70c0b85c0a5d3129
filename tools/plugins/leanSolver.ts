import { readFileSync } from 'node:fs';
import { type ESTree, type Plugin, Visitor } from 'vite';
import { filesIn } from './files.ts';

/** From the first line of planck's serialiser to its last. It names every kind of joint, and the game never saves a world. */
const SERIALISER = /^var _a;\n[\s\S]*?^Serializer\.toJson = .*$/m;

/** How often each word stands in some code. */
function wordsIn(code: string) {
  const counts = new Map<string, number>();
  for (const [word] of code.matchAll(/\w+/g)) counts.set(word, (counts.get(word) ?? 0) + 1);
  return counts;
}

/** The statements that give a class a method, as in `Body.prototype.getMass = function () {…};`. */
function methodsOf(program: ESTree.Program) {
  const methods: { name: string; start: number; end: number }[] = [];
  new Visitor({
    ExpressionStatement({ expression, start, end }) {
      if (expression.type !== 'AssignmentExpression' || expression.right.type !== 'FunctionExpression') return;
      const { left } = expression;
      if (left.type !== 'MemberExpression' || left.object.type === 'ThisExpression') return;
      if (left.property.type === 'Identifier') methods.push({ name: left.property.name, start, end });
    },
  }).visit(program);
  return methods;
}

/** Takes out the methods that nobody calls: their names stand nowhere but before their own functions. */
function withoutIdle(code: string, callers: string, parse: (code: string) => ESTree.Program): string {
  const methods = methodsOf(parse(code));
  const written = wordsIn(methods.map(({ name }) => name).join(' '));
  const all = wordsIn(code + callers);
  const idle = methods.filter(({ name }) => all.get(name) === written.get(name));
  const rest = idle.reduceRight((left, { start, end }) => left.slice(0, start) + left.slice(end), code);
  return idle.length ? withoutIdle(rest, callers, parse) : rest;
}

/** Lets the build leave out what the game doesn't use of planck: ten kinds of joint, and many methods. */
export function leanSolver(): Plugin {
  return {
    name: 'lean-solver',
    apply: 'build',
    transform(code, id) {
      if (!id.endsWith('/planck/dist/planck.mjs')) return;
      if (!SERIALISER.test(code)) this.error('planck has changed: its serialiser is not where it was');
      const callers = filesIn('src/engine/physics', '.ts').map(file => readFileSync(file, 'utf8'));
      const saving = code.replace(SERIALISER, 'var Serializer;');
      const lean = withoutIdle(saving, callers.join('\n'), text => this.parse(text));
      return { code: lean.replaceAll('/** @class */', '/* @__PURE__ */'), map: null };
    },
  };
}
