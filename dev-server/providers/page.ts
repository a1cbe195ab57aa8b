/**
 * Renders the page on which somebody picks an account, as one string of HTML. The caller hands
 * over choices with finished addresses; link turns each into an anchor, and the page's script
 * follows a click with location.replace. A cancel link appears only when an address for it is
 * given.
 */
const style = `
  * { box-sizing: border-box }
  body { margin: 0; min-height: 100vh; padding: 64px 20px 20px; font: 16px/1.5 system-ui, sans-serif; color: #1b1d24; background: #f1f2f6 }
  main { max-width: 420px; margin: 0 auto; padding: 28px 24px 20px; border-radius: 20px; background: #fff; box-shadow: 0 12px 40px rgb(0 0 0 / 12%) }
  h1 { margin: 0; font-size: 21px; line-height: 1.3 }
  p, small { margin: 4px 0 0; color: #6a6e7c; font-size: 14px }
  nav { margin: 20px 0 12px }
  a { display: block; padding: 9px 14px; border: 1px solid #d9dbe2; border-radius: 12px; color: inherit; text-decoration: none }
  a + a { margin-top: 8px }
  a:hover, a:focus-visible { border-color: #3457d5; box-shadow: 0 0 0 1px #3457d5; outline: none }
  a strong, a small { display: block }
  a.quiet { border-color: transparent; text-align: center; color: #6a6e7c }
`;

/**
 * Plain text throughout: link escapes all three, so a value escaped beforehand would show its
 * entities on the page.
 */
export interface Choice {
  title: string;
  note: string;
  address: string;
}

/**
 * The ampersand has to come first, or those in the entities that the later steps write would be
 * escaped again. The double quote matters for the address, which stands in a quoted href.
 */
const escapeHtml = (text: string) =>
  text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/"/g, '&quot;');

const link = ({ title, note, address }: Choice) =>
  `<a href="${escapeHtml(address)}"><strong>${escapeHtml(title)}</strong><small>${escapeHtml(note)}</small></a>`;

/** Where somebody chooses the account to sign in with. */
export const accountsPage = (name: string, choices: Choice[], cancelAddress?: string) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Sign in with ${name}</title>
<style>${style}</style>
<main>
  <h1>Sign in with ${name}</h1>
  <p>A test page: choose who you are.</p>
  <nav>${choices.map(link).join('')}</nav>
  <script>
    // In a frame of the app, another entry in the history would confuse the way back.
    onclick = (event) => {
      const link = event.target.closest('a');
      if (!link) return;
      event.preventDefault();
      location.replace(link.href);
    };
  </script>
  ${cancelAddress ? `<a class="quiet" href="${escapeHtml(cancelAddress)}">Cancel</a>` : ''}
</main>
</html>
`;
