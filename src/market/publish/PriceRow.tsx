/*
 * Shows the price of a product as a row of a form and lets it be changed in a drawer. The drawer
 * works on a draft: opening copies the value into it, taps and typing change only the draft, and
 * the parent gets it through onChange once priceFault finds nothing wrong. Whether there is a
 * draft also decides whether the drawer is open.
 */
import { List } from 'antd-mobile'
import { useState } from 'react'
import { ChoiceDrawer, ResetConfirmBar } from '@/components/form'
import { ChoiceTag, InputRow, Pending, RadioRow, Row, toast } from '@/corekit'
import type { Tag } from '@/services/tag'
import { chargeModeTags, priceText } from '../price'
import './price-row.css'
import { isCharged, priceFault, type PriceChoice } from './priceFault'

interface PriceRowProps {
  value: PriceChoice
  /**
   * Undefined until they have come; a placeholder stands in their place meanwhile.
   */
  units: readonly Tag[] | undefined
  onOpen: () => void
  onChange: (value: PriceChoice) => void
}

const FAULT_SECONDS = 2
/**
 * The keys are spelled out although they hold nothing: when a reset draft is confirmed, a parent
 * that merges it overwrites its old price. An empty object would leave that in place.
 */
const NONE: PriceChoice = {
  chosenChargeMode: undefined,
  MinPrice: undefined,
  MaxPrice: undefined,
  chosenUnit: undefined,
}

const textOf = ({ chosenChargeMode, MinPrice, MaxPrice, chosenUnit }: PriceChoice) =>
  priceText({ ChargeMode: chosenChargeMode?.ID, MinPrice, MaxPrice, PriceUnit: chosenUnit?.TagName }, 'form')

/** What a product costs. Its drawer stays open until the prices hold; the back key leaves it with the old ones. */
export function PriceRow({ value, units, onOpen, onChange }: PriceRowProps) {
  const [draft, setDraft] = useState<PriceChoice>()
  const change = (choice: PriceChoice) => setDraft({ ...draft, ...choice })
  // Serves the button as well as onClose, so closing the drawer that way also hands over the
  // draft. With a fault, such as 10 to 9 with a unit chosen, the message appears and the draft
  // remains, which keeps the drawer open.
  const confirm = () => {
    if (!draft) return
    const fault = priceFault(draft)
    if (fault) return toast.info(fault, FAULT_SECONDS)
    setDraft(undefined)
    onChange(draft)
  }
  return (
    <>
      <Row
        label="服务价格"
        required
        placeholder="请选择服务价格(必选)"
        value={textOf(value)}
        onClick={() => {
          // Gives the parent the chance to fetch units that are still missing.
          onOpen()
          setDraft({ ...NONE, ...value })
        }}
      />
      <ChoiceDrawer
        open={draft !== undefined}
        onClose={confirm}
        onBackKey={() => setDraft(undefined)}
        title="服务价格"
        foot={<ResetConfirmBar reset={() => setDraft(NONE)} sureSearch={confirm} />}
      >
        <List>
          {chargeModeTags.map(mode => (
            <RadioRow
              key={mode.ID}
              label={mode.TagName}
              checked={mode.ID === draft?.chosenChargeMode?.ID}
              onChoose={() => change({ chosenChargeMode: mode })}
            />
          ))}
        </List>
        {draft && isCharged(draft) && (
          <>
            <List header="价格">
              <div className="price-range">
                <InputRow
                  type="decimal"
                  placeholder="最低价"
                  value={draft.MinPrice}
                  onChange={MinPrice => change({ MinPrice })}
                />
                ~
                <InputRow
                  type="decimal"
                  placeholder="最高价"
                  value={draft.MaxPrice}
                  onChange={MaxPrice => change({ MaxPrice })}
                />
              </div>
            </List>
            <List header="单位">
              {units ? (
                <div className="price-units">
                  {units.map(unit => {
                    // Tapping the chosen unit again takes it back, and priceFault then asks for
                    // one. Units are compared by ID, so a list that was read anew still matches.
                    const isChosen = unit.ID === draft.chosenUnit?.ID
                    return (
                      <ChoiceTag
                        key={unit.ID}
                        chosen={isChosen}
                        onTap={() => change({ chosenUnit: isChosen ? undefined : unit })}
                      >
                        {unit.TagName}
                      </ChoiceTag>
                    )
                  })}
                </div>
              ) : (
                <Pending rows={1} />
              )}
            </List>
          </>
        )}
      </ChoiceDrawer>
    </>
  )
}
