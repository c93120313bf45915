/** Styles of the phone's own layer; as text, since they live in a shadow root. */
export const style = `
:host {
  font: 16px/24px system-ui, sans-serif;
  color: #14252b;
}
.mask {
  position: fixed;
  inset: 0;
  z-index: 100000;
  display: flex;
  align-items: flex-end;
  background: rgba(12, 28, 34, 0.5);
  animation: appear 0.2s;
}
.sheet {
  box-sizing: border-box;
  width: 100%;
  padding: 20px 16px calc(16px + env(safe-area-inset-bottom, 0px));
  border-radius: 16px 16px 0 0;
  background: #fff;
  text-align: center;
  animation: rise 0.2s;
}
h2 {
  margin: 0 0 8px;
  font-size: 17px;
  font-weight: 600;
}
p {
  margin: 0 0 12px;
  color: #46555c;
  font-size: 14px;
  overflow-wrap: anywhere;
}
.figure {
  color: #14252b;
  font: 700 32px/40px system-ui, sans-serif;
}
button {
  display: block;
  width: 100%;
  min-height: 48px;
  margin-top: 8px;
  border: 0;
  border-radius: 24px;
  background: #f0f3f4;
  color: inherit;
  font: inherit;
  cursor: pointer;
}
button:first-of-type {
  background: #2b3a40;
  color: #fff;
}
.notes {
  position: fixed;
  top: calc(4px + env(safe-area-inset-top, 0px));
  left: 56px;
  right: 56px;
  z-index: 100001;
  display: flex;
  flex-direction: column;
  align-items: center;
  gap: 4px;
  pointer-events: none;
}
.note {
  max-width: 100%;
  box-sizing: border-box;
  padding: 6px 14px;
  border-radius: 16px;
  background: rgba(20, 37, 43, 0.88);
  color: #fff;
  font-size: 13px;
  line-height: 18px;
  text-decoration: none;
  overflow-wrap: anywhere;
  animation: appear 0.2s;
}
a.note {
  pointer-events: auto;
  text-decoration: underline;
}
@keyframes appear {
  from {
    opacity: 0;
  }
}
@keyframes rise {
  from {
    transform: translateY(100%);
  }
}
`
