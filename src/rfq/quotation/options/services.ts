const matter = (name: string, title: string) => ({ name, title })

/** What a ship calls at a port for, besides its cargo. Servers know the names as they are written here. */
export const OwnerMatterListWithoutInput = [
  matter('transportation', 'Transportation'),
  matter('vaccination', 'Vaccination'),
  matter('waittingforOthers', 'Waiting for Orders'),
  matter('repairs', 'Repairs'),
  matter('cashtoMaster', 'Cash to Master'),
  matter('layup', 'Lay-up'),
  matter('frashWater', 'Fresh Water'),
  matter('gabbageRemoval', 'Gabbage Removal'),
  matter('drydocking', 'Drydocking'),
  matter('desloping', 'Desloping'),
  matter('hullCleaning', 'Hull Cleaning & Inspection'),
  matter('opl', 'OPL'),
  matter('sparesStoring', 'Spares & Storing'),
  matter('surveyAndInspection', 'Survey & Inspection'),
  matter('documentations', 'Documentations'),
  matter('crewforDoctor', 'Crew for Doctor'),
  matter('onOffHire', 'On/Off hire'),
]

export const OwnerMatterListWithInput = [
  matter('crewChange', 'Crew Change'),
  matter('hotelRoom', 'Hotel Rooms'),
  matter('meal', 'Meals'),
]

/** Costs of hiring a crew besides its wages; the titles are keys of texts. */
export const OtherCrewHiringCost = [
  matter('mobilisationCost', 'lang_Mobilisation_Cost'),
  matter('recruitmentFee', 'lang_Recruitment_Fee'),
  matter('workingGearFee', 'lang_Working_Gear'),
  matter('medicalCheckFee', 'lang_Medical_Check'),
  matter('communicationFee', 'lang_Communication_Fee'),
]
