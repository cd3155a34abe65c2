/** What members of some groups have said lately, below each group's id. [Brackets] contain what a photo shows. */
export const GROUP_TALK = `
# beacon-lighters
maya-berg: Welcome to everybody who has joined this week! We light a flare, somebody sees it, and ten minutes later five people stand in the rain and are happy. That is the whole idea.
freya-hansen: I lit my first one yesterday, and then I hid behind the bus stop. What if nobody comes?
eleni-papadakis: What if somebody comes?
bruno: I came. She was behind the bus stop.
freya-hansen: We won, though!

harjit-singh: Who lit the flare at the fountain at six this morning?
minh-hoang: Me. I was looking for the torch.
harjit-singh: I ran there in my slippers.
marina-oliveira: So did I. Nice slippers, by the way.
minh-hoang: But you both got a Mossback out of it!
harjit-singh: And a cold.

dawit-haile: New rule: whoever lights a flare stays until the second person is there. The second person brings biscuits.
ari-cohen: And if two come at the same time?
dawit-haile: Then we have more biscuits. It's a very good rule.
maya-berg: I'll light one by the clock tower at seven. Who is second?
eleni-papadakis: Me! Ginger or chocolate?
maya-berg: You have understood this group better than I have.

# bridge-builders
naomi-takahashi: My neighbour has asked me what we build.
gabor-nagy: Friendships!
naomi-takahashi: I said bridges. Now he wants one over his pond.
mikko-virtanen: How wide is the pond?
parisa-abadi: Mikko, no.
mikko-virtanen: I have two planks and a free Saturday.

mikko-virtanen: [bridge] It holds!
parisa-abadi: Mikko, it has **arches**.
naomi-takahashi: The frogs love it, and my neighbour has downloaded the game.
gabor-nagy: So it was a friendship after all.

# first-steps
agnes-wright: Hello. I am 74, and my grandson has put this game on my telephone. How do I make it stop buzzing?
kavya-nair: Welcome, Agnes! It buzzes when a creature is near you.
agnes-wright: It has been buzzing since Tuesday.
luca-rossi: Then you live in the best spot in town!
agnes-wright: In that case I'll put the kettle on. Come whenever you like.

mei-zhang: Silly question: do eggs hatch when I sit on my phone?
karim-ibrahim: No, you have to walk with them.
mei-zhang: And on the tram?
agnes-wright: I have tried that, dear. It doesn't count, but the driver is very nice.

# harbour-hunters
nils-berg: The ferry now stops beside two gyms, for four minutes each. I have measured it.
ines-costa: And when does the next ferry come?
nils-berg: After forty minutes. I have measured that, too.
lucia-garcia: Is that why you missed dinner?

marisol-reyes: A gull has taken my sandwich in the middle of the raid!
jonas-fischer: Did you win?
marisol-reyes: The gull did.
bruno: White, grey wings, no manners?
marisol-reyes: You know him!
bruno: We all know him. He is here more often than Nils.

ines-costa: For the next walk: flat shoes, something warm, and **nobody feeds Gerald**.
harjit-singh: Who is Gerald?
jonas-fischer: You'll know when your sandwich is gone.
ada: I'm bringing a second sandwich, as a decoy.
bruno: And that is why she is our moderator.

# hillside-hatchers
jaspal-singh: Uphill counts for more than downhill. I can feel it.
signe-hansen: It's the same hill.
jaspal-singh: Tell that to my knees.

rosa-reyes: Ten kilometres, and out came a Duskel. It's my ninth.
quang-hoang: You could open a school.
rosa-reyes: They all have names. This one is called Enough.
daphne-papadakis: I'll swap you a Thornox for Enough!
rosa-reyes: I can't. I have grown fond of Enough.

# lantern-society
farid: Half of us are afraid of the dark, aren't we?
megan-evans: That's why I joined.
haruto-ito: I thought that this was about lamps. I have brought eleven lamps.
bruno: Haruto, you are the best thing that has ever happened to this group.

# lunch-break-battles
sora-kim: I have 25 minutes and a soup.
noa-cohen: First the battle, then the soup.
thiago-oliveira: The last time, we ate it cold, in the lift.
sora-kim: It was a nice lift.

lars-hansen: My boss is standing behind me and looking at my phone. What do I say?
selam-haile: Ask him for his team!
lars-hansen: He says that we are doing it wrong. He is coming along.

# market-marathon
owen-evans: The cheese stall is a gym now. I see no reason to go home.
meera-nair: You have been there since they opened.
owen-evans: They have given me a stool.

enzo-rossi: I went out for tomatoes and came back with three raids and a lamp.
grace-wright: And the tomatoes?
enzo-rossi: Which tomatoes?
ada: I have tomatoes. Does anybody need a lamp?

# museum-mile
eszter-nagy: The guard in room four has asked me to stop whispering "come on, come on" to the vases.
omid-abadi: Did you tell him that there was a raid?
eszter-nagy: He knew. He whispered, too.

ren-takahashi: You can reach three stops from the bench in front of the large painting.
noa-cohen: What does it show?
ren-takahashi: No idea. I have only been there for six hours.

# night-owls
megan-evans: Who else was awake at three?
wei-zhang: All of us. That's the idea.
chiara-rossi: I had only got up for a glass of water. Ten minutes later, I stood on a bridge with five people and a thermos flask.
bruno: That's how it began for all of us.

# old-town-explorers
arif-chowdhury: I have found an alley that isn't on any map!
heidi-bauer: Is there a blue door at its end?
arif-chowdhury: Yes!
heidi-bauer: That's my kitchen. You forgot your umbrella.

abena-owusu: The clock by the arch is seven minutes slow, and so are all raids that I plan by it.
balazs-nagy: It was seven minutes slow when my grandfather was late for his wedding.
sakura-takahashi: Did he get married?
balazs-nagy: Of course. She had looked at the same clock.

# portal-keepers
lukas-fischer: What do we do when a portal opens?
meera-nair: We keep it.
lukas-fischer: And where?
enzo-rossi: I have some room in the cellar.

# riverside-raiders
selam-haile: Five gyms on the left bank, four on the right, and a single bridge. Who plans such a thing?
lars-hansen: The river was there first.
simran-singh: I think it's somebody who sells shoes.

thibault-leblanc: I have crossed the bridge eleven times today. The man with the accordion plays faster when he sees me.
noa-cohen: He plays a waltz for me. I'm not sure what he wants to say.
ada: That you take your time. Raid at the ferry landing in half an hour, if the waltz allows it!
emil-bauer: I'm on the wrong side again, am I?
thibault-leblanc: See you on the bridge.

# the-long-way-home
klara-fischer: I was home at six yesterday.
arthur-wright: Is everything all right?
klara-fischer: I had taken the direct way. It felt wrong, so I went back and began again.
linh-hoang: Proud of you.

# train-station-trainers
frieda-bauer: "Your train is delayed by 40 minutes." Best news of the day! Who is at the station?
yonas-haile: Platform two, by the lion.
eitan-cohen: I'm not even travelling. I just like it here.

tariq-chowdhury: We have beaten the boss, and I have missed my train.
naomi-takahashi: When does the next one go?
tariq-chowdhury: In time for the next boss.

# weekend-wanderers
shirin-abadi: Where do we go on Saturday?
dawit-haile: Straight on, until somebody is hungry.
fatou-diallo: So as far as the bakery.
dawit-haile: Last week we came past it!
fatou-diallo: It was closed.

# windmill-watchers
thandi-mahlangu: It's turning!
mateo-garcia: It's a windmill.
thandi-mahlangu: I know. But **look** at it.
ada: [mill] She is right, you know.

# zoo-gate-meetups
chidi-okeke: The penguins are let out for their walk at two, past both gyms.
ingrid-eriksen: Do we raid before or after the penguins?
giulia-fontana: With the penguins!
kenji-tanaka: I was overtaken by one yesterday. It had the better team, too.
`
