/**
 * Styles the browser's dialogs; `DialogHost` puts this text into the page while one is open. The
 * `dialog` element fills the window and does the dimming itself, with `::backdrop` turned off, so
 * a click beside the inner box lands on the element. `display: grid` is bound to `[open]`, because
 * without that it would override the browser's hiding of closed dialogs. The box stays within the
 * window: a long message scrolls in its `p`, while the footer keeps its height. Buttons with a
 * `data-look` other than `main` or `destructive` keep the plain colours.
 */
export const dialogCss = `
.alert-dialog {
  position: fixed;
  inset: 0;
  box-sizing: border-box;
  width: 100%;
  height: 100%;
  max-width: none;
  max-height: none;
  margin: 0;
  padding: 24px;
  border: 0;
  color: #fff;
  background: rgba(0, 0, 0, 0.64);
  animation: alert-dialog-fade 160ms ease-out;
}
.alert-dialog[open] {
  display: grid;
  grid-template: 100% / 100%;
  place-items: center;
}
.alert-dialog::backdrop {
  background: none;
}
.alert-dialog > div {
  box-sizing: border-box;
  width: 100%;
  max-width: 344px;
  max-height: 100%;
  display: flex;
  flex-direction: column;
  padding: 24px 20px 20px;
  border-radius: 20px;
  background: #1f2127;
  box-shadow: 0 0 0 1px rgba(255, 255, 255, 0.08), 0 24px 64px rgba(0, 0, 0, 0.56);
  animation: alert-dialog-grow 160ms ease-out;
}
.alert-dialog h2,
.alert-dialog p {
  margin: 0;
  padding: 0 4px;
  overflow-wrap: anywhere;
  white-space: pre-line;
}
.alert-dialog h2 {
  font: 500 19px / 26px Roboto-Medium, sans-serif;
}
.alert-dialog p {
  margin-top: 8px;
  overflow-y: auto;
  color: rgba(255, 255, 255, 0.72);
  font: 400 15px / 22px Roboto-Regular, sans-serif;
}
.alert-dialog footer {
  display: flex;
  flex-shrink: 0;
  flex-wrap: wrap;
  gap: 8px;
  margin-top: 24px;
}
.alert-dialog button {
  flex: 1 1 0;
  min-width: fit-content;
  min-height: 44px;
  padding: 8px 16px;
  border: 0;
  border-radius: 22px;
  color: #fff;
  background: rgba(255, 255, 255, 0.1);
  font: 500 15px / 20px Roboto-Medium, sans-serif;
  cursor: pointer;
  transition: opacity 120ms;
}
.alert-dialog button[data-look='main'] {
  color: #101010;
  background: #fff;
}
.alert-dialog button[data-look='destructive'] {
  color: #ff6b6b;
  background: rgba(255, 61, 61, 0.16);
}
.alert-dialog button:hover {
  opacity: 0.88;
}
.alert-dialog button:active {
  opacity: 0.7;
}
.alert-dialog button:focus-visible {
  outline: 2px solid #fff;
  outline-offset: 2px;
}
@keyframes alert-dialog-fade {
  from { opacity: 0; }
}
@keyframes alert-dialog-grow {
  from { transform: scale(1.06); }
}
@media (prefers-reduced-motion: reduce) {
  .alert-dialog > div { animation: none; }
}
`;
