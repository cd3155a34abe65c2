import { Samples } from '../gallery/Samples'
import { NamingRequirement } from './NamingRequirement'
import { NamingRequirements } from './NamingRequirements'

export default () => (
  <>
    <Samples name="For any name">
      <NamingRequirements />
    </Samples>
    <Samples name="For the name of a channel">
      <NamingRequirements
        maxCharacters={30}
        additionalNamingRequirements={[NamingRequirement.SPECIAL_CHARACTERS, NamingRequirement.SPACES]}
      />
    </Samples>
  </>
)
