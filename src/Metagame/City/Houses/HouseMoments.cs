/*
 * Builds short animations out of several copies of one picture. The base class makes the pieces,
 * hides them in a "rest" clip, and gives each its own stretch of a "play" clip, in which the
 * subclass's Move sets the path. A trigger starts "play", whose last moment reports the end before
 * the animator returns to "rest". The subclasses give the picture, count and length, and mostly
 * share the swaying path of Rise.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Metagame.City.Houses;

/// <summary>
/// A short animation that is seen at a house now and then: a few pieces of one picture that take their way and are gone. The city's
/// configuration names it by its path.
/// </summary>
internal abstract class HouseMomentTemplate(string name, string picture, int count, float seconds) : ViewTemplate<CityBuildingTempAnimation>
{
    private const string Resting = "rest",
        Playing = "play";

    public override string path => "Metagame/CityBuilder/Moments/" + name;

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new(name, parent);
        Clip rest = new(Resting, 0),
            play = new(Playing, seconds);
        for (int i = 0; i < count; i++)
        {
            string piece = $"{i}";
            new SceneObject(piece, top.transform).Add(
                new SpriteRenderer { sprite = top.world.resources.LoadPicture(HouseLife.Pictures + picture) }
            );
            rest.Show(piece, (0, false));
            // Pieces start within the first 40 percent of the time and leave within the last 40,
            // the last one just at the end. Of six doves in 4.4 seconds, the first is seen from 0
            // to 2.93 and the last from 1.47 to 4.4.
            float from = seconds * .4f * i / count,
                to = seconds * (.6f + .4f * (i + 1) / count);
            // Fading in and out takes .7 seconds together, so a piece has to be seen for longer
            // than that. The shortest case here, the falling star, has about 1.07.
            play.Show(piece, (0, false), (from, true), (to, false)).Fade(piece, (from, 0), (from + .3f, 1), (to - .4f, 1), (to, 0));
            Move(play, piece, i, from, to);
        }
        play.Call(seconds, CityBuildingTempAnimation.Finished);
        top.Add(new Animator { clips = new ClipSet(rest, play).OnTrigger(CityBuildingTempAnimation.Run, Playing).After(Playing, Resting) });
        top.Add<CityBuildingTempAnimation>();
        return top;
    }

    /// <param name="i">The index of the piece.</param>
    protected abstract void Move(Clip clip, string piece, int i, float from, float to);

    /// <summary>Moves a piece up, and from side to side.</summary>
    protected static void Rise(Clip clip, string piece, int i, float from, float to, float high, float sway)
    {
        const int Steps = 8;
        // Nine keys, from the ground to the full height. The pieces start around three columns at
        // -.7, 0 and .7, and i shifts the wave so that neighbours don't sway together. For the
        // first note, key 4 is at height 1.4 and x -.7 + sin(4.4) * .4, about -1.08.
        clip.Move(
            piece,
            [
                .. Enumerable
                    .Range(0, Steps + 1)
                    .Select(k =>
                        (
                            from + (to - from) * k / Steps,
                            new Vector2((i % 3 - 1) * .7f + MathF.Sin(k * 1.1f + i * 2) * sway, high * k / Steps)
                        )
                    ),
            ]
        );
    }
}

internal sealed class Doves() : HouseMomentTemplate("doves", "bird", 6, 4.4f)
{
    protected override void Move(Clip clip, string piece, int i, float from, float to)
    {
        // Even doves fly off to the right and odd ones to the left, each ending further out than
        // the one before.
        int way = i % 2 == 0 ? 1 : -1;
        clip.Move(
            piece,
            (from, new(i * .3f - 1, 0)),
            (from + .8f, new(way * .8f, 1.2f)),
            (to, new(way * (7 + i * .5f), 3.6f + i % 3 * .6f))
        );
        // The height changes between .8 and .34 every .2 seconds, which looks like beating wings.
        // The 14 keys reach over 2.6 of the 2.93 seconds a dove is seen.
        clip.Grow(piece, [.. Enumerable.Range(0, 14).Select(beat => (from + beat * .2f, new Vector2(.8f, beat % 2 == 0 ? .8f : .34f)))]);
    }
}

internal sealed class Notes() : HouseMomentTemplate("notes", "note", 6, 4)
{
    protected override void Move(Clip clip, string piece, int i, float from, float to) => Rise(clip, piece, i, from, to, 2.8f, .4f);
}

internal sealed class Hearts() : HouseMomentTemplate("hearts", "heart", 5, 3.6f)
{
    protected override void Move(Clip clip, string piece, int i, float from, float to) => Rise(clip, piece, i, from, to, 2.2f, .25f);
}

internal sealed class Sparkles() : HouseMomentTemplate("sparkles", "spark", 9, 3.4f)
{
    protected override void Move(Clip clip, string piece, int i, float from, float to)
    {
        Rise(clip, piece, i, from, to, 2.6f, .9f);
        clip.Turn(piece, (from, 0), (to, 240));
    }
}

internal sealed class Butterflies() : HouseMomentTemplate("butterflies", "butterfly", 4, 5.6f)
{
    protected override void Move(Clip clip, string piece, int i, float from, float to)
    {
        Rise(clip, piece, i, from, to, 1.6f, 1.9f);
        // Here the width changes, so the wings fold sideways. Thirty keys cover 3.77 of the 3.92
        // seconds a butterfly is seen.
        clip.Grow(piece, [.. Enumerable.Range(0, 30).Select(beat => (from + beat * .13f, new Vector2(beat % 2 == 0 ? .8f : .3f, .8f)))]);
    }
}

internal sealed class Flames() : HouseMomentTemplate("flames", "flame", 7, 2.6f)
{
    protected override void Move(Clip clip, string piece, int i, float from, float to) => Rise(clip, piece, i, from, to, 2.4f, .5f);
}

internal sealed class Ghost() : HouseMomentTemplate("ghost", "ghost", 1, 4.6f)
{
    /// <summary>
    /// Passes 1 in place of the index 0, because Rise puts piece 1 in the middle column and piece 0
    /// at the left.
    /// </summary>
    protected override void Move(Clip clip, string piece, int i, float from, float to) => Rise(clip, piece, 1, from, to, 1.9f, .5f);
}

/// <summary>
/// Later pieces set out a little later, take longer over the same way and are smaller, from 1.2
/// down to .35, so the tail grows in flight. They are already moving when they appear: the sixth
/// sets out at .16 seconds and is shown from .53.
/// </summary>
internal sealed class FallingStar() : HouseMomentTemplate("falling-star", "spark", 6, 1.6f)
{
    // One bright star, and its tail behind it.
    protected override void Move(Clip clip, string piece, int i, float from, float to) =>
        clip.Move(piece, (from * .3f, new(5, 3.4f)), (to, new(-5, 1.2f))).Grow(piece, (0, new(1.2f - i * .17f)));
}
