/** Mistakes that authors make, what the compile step says about them, and what it writes. */
import { expect, test } from 'vitest'
import { compileScreens } from './compileScreens.ts'
import type { PictureSizes } from './read/readProject.ts'
import { writeFiles } from './write/writeFiles.ts'

/**
 * The tried screen is in the package Shop. Pictures of Common are known there by their bare name,
 * the one of Farm by its address, as the expected lists "lock, eave, Farm/hen" show.
 */
const PICTURES: PictureSizes = {
  Common: { lock: { size: [36, 48] }, eave: { size: [600, 64] } },
  Farm: { hen: { size: [40, 40] } },
}
/**
 * Both packages have a Button, and the bare tag means the one of Common: it has the controller
 * "kind" that the rows below use, while Farm's has none.
 */
const OTHERS = {
  'screens/styles.xml':
    '<styles><color name="ink" value="#5b3a3a"/><text name="body" font="body" size="24" color="ink"/></styles>',
  'screens/frames/note.xml': '<frame title=""><text>{title}</text><content/></frame>',
  'screens/Common/Button.xml': '<button width="90" height="40"><controller name="kind" pages="go stop"/></button>',
  'screens/Farm/Button.xml': '<component width="90" height="40"/>',
}

const compile = (xml: string) => compileScreens({ ...OTHERS, 'screens/Shop/Try.xml': xml }, PICTURES)
const inside = (body: string) =>
  `<component width="400">\n<controller name="state" pages="open locked"/>\n${body}\n</component>`

/**
 * Turns what compiling throws into text to compare, with an empty text when nothing is thrown. An
 * unexpected error also ends up as text, so its row fails with that message.
 */
function mistakesIn(xml: string) {
  try {
    compile(xml)
    return ''
  } catch (error) {
    return (error as Error).message.replaceAll('screens/Shop/Try.xml:', '')
  }
}

// Compiling stops after the first round of checks that finds something, so a row sees the mistakes
// of a single round; two of them come on two lines, as with the style and the colour. The long
// title has 15 characters at 40 px, which makes 600 px. Of the five characters at 24 px two fit
// into 50 px, so they take three lines, 102 px, where two lines give 68.
test.each([
  ['<note title="好"><Button kind="stop" selects="state=open"/></note>', ''],
  ['<scroll height="40"><text>一</text><text>二</text><text>三</text></scroll>', ''],
  ['<Buton/>', '3:1 unknown element or component "Buton"; did you mean "Button"?'],
  ['<text styel="body"/>', '3:7 unknown attribute of <text> "styel"; did you mean "style"?'],
  ['<image src="look"/>', '3:8 unknown picture "look"; did you mean "lock"?'],
  ['<image src="hen"/>', '3:8 unknown picture "hen"; known: lock, eave, Farm/hen'],
  ['<loader name="a" sample="look"/>', '3:18 unknown picture "look"; did you mean "lock"?'],
  ['<image src="{state}" show="state=open"/>', '3:8 unknown picture "open"; known: lock, eave, Farm/hen'],
  [
    '<text style="bdoy" color="red"/>',
    '3:7 unknown text style "bdoy"; did you mean "body"?\n3:20 unknown colour "red"; known: ink',
  ],
  ['<row show="state=closed"/>', '3:6 unknown page of state "closed"; known: open, locked'],
  ['<row show="stat=open"/>', '3:6 unknown controller "stat"; did you mean "state"?'],
  ['<Button kind="wait"/>', '3:9 unknown page of kind "wait"; known: go, stop'],
  ['<row name="a"/><row name="a"/>', '3:16 "a" is already the name of an element in this component'],
  ['<animate in="state" x="0 1"/>', '3:1 "state" is already the name of a controller in this component'],
  ['<row name="a-b"/>', '3:6 "a-b" is not a name of letters, digits and _'],
  ['<row width="full"/>', '3:6 "full" is not a size: a number, fill or content'],
  ['<column align="top"/>', '3:9 in a column, align can only be left, center, right'],
  ['<row><image></row>', '3:18 unexpected close tag.'],
  ['<image><when page="state=open" width="5"/></image>', '3:32 give the element a width for the other pages'],
  ['<Button title="好"/>', '3:1 Button has no text named title'],
  ['<list/>', '3:1 a list needs the component of its rows: item="ItemGrid"'],
  ['<Try/>', '3:1 Try would contain itself'],
  ['<row name="safeArea"/>', '3:1 safeArea must stand directly in the component, with at="fill"'],
  [
    '<row><image src="eave" show="state=locked"/></row>',
    '3:1 the content of this row needs 600 px but has 400 px (on page state=locked)',
  ],
  [
    '<text size="40">这是一个非常非常长的标题写不下</text>',
    '3:1 "这是一个非常非常长的标题…" needs 600 px but has 400 px',
  ],
  ['<text lines="2" width="50">一二三四五</text>', '3:1 in its lines, "一二三四五" needs 102 px but has 68 px'],
  ['<stack><text>左边</text><text>右边</text></stack>', '3:23 "右边" lies over "左边"'],
  ['<stack><text>左边</text><graph at="fill" color="ink"/><text>右边</text></stack>', ''],
  ['<stack><text at="right" shift="60 0">出去了</text></stack>', '3:8 "出去了" stands 60 px outside the component'],
])('%s', (body, expected) => {
  expect(mistakesIn(inside(body))).toBe(expected)
})

// These are whole files, not bodies put into a component, so the places start at 1:1.
test.each([
  ['<window/>', '1:1 unknown outermost tag "window"; known: component, button, combo, progress, slider'],
  ['<progress/>', '1:1 <progress> needs an element named bar'],
  ['<combo dropdown="Button"/>', '1:1 <combo> needs a dropdown with a list named list'],
])('the outermost tag %s', (xml, expected) => {
  expect(mistakesIn(xml)).toBe(expected)
})

test('a package depends on what it shows, and its data knows nothing of the samples', () => {
  const dataOf = (body: string) => writeFiles(compile(inside(body)))['art/baked/ui/Shop.json']
  // toEqual also compares the order: Common comes first although the body names Farm first.
  expect(JSON.parse(dataOf('<list item="Farm.Button"/><image src="lock"/>')).dependencies).toEqual(['Common', 'Farm'])
  // The whole texts are compared, so a sample from Farm may not leave a trace among the
  // dependencies either.
  expect(dataOf('<loader name="a" sample="Farm/hen"/>')).toBe(dataOf('<loader name="a"/>'))
})

test('a view class keeps components of the same name apart', () => {
  // Both names end in Button. The package in front, as in Common_Button and Farm_Button, keeps the
  // two types distinct in the import and in the list's union.
  const code = writeFiles(compile(inside('<list name="a" item="Button Farm.Button"/>')))['src/ui/Shop/UI_Try.ts']
  expect(code).toContain("import type { Shop_Try, Common_Button, Farm_Button } from '../Views.ts'")
  expect(code).toContain('declare m_a: List<Common_Button | Farm_Button>')
  expect(code).toContain('declare m_state: Controller<"open" | "locked">')
})
