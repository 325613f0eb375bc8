using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Chapters.Geometry;
using Viruzurive.Art.Drawing;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.Chapters;

/// <summary>The sheet that covers unknown land: paper with pale pen drawings, calmer and lighter than the land.</summary>
internal sealed class PaperPainter(LandScene scene)
{
    private static readonly SKColor paper = Parse("#E3D2AC"),
        ink = paper.Mix(Parse("#6B4A3E"), .34f);

    public void Draw(Pen pen)
    {
        Random chance = new(3);
        pen.Fill(Shapes.Box(-9, -9, ChapterLand.Width + 18, ChapterLand.Height + 18), paper);
        for (int i = 0; i < 120; i++)
            pen.Fill(
                Shapes.Patch(
                    chance,
                    chance.Between(0, ChapterLand.Width),
                    chance.Between(0, ChapterLand.Height),
                    chance.Between(90, 260),
                    chance.Between(50, 150)
                ),
                i % 2 == 0 ? paper.Lit(.3f) : paper.Mix(Parse("#B98A5C"), .08f),
                .5f
            );
        foreach (ProvinceShape province in scene.Plan.Provinces)
            DrawHearsay(pen, province);
        foreach ((float x, float y) in ((float, float)[])[(560, 420), (3900, 1560)])
            DrawRose(pen, x, y);
        // The paper has folds, since the map was carried about.
        for (float x = 740; x < ChapterLand.Width; x += 740)
        {
            pen.Line(Shapes.Angular(new(x, -9), new(x + 6, ChapterLand.Height)), 7, paper.Mix(Parse("#8C6A4C"), .12f));
            pen.Line(Shapes.Angular(new(x + 6, -9), new(x + 12, ChapterLand.Height)), 5, paper.Lit(.5f).Faded(.6f));
        }
    }

    private static void DrawHearsay(Pen pen, ProvinceShape province)
    {
        foreach (ProvinceBorder border in province.Borders.Where(border => border.Neighbour < 0))
        {
            pen.Line(Shapes.Angular(border.Line), 7, ink.Faded(.85f));
            pen.Line(Shapes.Angular(border.Line).Moved(13, 13), 4, ink.Faded(.45f));
        }
        Vector2 middle = province.Ring.Aggregate(Vector2.Add) / province.Ring.Length;
        foreach (
            (float x, float y, float size) in province.Id % 2 == 0
                ? ((float, float, float)[])[(-96, 12, 1.2f), (0, -12, 1.7f), (96, 16, 1.1f)]
                : [(-60, 0, 1.5f), (54, 14, 1.15f)]
        )
            pen.Line(
                ((Shape)"-46,0! -30,-24! -22,-28! -4,-58! 6,-44! 14,-40! 30,-12! 42,0!").Scaled(size).Moved(middle.X + x, middle.Y + y),
                6,
                ink.Faded(.7f)
            );
        Random chance = new(province.Id);
        for (int i = 0; i < 7 && province.Id % 2 == 1; i++)
        {
            (float x, float y) = (middle.X + chance.Between(-140, 140), middle.Y + chance.Between(60, 130));
            pen.Line(Shapes.Oval(x, y - 30, 15, 17), 5, ink.Faded(.6f));
            pen.Line(Shapes.Angular(new(x, y - 12), new(x, y)), 5, ink.Faded(.6f));
        }
    }

    private static void DrawRose(Pen pen, float x, float y)
    {
        foreach (float radius in (float[])[170, 156, 90])
            pen.Line(Shapes.Oval(x, y, radius), 5, ink.Faded(.7f));
        foreach ((float reach, int turn) in ((float, int)[])[(94, 45), (150, 0)])
            for (int i = 0; i < 4; i++)
            {
                pen.Fill(
                    Shapes.Angular(new(0, 0), new(-reach * .17f, -reach * .17f), new(0, -reach * 1.3f)).Turned(turn + i * 90).Moved(x, y),
                    ink,
                    .8f
                );
                pen.Line(
                    Shapes.Angular(new(0, 0), new(reach * .17f, -reach * .17f), new(0, -reach * 1.3f)).Turned(turn + i * 90).Moved(x, y),
                    4,
                    ink.Faded(.8f)
                );
            }
    }
}
