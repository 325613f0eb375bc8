using Viruzurive.Battle.Rules.Config;
using Viruzurive.Engine.Clips;

namespace Viruzurive.BattleView.Tokens;

/// <summary>How tokens hover over their cells and leap into the hands of whoever takes them.</summary>
internal static class TokenClips
{
    public const string Start = "start",
        Hide = "hide";
    public const string Picture = "picture",
        Shadow = "shadow";

    private const float Breath = 3;
    private const float Leap = .42f;
    private const float Size = 1.32f; // the view itself is small
    private const float Height = .29f;

    public static readonly ClipSet All = new(
        new Clip(Start, Breath, loop: true)
            .Move(Picture, (0, new(0, Height)), (Breath / 2, new(0, Height + .11f)), (Breath, new(0, Height)))
            .Grow(Picture, (0, new(Size)), (Breath / 2, new(Size * 1.04f)), (Breath, new(Size)))
            .Move(Shadow, (0, new(.07f, -.2f)))
            .Grow(Shadow, (0, new(Size * 1.04f)), (Breath / 2, new(Size * .95f)), (Breath, new(Size * 1.04f))),
        new Clip(Hide, Leap)
            .Move(Picture, (0, new(0, Height)), (Leap, new(0, 2.9f)))
            .Grow(Picture, (0, new(Size)), (Leap / 2, new(Size * 1.35f)), (Leap, new(Size * .8f)))
            .Fade(Picture, (0, 1), (Leap * .6f, 1), (Leap, 0))
            .Fade(Shadow, (0, .8f), (Leap / 2, 0))
    );

    /// <summary>Sparks that fly up from the cell with the token.</summary>
    public static readonly FxDesc Sparks = new() { id = "token" };
}
