using Viruzurive.BattleView.Pictures;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Texts;

/// <summary>A number drawn in the style of the field's pictures, centred on its object.</summary>
public sealed class DrawnNumber : Graphic
{
    /// <summary>The size of the digits: this many units are a hundred of the world when most of the field is seen.</summary>
    private const float Scale = 34;

    /// <summary>The distance from one digit to the next, where 1 stands for 100 units of the world.</summary>
    private const float Step = .44f;

    private Sprite[] signs = [];

    public float width => signs.Length * Step * Scale;

    /// <param name="kind">"loss", "gain", "plain" or "guarded".</param>
    public void Show(string number, string kind, BattlePictures pictures) =>
        signs = [.. number.Select(sign => pictures.Get($"number/{kind}/{sign}"))];

    /// <summary>Whether there is a picture for each sign of the text.</summary>
    public static bool CanShow(string text) => text.Length > 0 && text.All(sign => char.IsAsciiDigit(sign) || sign is '-' or '+' or '%');

    protected override void Draw(CanvasPainter painter, in Matrix3x2 place)
    {
        float at = (1 - signs.Length) * Step / 2;
        foreach (Sprite sign in signs)
        {
            Rectangle box = new((new Vector2(at, 0) - sign.pivot * sign.size) * Scale, sign.size * Scale);
            painter.Draw(sign, box, place, LookFor(painter));
            at += Step;
        }
    }
}
