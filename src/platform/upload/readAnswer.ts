/** Whoever stored the file tells where it lies now; any other answer, even with 200, means that nobody did. */
export function readAnswer(status: number, body: string): { Location: string } {
  if (status >= 200 && status < 300) {
    try {
      const answer = JSON.parse(body);
      if (typeof answer?.Location === 'string') return answer;
    } catch {}
  }
  throw new Error(`The upload failed with status ${status}`);
}
