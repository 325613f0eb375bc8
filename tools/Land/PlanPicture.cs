/*
 * Draws a plan as a PNG, layer over layer: first the parts of the land, then the provinces, their
 * borders, and last a disc with the id of each province, so later steps cover earlier ones. Save
 * does it all with one canvas and one paint. The paint is shared state: the local Fill sets only
 * its colour, so it must run before the paint is switched to strokes.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Chapters;
using Viruzurive.Art.Chapters.Geometry;
using Viruzurive.Common.Content;

namespace Viruzurive.Tools.Land;

/// <summary>Draws a chapter's land with its borders and the ids of its provinces.</summary>
internal static class PlanPicture
{
    private const int Width = 2220;

    public static void Save(LandPlan plan, ContentFolder content, string file)
    {
        const float Scale = Width / (float)ChapterLand.Width;
        using SKBitmap picture = new(Width, (int)(ChapterLand.Height * Scale));
        using SKCanvas canvas = new(picture);
        // From here on, coordinates and sizes are in units of the land, so strokes, discs and
        // digits scale with the picture too.
        canvas.Scale(Scale);
        using SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        foreach (LandShape part in plan.Parts)
            Fill(
                part.Ring,
                part.Kind is "sea" or "lake" ? "#74AEB0"
                    : part.Kind is "peaks" or "ravine" ? "#8E7C8C"
                    : "#C9BE8C"
            );
        foreach (ProvinceShape province in plan.Provinces)
            Fill(province.Ring, "#9CC05F");
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 5;
        foreach (ProvinceShape province in plan.Provinces)
        foreach (ProvinceBorder border in province.Borders)
        {
            paint.Color = border.Neighbour < 0 ? SKColor.Parse("#3F6BEA") : SKColor.Parse("#2A1B2E");
            using SKPathBuilder path = new();
            // The line stays open; closing it would add a straight stroke from its last point to
            // its first.
            path.AddPoly([.. border.Line.Select(at => new SKPoint(at.X, at.Y))], false);
            using SKPath line = path.Detach();
            canvas.DrawPath(line, paint);
        }
        paint.Style = SKPaintStyle.Fill;
        using SKTypeface face = SKTypeface.FromFile(
            Directory.EnumerateFiles(content.PathOf("fonts"), "Lato*").Order(StringComparer.Ordinal).First()
        );
        using SKFont font = new(face, 96);
        foreach (ProvinceShape province in plan.Provinces)
        {
            // The id is also the index into the land's provinces.
            LandProvince site = plan.Land.provinces[province.Id];
            paint.Color = SKColor.Parse("#FFF3D6");
            canvas.DrawCircle(site.x, site.y, 70, paint);
            paint.Color = SKColor.Parse("#2A1B2E");
            // DrawText takes the baseline, so 34 units further down bring the digits to about the
            // middle of the disc.
            canvas.DrawText($"{province.Id}", site.x, site.y + 34, SKTextAlign.Center, font, paint);
        }
        using FileStream stream = File.Create(file);
        picture.Encode(stream, SKEncodedImageFormat.Png, 100);

        void Fill(IReadOnlyList<Vector2> ring, string colour)
        {
            paint.Color = SKColor.Parse(colour);
            using SKPathBuilder path = new();
            path.AddPoly([.. ring.Select(at => new SKPoint(at.X, at.Y))], true);
            using SKPath area = path.Detach();
            canvas.DrawPath(area, paint);
        }
    }
}
