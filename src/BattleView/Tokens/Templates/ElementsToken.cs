/*
 * Builds the picture of a token that consists of a shadow and four element sprites, and the two
 * clips that move them. Build creates one child object for each part and hands the sprites to a
 * TokenView, whose Init then adds no pictures or animator of its own and plays the clips by the
 * names in TokenClips. The clips address the children by name, so both sides use the same strings.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleView.Grounds;
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Tokens.Templates;

/// <summary>
/// The template of a token with one of each element. They circle each other, and come together when a unit takes the token.
/// </summary>
internal sealed class ElementsToken : ViewTemplate<TokenView>
{
    /// <summary>
    /// Leap has to stay below the 2/3 second that TokenView waits before it removes the token, or
    /// the end is cut off.
    /// </summary>
    private const float Round = 7,
        Leap = .42f;
    private const int Steps = 16;
    private const float Size = .8f,
        Height = .36f;
    /// <summary>
    /// The .29 also drives the size in Start: .8 - .3 * .29 = .713 at the top, .887 at the bottom.
    /// </summary>
    private static readonly Vector2 reach = new(.5f, .29f);

    private static readonly string[] elements = ["air", "fire", "earth", "water"];
    /// <summary>
    /// Must stay below reach and elements: static fields are set in textual order, and Start and
    /// Hide read both.
    /// </summary>
    private static readonly ClipSet clips = new(Start(), Hide());

    public override string path => TokenView.Templates + "elements";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("elements", parent);
        // The order matters: TokenView draws later sprites above earlier ones, so the shadow comes
        // first.
        SpriteRenderer[] sprites = [Add(top, TokenClips.Shadow), .. elements.Select(element => Add(top, element))];
        top.Add<Animator>().clips = clips;
        top.Add(new TokenView { sprites = sprites });
        return top;
    }

    private static Clip Start()
    {
        Clip clip = new Clip(TokenClips.Start, Round, loop: true)
            .Move(TokenClips.Shadow, (0, new(.07f, -.2f)))
            .Grow(TokenClips.Shadow, (0, new(1.5f)));
        for (int i = 0; i < elements.Length; i++)
        {
            // A quarter turn apart: 0, 4, 8 and 12 of 16 steps.
            int first = i * Steps / elements.Length;
            // Seventeen keys, because step 16 repeats the place of step 0 and the loop closes
            // without a jump.
            clip.Move(elements[i], [.. Enumerable.Range(0, Steps + 1).Select(step => (step * Round / Steps, Place(first + step)))]);
            // The elements at the back of the circle are a little smaller.
            clip.Grow(
                elements[i],
                [
                    .. Enumerable
                        .Range(0, Steps + 1)
                        .Select(step => (step * Round / Steps, new Vector2(Size - .3f * (Place(first + step).Y - Height)))),
                ]
            );
        }
        return clip;
    }

    private static Clip Hide()
    {
        Clip clip = new Clip(TokenClips.Hide, Leap).Fade(TokenClips.Shadow, (0, .8f), (Leap / 2, 0));
        // Each element leaves from its place at step 0 of the round, and all meet at (0, 2.9).
        for (int i = 0; i < elements.Length; i++)
            clip.Move(elements[i], (0, Place(i * Steps / elements.Length)), (Leap, new(0, 2.9f)))
                .Grow(elements[i], (0, new(Size)), (Leap / 2, new(Size * 1.4f)), (Leap, new(Size * .7f)))
                .Fade(elements[i], (0, 1), (Leap * .6f, 1), (Leap, 0));
        return clip;
    }

    private static Vector2 Place(int step)
    {
        (float sin, float cos) = MathF.SinCos(step * MathF.Tau / Steps);
        return new Vector2(cos, sin) * reach + new Vector2(0, Height);
    }

    private static SpriteRenderer Add(SceneObject top, string part)
    {
        SpriteRenderer renderer = new SceneObject(part, top.transform).Add<SpriteRenderer>();
        (renderer.sprite, renderer.sortingLayer) = (GameService.ResourceManager.pictures.Get($"token/{part}"), BattleLayers.Ground);
        return renderer;
    }
}
