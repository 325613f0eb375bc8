/*
 * Paints a wide landscape with or without a hero and bakes it into an atlas of one picture. Both
 * public bakes share a private one, which paints land, hero and light in that order. The land is
 * built from back to front: sky and ridges, the hill, then the things growing on it. DrawStage
 * reuses only the land, scaled and moved so that the hero's place falls where a card needs it.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Fields;
using Viruzurive.Art.Fields.Things;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Titles;

/// <summary>A hero in a land, for the time while something loads. The left third is calm, for words.</summary>
public static class HeroScene
{
    /// <summary>
    /// The size of the drawing space. Positions below are in these units, and pixelsPerUnit turns
    /// them into pixels.
    /// </summary>
    public const int Width = 1600,
        Height = 900;

    private const float HeroSize = 1.46f;
    /// <summary>
    /// The point between the feet, with y running downwards. Spot is computed from it, so it must
    /// be set first; these numbers give about (.681, .104).
    /// </summary>
    private static readonly Vector2 hero = new(1090, 806);

    /// <summary>Where the hero's feet are, in shares of the picture from its lower left corner.</summary>
    public static readonly Vector2 Spot = new(hero.X / Width, 1 - hero.Y / Height);

    /// <summary>
    /// The point that stays where it is when a wide screen cuts off what is above and below. Nobody loses his feet there, nor his hat.
    /// </summary>
    public static readonly Vector2 Hold = new(.5f, .1f);

    /// <summary>
    /// Heights of the ridges from far to near, in a space 720 high. DrawDistance reads one for each
    /// index below Ridges.Count, so there must be at least that many.
    /// </summary>
    private static readonly float[] crests = [90, 190, 310, 440, 560];

    /// <returns>An atlas with one picture, "scene".</returns>
    public static Atlas Bake(FighterDesign fighter, string land, float pixelsPerUnit) =>
        Bake(land, pixelsPerUnit, pen => DrawHero(pen, fighter));

    /// <summary>The land alone, for a hero who walks into it.</summary>
    public static Atlas BakeEmpty(string land, float pixelsPerUnit) => Bake(land, pixelsPerUnit, static _ => { });

    private static Atlas Bake(string land, float pixelsPerUnit, Action<Pen> drawHero)
    {
        Landscape here = Landscapes.Get(land);
        // The casts cut off fractions: at .375 pixels per unit the sheet is 600 by 337, not 337.5.
        // The atlas entry therefore takes its size from the sheet.
        PixelSheet sheet = Baker.Paint((int)(Width * pixelsPerUnit), (int)(Height * pixelsPerUnit), canvas =>
        {
            canvas.Scale(pixelsPerUnit);
            using Pen pen = new(canvas);
            DrawLand(pen, here);
            drawHero(pen);
            // Comes last, so the sunlight falls on the hero as well as the land and ties them
            // together.
            DrawLight(pen, here.Palette);
        });
        return new("scene", sheet, [new("scene", new(0, 0, sheet.Width, sheet.Height), Hold, pixelsPerUnit)]);
    }

    /// <summary>The land around the place where the hero stands, with that place in the middle of the lower part of the box.</summary>
    internal static void DrawStage(Pen pen, SKRect box, string land, float figureHeight, float footAbove)
    {
        // Undoes HeroSize, so that a figure of figureHeight is in the same proportion to the land
        // as the hero in the full scene.
        float scale = figureHeight / (FigureBaker.UnitsHigh * HeroSize);
        // The offset subtracts the scaled hero point, so that point lands at the middle of the
        // box, footAbove over its lower edge.
        pen.Within(Shapes.Box(box), () =>
            pen.Placed(box.MidX - hero.X * scale, box.Bottom - footAbove - hero.Y * scale, () => DrawLand(pen, Landscapes.Get(land)), scale)
        );
    }

    private static void DrawLand(Pen pen, Landscape land)
    {
        DrawDistance(pen, land);
        DrawHill(pen, land);
    }

    private static void DrawDistance(Pen pen, Landscape land)
    {
        // Turns the 720-high space of the ridges into this one: 900 / 720 = 1.25, so the crest at
        // 90 lies at 112.5.
        const float Unit = Height / 720f;
        pen.Gradient(
            Shapes.Box(0, 0, Width, Height),
            new(0, 0),
            new(0, 420),
            land.Palette.Mist.Mix(land.Palette.FarAway, .35f),
            land.Palette.Mist,
            land.Palette.Haze
        );
        pen.Glow(420, 170, 760, 560, land.Palette.Haze.Mix(SKColors.White, .35f), .95f, .06f);
        for (int i = 0; i < Ridges.Count; i++)
        {
            pen.Placed((Width - Ridges.Width * Unit) / 2, crests[i] * Unit - Ridges.Crest * Unit, () => Ridges.Draw(pen, land, i), Unit);
            // Fills everything below the ridge's strip. It starts one ridge unit above the strip's
            // lower end, so no seam shows between them.
            pen.Fill(Shapes.Box(0, (crests[i] - Ridges.Crest + Ridges.Height - 1) * Unit, Width, Height), Ridges.Foot(land.Palette, i));
            // Haze over the two farthest ridges only, since the nearer ones are painted after it.
            if (i == 1)
                pen.Glow(380, 260, 900, 460, land.Palette.Haze, .5f);
        }
    }

    private static void DrawHill(Pen pen, Landscape land)
    {
        LandPalette colours = land.Palette;
        // Runs 40 past both sides and 60 below the picture, which keeps those edges out of sight.
        Shape hill = "-40,724! 200,690 520,716 860,668 1180,652 1440,676 1640,640! 1640,960! -40,960!";
        // The fill that follows covers the ink inside the hill and leaves a line along its crest.
        pen.Line(hill.Moved(0, 2), 5, Palette.Ink, closed: true);
        pen.Fill(hill, colours.Ground);
        pen.Within(hill, () =>
        {
            // A fixed seed repeats the same places at every bake. Patches, litter and crumbs draw
            // from it in turn, so another count or order moves all that comes after.
            Random chance = new(5);
            for (int i = 0; i < 26; i++)
                pen.Fill(
                    Shapes.Patch(
                        chance,
                        chance.Between(0, Width),
                        chance.Between(690, 920),
                        chance.Between(80, 230),
                        chance.Between(20, 52)
                    ),
                    (i % 3) switch
                    {
                        0 => colours.GroundLit,
                        1 => colours.GroundShady,
                        _ => colours.Worn,
                    },
                    .42f
                );
            for (int i = 0; i < 34; i++)
                pen.At(new(chance.Between(0, Width), chance.Between(720, 900)), () => land.Litter(pen, colours), chance.Between(1, 2));
            for (int i = 0; i < 26; i++)
                pen.At(new(chance.Between(0, Width), chance.Between(720, 900)), () => land.Crumbs(pen, colours), chance.Between(1.2f, 2));
            pen.Crescent(hill, 3, 9, colours.GroundLit.Lit(.4f));
            pen.Glow(300, 700, 900, 240, colours.Sun, .45f);
            pen.Glow(1640, 960, 760, 300, colours.Dusk, .6f);
        });
        // Outside the clip, so that plants and stones can rise above the crest.
        DrawGrowth(pen, land);
    }

    private static void DrawGrowth(Pen pen, Landscape land)
    {
        LandPalette colours = land.Palette;
        // Things that take a single field are small. The list below needs two small things and one
        // large from every land, or the indexing throws.
        FieldThing[] small = [.. land.Things.Where(thing => thing.Columns * thing.Rows == 1)],
            large = [.. land.Things.Except(small)];
        List<(DrawThing Thing, float X, float Y, float Size)> growth =
        [
            (large[0].Draw, 420, 716, .84f),
            (small[0].Draw, 1420, 706, 1.1f),
            (Stones.Boulder, 690, 742, .8f),
            (small[1].Draw, 96, 776, 1.4f), // each land names something low second: words stand above it
            (Stones.StandingStone, 1534, 800, 1.6f),
        ];
        // Its own seed keeps the growth in place when the ground's details change.
        Random chance = new(8);
        for (int i = 0; i < 70; i++)
        {
            // Grass within 130 of the hero's x is left out down to y = 822, to keep his feet
            // clear: (1000, 800) is dropped, (1000, 850) stays. Size grows with y, here .8 + 160 /
            // 110, about 2.25, as if nearer.
            Vector2 at = new(chance.Between(0, Width), chance.Between(700, 910));
            if (MathF.Abs(at.X - hero.X) > 130 || at.Y > hero.Y + 16)
                growth.Add((land.Blades, at.X, at.Y, .8f + (at.Y - 690) / 110));
        }
        // Lower on the picture means nearer, so sorting by y lets near things cover far ones.
        foreach ((DrawThing thing, float x, float y, float size) in growth.OrderBy(one => one.Y))
            pen.Placed(
                x,
                y,
                () =>
                {
                    // The many blades of grass get no shadow; everything else stands on one.
                    if (thing != land.Blades)
                        pen.CastShadow(54, 20, 62);
                    thing(pen, colours);
                },
                size
            );
    }

    private static void DrawHero(Pen pen, FighterDesign fighter)
    {
        pen.Placed(
            hero.X,
            hero.Y,
            () =>
            {
                // The shadow lies under the figure and stretches to the right, away from the light
                // at the upper left.
                pen.Soft("-64,4 -20,-13 60,-13 240,16 300,34 210,44 60,22 -30,18", SKColor.Parse("#1E2F3C"), .42f, 5);
                // Shows the start of the first clip as a still pose, so the fighter must have at
                // least one clip.
                new StillFigure(fighter, FigureSide.Front).Draw(pen.Canvas, fighter.Clips[0].At(0));
            },
            HeroSize
        );
    }

    // The light over the ink is very faint, or the ink would turn grey.
    private static void DrawLight(Pen pen, LandPalette land) => pen.Glow(200, 60, 1000, 800, land.Sun, .16f);
}
