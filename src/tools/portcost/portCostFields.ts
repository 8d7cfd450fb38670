/** A field of the form, as the server describes it for a port. */
export interface PortCostField {
  fieldName: string
  fieldType: 'string' | 'number' | 'list' | 'date' | 'time'
  /** Of a list its options, "Coal,Grain"; else the lowest and the highest, "1_100" or "1_": of a date two years. */
  validation?: string
  paramName: string
  units?: string
  required?: boolean
  disable?: boolean
  /** Its share of a row. */
  length?: number | null
  /** Lists whose options depend on this one. */
  linked?: { paramName: string; selections?: { value: string; options: string[] }[] }[]
}

/** The options of a list that depend on another one, by its value. */
interface LinkedOptions {
  linkName: string
  options: Record<string, string[]>
}

export interface PortCostWidget {
  name: string
  label: string
  type: PortCostField['fieldType']
  disable: boolean
  required: boolean
  units?: string
  proportion?: number | null
  list: string[] | LinkedOptions
  /** The lowest and the highest: `NaN` for an open end. */
  validate?: [min: number, max: number]
}

/** Particulars of the vessel, which have a card of their own. */
const FIXED_FIELD_NAMES = [...['vesselName', 'typeOfVessel', 'grt', 'rgrt', 'nrt', 'dwt', 'loa', 'breadth']]

function widgetOf(field: PortCostField): PortCostWidget {
  const isList = field.fieldType === 'list'
  const { validation = '' } = field
  const [min, max] = isList ? [] : validation.split('_').map((text) => Number.parseInt(text, 10))
  return {
    name: field.paramName,
    label: field.fieldName,
    type: field.fieldType,
    disable: Boolean(field.disable),
    required: Boolean(field.required),
    units: field.units,
    proportion: field.length,
    list: isList ? validation.split(',').filter(Boolean) : [],
    validate: min === undefined || max === undefined ? undefined : [min, max],
  }
}

/** Narrow fields stand two by two, in the order in which their rows are complete. */
function rowsOf(widgets: PortCostWidget[]) {
  const rows: PortCostWidget[][] = []
  let open: PortCostWidget | undefined
  for (const widget of widgets) {
    const { name, proportion } = widget
    if (name === 'typeOfVessel' || proportion === undefined || (proportion ?? 0) >= 1) rows.push([widget])
    else if (open) {
      rows.push([open, widget])
      open = undefined
    } else open = widget
  }
  return open ? [...rows, [open]] : rows
}

export interface PortCostFields {
  /** The vessel's card, row by row. */
  fixedData: PortCostWidget[][]
  formData: PortCostWidget[]
}

export function parseFields(data: PortCostField[] | Record<string, PortCostField>): PortCostFields {
  const fields = Object.values(data)
  const widgets = fields.map(widgetOf)
  const isFixed = ({ name }: PortCostWidget) => FIXED_FIELD_NAMES.includes(name)
  const formData = widgets.filter((widget) => !isFixed(widget))
  for (const { paramName: linkName, linked = [] } of fields)
    for (const { paramName, selections } of linked) {
      const dependent = formData.find(({ name }) => name === paramName)
      if (!dependent || !Array.isArray(selections)) continue
      const options = Object.fromEntries(selections.map(({ value, options }) => [value, options]))
      dependent.list = { linkName, options }
    }
  return { fixedData: rowsOf(widgets.filter(isFixed)), formData }
}
