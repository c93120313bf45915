/*
 * Lets the person pick the current unit from those they belong to. The units come from the
 * mycompany model, while the choice itself is kept by the session's unit module, from which each
 * rendering reads it.
 */
import { List } from 'antd-mobile'
import { ListPlaceholder, NoData, RadioRow, Row, template, ViewComponent } from '@/corekit'
import type { UserUnit } from '@/services/oa'
import { chooseUnit, chosenUnit } from '@/session/unit'
import './mycompany.model'

/** Chooses the unit to work in. Forms go out, and the library of files opens, in its name. */
class SwitchCompanyPage extends ViewComponent.Base<'mycompany'> {
  override headerContent = '切换企业'
  override needsSignIn = true

  override componentDidMount() {
    this.dispatch({ type: 'getUserUnits' })
  }

  /**
   * The rendering takes the choice from chosenUnit, not from the state. Writing unit into the
   * state is what makes the page render again and move the mark.
   */
  private choose(unit: UserUnit) {
    chooseUnit(unit)
    this.input({ unit })
  }

  override renderBody() {
    const { units } = this.props.state
    if (!units) return <ListPlaceholder rows={2} />
    if (!units.length) return <NoData />
    // Until something is chosen the first unit counts as current. The stored id goes through
    // Number before the comparison, so "7" matches a unit with ID 7.
    const { UnitID = units[0]?.ID, UnitName = units[0]?.Name } = chosenUnit()
    return (
      <>
        <List mode="card">
          <Row label={UnitName} extra="当前企业" />
        </List>
        <List mode="card" header="选择切换企业">
          {units.map(unit => (
            <RadioRow
              key={unit.ID}
              label={unit.Name}
              checked={unit.ID === Number(UnitID)}
              onChoose={() => this.choose(unit)}
            />
          ))}
        </List>
      </>
    )
  }
}

export default template(SwitchCompanyPage, 'mycompany')
