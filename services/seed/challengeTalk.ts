/** Messages of the organiser to everybody in the challenge, in the format of `BOW_TALK`. */
export const CHALLENGE_TALK = `
11.9
amara: The evenings are long, the scales are longer. Let’s fill them together!
> selma: I’m in. My neighbours don’t know it yet.
> minjun: The piano is warm already

11.6
amara: How it works: play in a public studio for five minutes or more, or listen to somebody who does. Both count.

11.1
amara: Day one, and 31 instruments have a board of their own. Whoever plays the accordion: the first place is warm.
> hannah: The cellos would like to thank everybody for coming

10.4
amara: [sunday-stand] Where I’ll sit tonight. Where will you?
> priya: In the kitchen. The echo is free.
> kwame: On the balcony, until somebody complains
> nell: On the stairs. Bassoons need height.

9.8
amara: A tip for the shy: nobody listens as kindly as somebody who has just played.

9.2
amara: Welcome to all who came over the weekend!

8.7
amara: Does anybody else tune for so long that it counts as a piece?
> wei: Two strings. Done before you ask.

8.1
amara: Worth ten minutes before your next long evening: https://example.org/slow-practice

7.5
amara: A whole week! Thank you for each note, the wrong ones included.
> lucia: Mine were all included

7.1
amara: Some have asked what to play when nothing comes to mind. Here is my list for long evenings. First something that you could already play as a child, and slowly, as if you’d never heard it. Then the page that you always skip. Then four bars of something much too hard, ten times, without hoping for anything. And at the end the piece for which you began to play at all, from the first note to the last, whatever happens on the way. Nobody has ever gone to bed sad after that one.
> fatima: I’ve printed this
> ingrid: The page that I always skip has noticed

6.4
amara: [new-bridge]

5.9
amara: The listening board is closer than all the others. Quiet people, loud race.

5.3
amara: Sam has moved the double bass into the lift to reach a neighbour who can’t take the stairs. That’s the spirit.
> sam: It only stopped once

4.6
amara: A third of the time is over, and more than a third of the way is done!

4.1
amara: Bassoon is ahead of piano on XP per player. Pianists, we’re just saying.
> nell: Thank you. I’ve practised this bow.
> paolo: We have 88 keys and no excuse

3.5
amara: Rain in half of the world tonight. Perfect.

2.9
amara: Please drink some water. Wind players, this is for you.

2.4
amara: If you see somebody alone in a studio, drop in. Two minutes make an evening.
> aroha: Somebody did that yesterday. I sang all of it again.

1.9
amara: There are people here who have played every single evening. We see you!

1.4
amara: Friday is for slow movements. No reason, it simply is.

0.9
amara: Ten evenings to go. Bring a friend, a stand, or a friend who holds the music.

0.5
amara: Four fifths of the way! What has this challenge done to your evenings?
> selma: I know my own hallway by its echo now
> hannah: My cat has stopped leaving the room
> minjun: I went to bed early once. By mistake.
> priya: Bar 32 and I are on speaking terms
> kwame: I’ve learned the names of three neighbours
> lucia: I’ve learned what three neighbours think of Tárrega
> paolo: Less television, more Satie
> wei: More strings would not have helped. I checked.
> nell: The bassoon has its own chair now
> sam: So does the double bass. I stand.
> fatima: My viola jokes have become kinder
> ingrid: I can see the moon from where I practise
> aroha: I sing while I cook, and nothing has burned
> elif: Long tones, every night. My tea gets cold in four of them.
> chloe: I’ve made two reeds that work. Two!
> jamal: The practice pad lives on the sofa
> tomas: My ukulele has been to four kitchens
> hannah: One of them was mine. Come back!
> grace: I play for ten minutes and it’s an hour later
> mei: I’ve stopped counting the minutes. Somebody else does that now.
> minjun: I count them. There are many.
> priya: My left hand asked for a day off
> kwame: Did it get one?
> priya: It got a slow scale
> selma: Best evenings of the year. Same time tomorrow?
`;
