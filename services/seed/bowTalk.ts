/**
 * Messages that the members of Bow & Beyond wrote before this week. A number begins a conversation, that many
 * days ago. "!" marks a highlight, ">" a reply to the message above, and "[name]" a picture.
 */
export const BOW_TALK = `
20.9
hannah: New season, new strings. Who is in this year?
selma: Me, with the same strings. They still work, mostly.
amara: Count the cello in!
wei: Two strings, full commitment.
nell: I only have a bassoon. May I stay for the company?
hannah: Nell, you bring the biscuits. You are essential.

20.2
fatima: Does anyone know a luthier who answers the phone?
sam: Mine answers, but only in riddles.
fatima: Riddles are fine. My bridge is leaning like a tower in Pisa.
paolo: Careful, people will come and take pictures of it.

19.4
priya: Good morning from the practice corner
priya: [practice-corner]
selma: That light! I’d practise there too.
priya: Come over. Bring coffee and a mute.

18.8
sam: How long do you all warm up?
amara: Fifteen minutes.
wei: Until the neighbours greet me back.
hannah: Long tones, then scales, then whatever I was afraid of yesterday.
sam: So that’s what the third part is for.

18.4
nell: What do you all eat before a long session? Asking for a biscuit.
wei: Nothing sticky. I learned that the hard way.
amara: A banana, then regret.
paolo: Espresso. The tempo takes care of itself.

18.1
selma: I finally got through the Allemande without stopping.
hannah: Selma!!
fatima: The whole thing? With repeats?
selma: Without repeats. Let me have this one.
priya: You have it. Celebrate with a slow scale.

17.3
amara: Found this on bow hold, the best ten minutes I’ve read in years: https://example.org/bow-hold
nell: I read it for the plot.
amara: The thumb dies in the end.
sam: Spoilers!

16.7
wei: Question from the erhu side: do your bows have opinions too?
fatima: Mine only has complaints.
paolo: A piano has 88 opinions, be glad.

16.0
hannah: !Section evening on Thursday at seven, in my studio. Bring one passage that won’t sit still; we take it apart together.
> selma: Bar 17. It knows what it did.
> amara: I’ll bring two, in case one behaves.
> wei: Can I just listen the first time?
> hannah: Wei, of course. Listening counts.
selma: Thursday is in the calendar, in red.
priya: In mine too, between sleep and sleep.

15.2
fatima: The luthier called back!
sam: What did he say?
fatima: “It depends.”
sam: A classic.

14.6
nell: I tried a violin at a friend’s house today.
hannah: And?
nell: The violin is recovering well.
selma: The first note is always the worst of the whole career.

14.1
priya: Thursday was lovely. I still hear the cellos when I close my eyes.
amara: That may be my neighbour. He bought one.
wei: Next time I’ll play too.
hannah: We’ll hold you to that, Wei.

13.7
hannah: Somebody asked how to practise when you’re tired. My answer: slowly, softly, and only the beautiful parts.
priya: So, the last chord.
selma: And the silence after it.
sam: I’m very good at the silence after it.

13.3
sam: Rosin on black trousers. Any ideas?
paolo: White trousers.
fatima: Tape. Or pride.

12.8
selma: Look what was in the attic
selma: [old-music] Forty years of string quartets, all second violin
hannah: Somebody had a good life.
amara: Somebody never got the tune.
selma: I’ll bring them on Sunday. Who wants to sight-read?
priya: Me!
fatima: Me, slowly.

12.0
wei: Day five of ten minutes every morning. It’s real, you notice it.
hannah: This is the best message of the week.
sam: What do you do in the ten minutes?
wei: Eight of tuning.

11.4
amara: Does anyone practise with a drone? Not the flying kind.
selma: Every day. Open D, then make peace with it.
nell: I thought you meant the flying kind. I have questions about my last hour.
amara: Please tell us everything.

10.7
priya: Concert tickets: two left for the chamber series on the 20th. Who comes along?
fatima: I do!
paolo: If there is a piano in it, I’ll suffer through the strings.
priya: There is. It’s a trio, you’ll only suffer two thirds.

10.1
hannah: My left wrist says hello. Remember to take breaks, everybody.
selma: How long do you rest?
hannah: Five minutes every half hour. And I shake it out like a wet umbrella.
sam: Shaking mine right now, on the train. People look.

9.8
amara: Orchestra seating plan is out. I’m behind the harp.
nell: You’ll be in heaven, technically.
amara: I can see one half of the conductor.
hannah: Which half?
amara: The half that isn’t counting.

9.5
fatima: New bridge! It stands!
fatima: [new-bridge]
wei: Beautiful. It even looks like it would answer the phone.
amara: Congratulations to all four strings.

8.9
sam: The metronome and I had a talk. We’re taking it slower.
hannah: 60 is a fine number to start a friendship with.
paolo: Mine left me at 132.

8.2
selma: Is it me, or is third position further up in winter?
amara: It’s the cold. Everything is further away.
priya: Gloves without fingers. I’m serious.
nell: Bassoonists need gloves without a left thumb. Nobody sells those.

7.9
fatima: Do you mark bowings in pencil or in your heart?
sam: Pencil. My heart has been erased too often.
selma: In pencil, and then I do something else.

7.6
wei: I opened my first studio today. Four people came!
hannah: We saw you! That slide in the second piece…
fatima: I was the one sending all the hearts.
wei: My hands shook. In a good way.
selma: They stop after the tenth time. Or you stop noticing.

6.8
amara: Which recording of the Suites do you go back to?
sam: The one with the chair that creaks in the Sarabande.
amara: The chair is the best part.
paolo: I know a pianist who hums. Same thing, more expensive.

6.1
priya: Six in the morning and somebody in my building plays the same study. Faster.
hannah: Knock and ask for the fingering.
priya: He’s nine.
hannah: Then knock politely.

5.4
hannah: !One small victory each, please! What went better this week than last? Answer in the thread, and no victory is too small.
> selma: Allemande with repeats. Both of them.
> wei: I played in front of people.
> fatima: My bridge stands, so do I.
> sam: Practised on a Monday.
> amara: Thumb relaxed for a whole page.
> priya: Out of bed at half past five. Twice.
> nell: Biscuits AND long tones.
> paolo: I counted the rests instead of guessing them.
> hannah: These are wonderful. Go on!
> wei: Tuning took only seven minutes.
> sam: I slowed down before the hard bar, not in it.
> selma: Found my good rosin. It was in the good case.
> amara: Shifted without looking.
> priya: Sang the phrase first. It helps, who knew?
> fatima: Everybody. Everybody knew.
> nell: Didn’t apologise before playing.
> hannah: That is a big one, Nell.
> paolo: Left hand alone, ten minutes, no tears.
> sam: My neighbour said “again, please”.
> wei: That’s not small at all!
> amara: Played from memory to the first repeat.
> selma: Vibrato on the fourth finger. It wobbled with purpose.
> priya: Skipped a day and came back the next.
> fatima: Recorded myself and listened to the end.
> hannah: I’m keeping this thread for grey days.
sam: The thread up there is the nicest thing I’ve read all month.
nell: I’ve printed it.

4.7
selma: Sunday sight-reading: three of us, one music stand, no survivors.
fatima: We finished together! In two different places.
priya: [sunday-stand] The evidence

4.4
sam: Rain all day. Perfect excuse for the slow movement.
priya: I don’t need an excuse, I need a slower movement.
wei: Opening a studio at eight, rain sounds included.
fatima: I’ll be there with tea.
hannah: So will I. Play the second one again?
wei: If you all clap in the right place.
nell: There is a right place?

4.2
amara: Does anybody have the viola part of the Telemann?
selma: Here: https://example.org/telemann-viola and it’s even legible.
amara: You’re a hero of the middle voice.

3.6
paolo: Strings people, a question: do you ever just press a key and have the note be right?
hannah: No.
fatima: No.
wei: What is “right”?
`;
