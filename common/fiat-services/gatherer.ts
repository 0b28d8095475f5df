import { createDeferred } from '@korvel/utils';

type Options<Answer> = {
  /** How many one request may name. */
  most: number;
  /** Milliseconds in which questions are gathered. */
  during: number;
  ask: (names: string[]) => Promise<ReadonlyMap<string, Answer>>;
};

/** Makes one request of questions that come together. Each gets what is said of its own name. */
export function createGatherer<Answer>({ most, during, ask }: Options<Answer>) {
  const createQuestion = (name: string) => ({ name, ...createDeferred<Answer | undefined>() });
  type Question = ReturnType<typeof createQuestion>;
  let waiting = new Map<string, Question>();

  async function send(questions: Question[]) {
    try {
      const answers = await ask(questions.map(({ name }) => name));
      for (const { name, resolve } of questions) resolve(answers.get(name));
    } catch (error) {
      for (const { reject } of questions) reject(error);
    }
  }
  function sendAll() {
    const questions = [...waiting.values()];
    waiting = new Map();
    while (questions.length) send(questions.splice(0, most));
  }

  return (name: string): Promise<Answer | undefined> => {
    const question = waiting.get(name) ?? createQuestion(name);
    if (!waiting.size) setTimeout(sendAll, during);
    waiting.set(name, question);
    return question.promise;
  };
}
