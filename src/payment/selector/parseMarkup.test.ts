/*
 * Feeds pieces of HTML to the parser and compares the returned tree, from entities and nesting to
 * tags closed too seldom or too often. The rows need p, strong, a and em among the elements to
 * render, and img and div not.
 */
import { parseMarkup } from './parseMarkup';

test.each([
  ['Caf&eacute; &amp; b&#97;r &lt;3', ['Caf&eacute; & bar <3']],
  [
    '<p>Up to <STRONG>4K</STRONG></p>',
    [{ tag: 'p', children: ['Up to ', { tag: 'strong', children: ['4K'] }] }],
  ],
  [
    '<a style="top:0" href="https://x.example/?a=1&amp;b=2" onclick="steal()">More</a>',
    [{ tag: 'a', href: 'https://x.example/?a=1&b=2', children: ['More'] }],
  ],
  ['<script>steal()</script><img src=x onerror=steal()><div>Text</div><!-- note -->', ['Text']],
  ['<em>never closed', [{ tag: 'em', children: ['never closed'] }]],
  ['closed too often</p></em> 1 < 2', ['closed too often', ' 1 ', '<', ' 2']],
])('%s', (html, nodes) => {
  expect(parseMarkup(html)).toEqual(nodes);
});
