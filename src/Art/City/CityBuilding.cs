using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.City.Buildings;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.City;

/// <summary>One of the buildings that a player visits. Its 0,0 is the middle of its floor.</summary>
/// <param name="Solids">Roughly what stands there, for its shadow: how far it reaches to each side, and how high.</param>
internal sealed record CityBuilding(string Name, Action<BuildingPen> Build,
    params (float Left, float Right, float Front, float Back, float High)[] Solids)
{
    private const float Ink = 3.6f;

    public static readonly CityBuilding[] All =
    [
        new("gate", TownGate.Draw, (-102, -30, -36, 36, 180), (-38, 60, -20, 20, 130), (36, 108, -36, 36, 180)),
        new("observatory", Observatory.Draw, (-58, 58, -58, 58, 120)),
        new("town hall", TownHall.Draw, (-104, 66, -45, 45, 140), (56, 110, -60, -6, 250)) { Flare = .05f, Height = 240 },
        new("wizard's tower", WizardTower.Draw, (-36, 36, -36, 36, 250)),
        new("obelisk", Monuments.Obelisk, (-54, 54, -54, 54, 8), (-14, 14, -14, 14, 180)),
        new("air", Monuments.Air, (-40, 40, -40, 40, 7), (-20, 20, -6, 6, 84)),
        new("earth", Monuments.Earth, (-40, 40, -40, 40, 7), (-16, 16, -10, 10, 90)),
        new("fire", Monuments.Fire, (-40, 40, -40, 40, 7), (-20, 20, -20, 20, 60)),
        new("water", Monuments.Water, (-40, 40, -40, 40, 7), (-20, 20, -20, 20, 66)),
        new("market", Market.Draw, (-66, 66, -66, 66, 60), (-20, 20, -20, 20, 120), (60, 122, -74, -26, 60)),
        new("arena", Arena.Draw, (-120, 120, -120, 120, 84)),
        new("barracks", Barracks.Draw, (-54, 54, -36, 44, 110), (-106, -64, -34, 8, 120)) { Flare = .05f },
        new("healer", Healer.Draw, (-46, 50, -32, 36, 110)) { Flare = .1f },
    ];

    public float Flare { get; init; }
    public float Height { get; init; } = 200;

    public void Draw(Pen pen) => pen.Inked(ink => Build(new BuildingPen(ink, Palette.Ink, Name.Length, Flare, Height)), Ink);

    /// <summary>The late sun lays it out to the right.</summary>
    public void DrawShadow(Pen pen)
    {
        foreach ((float left, float right, float front, float back, float high) in Solids) DrawShadow(pen, left, right, front, back, high);
    }

    public static void DrawShadow(Pen pen, float left, float right, float front, float back, float high)
    {
        BuildingPen ground = new(pen, Palette.Ink, 0);
        (float x, float y) = (high * .8f, high * .34f);
        pen.Fill(Shapes.Angular(ground.At(left, front), ground.At(right, front), ground.At(right + x, front + y), ground.At(right + x, back + y),
            ground.At(left + x, back + y), ground.At(left, back)), SKColor.Parse("#3F2450"), .27f);
    }

}
