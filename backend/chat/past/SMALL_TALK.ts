/** Small talk between friends who play together. Words in {braces} vary, and [brackets] contain what a photo shows. */
export const SMALL_TALK = `
A: Anybody up for a walk to the {place} later?
B: Me! Give me twenty minutes.
C: I'm in, too. Shall I bring coffee?
A: Coffee is always a yes ☕
C: Three cups, one without sugar. I remember.

B: There is a {boss} at the {place}, and it leaves in half an hour!
A: On my way!
C: I can be there in ten minutes. Please don't begin without me.
B: We wait for you.
A: Parked. Where are you two?
B: By the big tree, the one with the loud family.
C: Got it! What a fight.

C: Good morning! Who else is awake?
A: Awake is a big word.
B: I have been up since five. The dog has opinions about sleep.

A: [{place}] Look what I walked past this morning.
B: Wow, that light!
C: I go by there every day and it never looks like that.
A: You have to be there before seven.
C: Then it will have to stay your photo 😄

B: Did anybody else hatch something good this week?
C: Two {boss}, both tiny.
A: Tiny ones are the best ones.
B: I only get the ones that I already have. Forty kilometres for nothing!
A: Forty kilometres are not nothing. Your doctor would be proud.

C: Is {day} still on?
A: Yes! Half past six at the {place}.
B: I may be ten minutes late, my tram is always full then.
A: No problem, we start slowly.

A: My phone died in the middle of the raid. Did we win?
B: With four seconds left!
C: I screamed so loudly that a stranger asked whether I needed help.
A: I would have loved to see that.
B: **Bring a power bank** next time. Please.
A: I have one. It was empty, too.

B: Does somebody have a spare umbrella?
C: I have two, one of them with ducks on it.
B: Ducks, please.

C: I have to tell you what happened at the {place} today. I was waiting for the raid when an old man sat down beside me and asked what everybody was looking at. So I showed him. He listened to all of it, the eggs, the teams, the whole map, and then he took out his own phone: level 47. He has been playing with his granddaughter since the first summer, and she is at university now, so they send each other gifts every morning. He beat all of us, by the way, and he didn't even hurry.
A: This is the best thing I have read all week.
B: Please tell me you have added him as a friend.
C: Of course. He is called Walter, and he has sent me a gift already.

A: Which team do you take against {boss}?
B: Anything that swims.
C: And nothing that burns. Ask me how I know.
A: How do you know?
C: I don't want to talk about it.

B: I'm at the {place}. It's closed!
C: They open at ten on {day}s, don't they?
B: The sign says "back soon". It looks as if it had said that for years.
A: Come over to my place, the soup is ready in half an hour.

C: [{place}] Guess where I am!
B: Too easy. That's the {place}.
C: You are no fun 😂
A: I would have said the zoo.

A: Could one of you water my plants next week?
B: Sure. Which ones are still alive?
A: That hurts. Four of them.
C: I can do the weekend.
A: You are the best, both of you!

B: How many steps did you do today? I have 18,204.
A: 9,000, and I'm proud of each one.
C: 312. It was a sofa day.
B: Sofa days are important.

C: Does anybody know how trading over a distance works?
A: You have to be good friends first, and it costs a little more.
B: Here is how: https://help.example.org/trading_over_a_distance
C: Thank you! I'll try it tonight.

A: My sister wants to try the game. What do I tell her?
B: To wear good shoes.
C: And to keep her first {boss}, whatever people say.
A: She has sent it away already.
C: Oh no.

B: Sorry, I fell asleep. Did I miss anything?
C: Only the best raid of the year.
B: Really?
C: No, it rained and we ate cake.
B: So I did miss something!

A: I found a shortcut from the station to the {place}. You go down the steps behind the bakery, over the little bridge, and then along the water until you see a blue door. It takes six minutes instead of fifteen, and there are **four stops** on the way.
B: Four! How did we never see them?
C: Because somebody always wants to walk past the ice cream.
A: I stand by my choices.

C: Who has won the quiz yesterday?
A: The table beside us. They knew every river in Europe.
B: We knew every {boss} in town. It didn't count.

B: Can we meet at seven instead of six?
A: Fine with me.
C: Even better, then I can eat first.

A: Happy birthday! 🎂
C: Happy birthday! 🎉🎉🎉
B: Thank you, both of you! Cake is at the {place} tomorrow, from four o'clock.
A: What kind of cake?
B: The kind that you get when you stop asking questions.

C: I think I left my scarf at the {place}.
B: Red, with a hole?
C: Yes!
B: I have it. The hole is still in it.

B: The weather for {day}: sun in the morning, showers from two.
A: Then we go early.
C: How early is early?
A: Nine.
C: That is not early, that is night.

A: [{place}] Two hours of walking, and this was the reward.
C: Beautiful! Were you alone?
A: With my mother. She has caught more than I have.
B: I always knew who the talent in your family was.

C: Quick question: keep or trade?
B: Show us!
C: It's a {boss} with a hat.
A: Keep.
B: Keep! How is that even a question?

B: I'm on the train and there is a stop at every station. Best commute ever.
A: Don't forget to get off this time.
B: That happened once.
A: Twice.

A: Does {day} at the {place} work for all of us?
B: Works for me.
C: I have to ask at work, but I think so.
C: They said yes!
A: 🎉

C: My knee is better. I can walk with you again.
A: That's great news!
B: We missed you. Nobody else laughs at my jokes.
C: I was laughing at your shoes.

B: Somebody has put a tiny knitted hat on the statue by the {place}.
A: Who does such things?
C: 👀
A: It was you!
C: It looked cold.

A: Thanks for yesterday, you two. I really needed that.
B: Any time.
C: Same again next week?
A: Same again next week.

C: Is anybody near the {place}? I need a fourth person for the raid.
B: I can run there in eight minutes.
A: He can't.
B: I can walk there in fifteen minutes.

A: What do you call your {boss}? Mine is Professor Pancake.
C: Gertrude.
B: Mine has no name. Now I feel bad.

B: My grandmother asked me what I do all day at the {place}. I said: fight monsters with friends. She said: good, take a jacket.
C: I love her.
A: We all need somebody who tells us to take a jacket.

C: Tomorrow is the last day of the egg event. Who walks with me?
A: After work, yes!
B: I'm at the dentist until five. If I still have a face then, I'll come.

A: I have done it! Level 40! 🎉
B: Finally! Congratulations!
C: Wonderful! Only four years!
A: Three years and eleven months, thank you.

C: [{place}] They have cleaned it. It was never grey, it was dirty!
A: I need sunglasses.
B: I liked the grey.

B: Do we have a plan for the rain?
A: We get wet.
B: A second plan?
C: The museum has a café.
A: I like the second plan.

A: Did you know that you can see three stops at once from the bench at the {place}?
C: That is why the bench is always taken.
B: By you.
C: By me, yes.

C: I'll be away until {day}. Please tell me everything that happens.
B: Nothing ever happens without you.
A: We'll send you pictures of our sandwiches.

B: Question for the experts: is it worth walking to the {place} at night?
A: With a friend, yes. The lamps are lovely, and there is nobody in the way.
C: And the owl! Tell him about the owl.
A: There is an owl.

A: I have two tickets for the {place} on {day}, and my brother can't come. Who wants one?
B: Me!
C: Me! No, wait, I work. Have fun, and bring me a postcard.

C: Somebody has just asked me for directions, and I explained the way by gyms. Left at the sleepy lion, then straight on to the grumpy clock.
B: Did they find it?
C: They play, too. They said it was the best explanation they had ever had.

B: Who has eaten my biscuits?
A: Which biscuits?
C: They were very good.

A: I read all of our old messages last night, from the first day on. We began with "is this the right group?", and then nobody wrote for a week. Then came the raid in the snow, the lost glove, the found glove, the wrong glove, and that evening when we walked home over the bridge and it took us three hours because we stopped at every lamp. I just wanted to say that I'm glad it was the right group.
C: Now I'm crying on the bus.
B: It was my glove.

C: Does the {boss} come back this month?
B: On {day}, if the list is right.
A: The list was never right.

B: I have a free afternoon. Ideas?
C: The {place}, then cake.
A: Cake, then the {place}.
B: Cake, the {place}, cake. Thank you both.

A: Has anybody seen my blue bottle?
B: It's in my bag. It has been there since {day}.
A: And you never said anything!
B: I thought it was mine. It's a nice bottle.

C: My little cousin beat me today. She is seven.
A: With which team?
C: Only {boss}. Six of them.
B: The future is hers.

A: The lift at the station is broken again. If you come with the bike, get out one stop earlier.
C: Thanks for the warning!
B: I carried it up. I can't feel my arms.

B: I'm early. I have never been early before. What do people do?
C: They wait.
B: I don't like it.

C: What time is sunset today?
A: Ten past eight or so.
C: Then we can watch it from the {place}, if we begin at seven.
B: I'll bring the blanket.

A: Please vote: the {place} or the zoo?
B: The {place}!
C: Zoo.
A: Zoo. Sorry, you were outvoted by penguins.

B: Can you hear the music at the {place}, too?
C: It's the brass band. They practise on {day}s.
A: They have practised the same song since spring.
B: They are getting better!

C: I cleaned out my bag and found eleven pens, a key and a potato.
A: Whose key?
B: Whose potato?

A: New shoes! Let's see how long they stay white.
C: Until the {place}.
B: Until the door.

B: My game has frozen. Is it only me?
A: Mine is fine.
C: Close it and open it again.
B: That helped. I feel old.

C: I'm making soup for the walk on {day}. Does anybody not eat onions?
B: I eat everything.
A: We know.

A: Look up! The moon!
B: Wow.
C: I see only clouds. Describe it to me.
B: Round. Bright. A bit like a cheese.
C: Thank you, that was beautiful.

B: I dreamed that we had to raid the {place} by boat.
A: Did we win?
B: We forgot the oars.
C: That sounds like us.
`
