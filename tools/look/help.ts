/**
 * Holds the text that `--help`, or a command line without words, prints before the tool stops with
 * code 0. It is written by hand and nothing checks it against the code, so a change elsewhere
 * needs one here as well. Sizes and defaults repeat what `tools/look.ts` sets, the gestures repeat
 * the verbs and amounts in `tools/look/gestures.ts`, and the half second after a lifted finger is
 * `PAUSE` there. The rulers' width of 600 is stated here too and has to agree with `RULER_WIDTH`.
 * Being a template string, it would need a backslash before a backtick.
 */
export const HELP = `npm run look -- <what> … [options]

Takes pictures of levels in the real level screen and prints where they are.

<what>   a level's ID (-103), a stage of a story (-story01_01:3), a screen (UISetting) or a file with a prefab

  --lang en         zh (the default), en, tw, ja, ko or de
  --size 375x667    the window, or: tall (the default, 390x844), short, tablet
  --hint            also the hint, as the player gets it
  --do "…; …"       plays gestures, see below
  --wrong           plays the level's own wrong moves and shows the mark    } these two give
  --moves           plays the level's own solution and shows the win        } the level away
  --film            a picture every second or so, from the start; --every 0.3 sets the pace.
                    Without --do or --wrong it plays the solution too
  --seed 7          another draw of all that is random
  --grid            thin lines over the pictures, to aim by
  --out file.png    in place of pictures/look.png; further sheets are numbered

Gestures
  A place is X,Y in the numbers on the picture's rulers: 0,0 is top left, the picture is 600 wide. A picture that is
  alone on its sheet has exactly these pixels. (A node's name is a place too.)

  tap 300,700                       tap 300,700 5 taps five times
  drag 100,700 300,500 500,700      presses the first place, goes through the others and lets go; also draws lines
  swipe 300,700 300,400             the same, quickly
  hold 300,700 2                    for two seconds
  rub 100,500 500,900               to and fro over the box between two corners
  rub 100,500 500,900 80,1000       the same with the tool that lies at the third place
  two 250,700 100,700 350,700 500,700    two fingers at once: from and to of one, from and to of the other
  press 300,700   move 400,600 …   lift  a finger that stays down; press2, move2, lift2, press3 … are further fingers
  wait 1.5                          seconds; half a second passes after each lifted finger by itself
  turn                              waits until a story lets the player act again, or ends
  look                              a picture of this moment; there is always one at the end

  Every run begins afresh and goes the same way, so add to your list and run it again:
    npm run look -- 903 --lang en --do "tap 300,700; press 120,900; move 300,600; look; lift"
  It prints what followed each gesture: a wrong mark, a restart, a bad ending, the win.`;
