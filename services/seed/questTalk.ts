/** Messages of the team on the mountain pass, in the format of `BOW_TALK`. */
export const PASS_TALK = `
2.95
hannah: Boots on, everybody!
kwame: Boots are on. The saxophone is in the backpack.
priya: I brought snacks and a metronome. One of them will be ignored.
selma: Hello team! I’ve never done a long one like this
hannah: You’ll love it. We just play, and the mountain gets smaller.
kwame: That is not how mountains work, but I like it
selma: So what’s the plan?
priya: Everybody plays a bit every day, and we drop in on each other. Visits count too.
hannah: Mornings are mine!
kwame: Evenings are mine.
priya: I take whatever is left when the baby sleeps
selma: After lunch for me. We’re never going to leave this mountain alone.
hannah: That’s a timetable! Teams have failed with less.

2.8
priya: First studio done. Twenty minutes of open strings, and the mountain said nothing.
kwame: Mountains are a tough audience
hannah: I heard it. The last five minutes were gorgeous.
priya: Those were the five minutes when I forgot that anybody was listening
selma: That’s always the secret, isn’t it?
> hannah: It took me thirty years to find out
> kwame: Could you find out how to do it on purpose next?

2.6
selma: My turn. Partita, second page, very slowly.
hannah: On my way with tea
selma: You were so quiet that I forgot you
hannah: Best compliment a listener can get
kwame: I only caught the end. Is that the page you were afraid of?
selma: It’s the page before that one
priya: One page at a time. That’s literally the quest.
selma: I wrote that on my stand

2.45
kwame: Late shift starting. Long tones, lights off.
priya: How do you read in the dark?
kwame: I don’t. That’s the practice.
hannah: I’ll try that tomorrow and report how it went
priya: I’ll try it now. I have no choice, the lamp is in the baby’s room
kwame: Did it work?
priya: I played the whole Brahms without noticing that I’d turned two pages
selma: Did the Brahms notice?
priya: It had the manners not to say anything

2.1
hannah: Good morning from the base camp!
hannah: Report: the dark is harder than it looks
kwame: It doesn’t look like anything
hannah: Exactly.
selma: We’ve already done a quarter of the visits, did you see?
priya: That was all Hannah. She visits everybody.
hannah: I’m nosy. It’s finally useful.
kwame: Somebody give her a medal
priya: The mountain will

1.95
selma: Question for the team: fingers or bow first when it’s all falling apart?
hannah: Bow. Always bow.
priya: Fingers, but without the bow
kwame: Air
selma: Kwame, I play the violin
kwame: And you still need air
> selma: I’ve just noticed that I hold my breath in every shift
> kwame: That’ll be one cup of tea, please
> hannah: He’s right, annoyingly
selma: Okay. I breathe now. It’s a whole new piece.
priya: Coming to listen to you breathe
selma: The shift landed! Three times!
hannah: WE HEARD IT
kwame: I clapped in the kitchen. The soup is on the floor now.

1.75
priya: Does anyone else count the rests out loud?
kwame: Only in the bus
hannah: I conduct with my eyebrows
selma: I’d pay to see that
hannah: Come to my studio at seven. Front row is free.
priya: [practice-corner] The pass, as seen from my music stand
selma: Is that a biscuit on the score?
priya: It marks the coda
kwame: Da capo al biscuit

1.55
kwame: Who’s up? I can do half an hour before the late news
selma: I’ll visit! I’ve done my own bit today
kwame: Requests?
selma: The slow one from yesterday
hannah: Yes, the slow one!
priya: I missed it yesterday. Please, the slow one.
kwame: Three votes. I’ve never felt so democratic
selma: That ending…
hannah: I didn’t want to type. I only want you to know that I didn’t want to.
priya: My baby slept through the whole thing with a smile. Five stars.
kwame: I’ll put that on the poster

1.1
hannah: Morning! Fog up here, and I’ve lost my rosin.
priya: Look under the cat
hannah: How did you know?
priya: It’s always under the cat
selma: I don’t have a cat. Where’s mine?
kwame: Under Hannah’s cat
hannah: She’s a collector.

0.95
selma: We’re past the middle, aren’t we?
priya: On the playing, yes! The visits need some love
hannah: I’ll open at six and leave the door open. Come in, count as a visit, leave again. I won’t be offended.
kwame: I’ll be offended for you
selma: I’d stay anyway
hannah: That’s why you’re on the team
priya: I thought it was the tea
hannah: It was also the tea

0.8
kwame: I used a potion yesterday by accident. Does it show?
priya: You played for forty minutes and said that time was soup
kwame: So it does show
selma: I have two potions left. Should I keep them for the end?
hannah: For the day when nobody feels like it. There’s always one.
priya: There’s always a Thursday
selma: Noted. Thursday potion.

0.62
priya: Bar 32 has fallen!
selma: WHAT
hannah: The bar 32?
kwame: I’ve known that bar longer than I’ve known you
priya: Twice in a row, and then I stopped, so that it stays true
hannah: Wise. Never count a third time.
selma: We need to celebrate. What do mountaineers do?
kwame: Sit down, mostly
selma: I’m very good at that

0.4
selma: Quiet evening here. I’ll do scales, and I’ll do them with a smile.
hannah: Can we hear the smile?
selma: Only in the major ones
kwame: Brave. I’m in B flat minor until Friday.
priya: What happens on Friday?
kwame: Highlife! Nobody is in a minor key on a Friday.
hannah: My cello would like to be invited
kwame: Your cello is on the list. You’re its plus one.
selma: And the violins?
priya: We come in through the kitchen, as always
selma: With biscuits

0.12
hannah: Up before the sun again. Who moved my stand?
kwame: The mountain
hannah: I did the long page in one go, and I’d like some applause please
priya: 👏👏👏
kwame: 👏 and a biscuit
priya: I’m opening a studio this afternoon. If you all drop in, that’s three visits at once!
kwame: I’ll be there, muted and moved
hannah: I’ll bring the cat
priya: Does the cat count?
kwame: She should. She has visited more studios than I have.
hannah: Selma, we need you for the last climb! Have you seen how close we are?
priya: No pressure, Selma. But also: some pressure. With love.
`;
