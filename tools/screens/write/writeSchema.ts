/** Writes the XML schema with which editors complete tags, attributes, pictures and styles while typing. */
import { partsOf } from '../../../src/gui/shared/addresses.ts'
import type { Project } from '../read/readProject.ts'
import { CHANGEABLE, COMMON, ELEMENTS, INSTANCES, type Kind, NOTES, ROOTS, type Words } from '../vocabulary.ts'

const ANY_CHILDREN = '<xs:sequence><xs:any minOccurs="0" maxOccurs="unbounded"/></xs:sequence>'
const ANY_ATTRIBUTES = '<xs:anyAttribute processContents="skip"/>'
/** Anything with {controller}, a path, a colour or a number is allowed beside the words that are offered. */
const FREE =
  '<xs:simpleType><xs:restriction base="xs:string"><xs:pattern value=".*[{/#0-9].*"/></xs:restriction></xs:simpleType>'

export function writeSchema(project: Project) {
  const offered: Record<string, string[]> = {
    picture: [...new Set([...project.pictures.keys()].map(address => partsOf(address)[1]))].sort(),
    textStyle: Object.keys(project.styles.texts),
    color: Object.keys(project.styles.colors),
    yes: ['yes', 'no'],
    size: ['fill', 'content'],
  }
  const attribute = (name: string, kind: Kind) =>
    typeof kind === 'string'
      ? `<xs:attribute name="${name}" type="${kind in offered ? kind : 'xs:string'}"/>`
      : `<xs:attribute name="${name}">${enumeration(kind)}</xs:attribute>`

  return [
    '<?xml version="1.0"?>',
    '<xs:schema xmlns:xs="http://www.w3.org/2001/XMLSchema">',
    ...Object.entries(offered).map(
      ([name, words]) =>
        `<xs:simpleType name="${name}"><xs:union>${enumeration(words)}${FREE}</xs:union></xs:simpleType>`,
    ),
    ...[...tagsOf(project)].map(([name, words]) =>
      element(
        name,
        Object.entries(words)
          .map(([word, kind]) => attribute(word, kind))
          .join(''),
      ),
    ),
    element('frame', ANY_ATTRIBUTES),
    '</xs:schema>\n',
  ].join('\n')
}

function tagsOf({ frames, sources }: Project) {
  const tags = new Map<string, Words>(Object.entries(NOTES))
  const add = (name: string, words: Words) => tags.set(name, { ...tags.get(name), ...words })
  const all: Words = { ...COMMON, ...ELEMENTS.skeleton, ...ELEMENTS.image, ...ELEMENTS.text, text: 'text' }

  add('when', Object.fromEntries(CHANGEABLE.map(name => [name, all[name]])))
  add('content', { ...COMMON, ...ELEMENTS.column })
  for (const [name, words] of Object.entries({ ...ELEMENTS, ...ROOTS })) add(name, { ...COMMON, ...words })
  for (const [name, { attributes }] of frames)
    add(name, Object.fromEntries([...attributes.keys()].map(key => [key, 'text'])))
  for (const { pack, name, root, controllers } of sources.values()) {
    const pages = Object.fromEntries(controllers.map(controller => [controller.name, controller.pages]))
    for (const tag of [name, `${pack}.${name}`]) add(tag, { ...COMMON, ...INSTANCES[root.name], ...pages })
  }
  return tags
}

const element = (name: string, attributes: string) =>
  `<xs:element name="${name}"><xs:complexType mixed="true">${ANY_CHILDREN}${attributes}</xs:complexType></xs:element>`

function enumeration(words: readonly string[]) {
  const values = words.map(word => `<xs:enumeration value="${word}"/>`).join('')
  return `<xs:simpleType><xs:restriction base="xs:string">${values}</xs:restriction></xs:simpleType>`
}
