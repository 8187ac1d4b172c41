/** Gives nothing when the answer takes longer; what it brings later is lost, and so is its failure. */
export function waitAtMost<Answer>(ms: number, answer: Promise<Answer>): Promise<Answer | undefined> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(resolve, ms);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
