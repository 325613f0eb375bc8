/*
 * Paints the ground layer of the town in one call to Draw, from the far land to the hill in front.
 * The plan's places decide where homes and trees may stand: Hides keeps them from covering a
 * place, and Ways keeps them off the roads. Homes, trees and the bridge are first gathered in
 * DrawThings and then painted by depth. The methods that scatter things use their own random
 * source with a fixed seed, so the picture repeats; one draw more or less shifts what that source
 * gives afterwards.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.City;

/// <summary>
/// All that lies about the houses: land, roads, the homes of people whom nobody visits, trees. Nothing of it stands before a house.
/// </summary>
internal sealed class TownGround(TownPlan plan)
{
    private const float Width = TownPlan.Width,
        Height = TownPlan.Height;

    // csharpier-ignore
    private static readonly (float X, float Y, float Size, int Count)[] rows =
    [
        (60, 360, .5f, 2), (318, 356, .5f, 4), (336, 396, .56f, 3), (716, 362, .5f, 2), (724, 402, .56f, 2),
        (1056, 352, .5f, 3), (1066, 392, .56f, 3), (1080, 436, .62f, 2), (1428, 350, .5f, 3),
        (1436, 390, .56f, 2), (1428, 434, .62f, 2), (1666, 356, .5f, 3), (1680, 396, .54f, 2),
        (1900, 350, .5f, 2), (1916, 388, .56f, 2), (2116, 346, .5f, 4), (2140, 384, .56f, 4),
        (2152, 430, .62f, 3), (2540, 352, .56f, 2), (2530, 500, .7f, 2), (60, 600, .76f, 3),
        (330, 616, .74f, 2), (640, 640, .74f, 1), (590, 820, .84f, 3), (800, 836, .84f, 2),
        (1800, 794, .84f, 2), (2080, 812, .86f, 2), (1560, 620, .72f, 1), (2540, 610, .78f, 2),
        (1440, 850, .84f, 1),
    ];

    /// <summary>
    /// Read from the plan once, when the object is made. DrawGrounds and Hides use the same list,
    /// so the bare patches and the kept-free areas agree.
    /// </summary>
    private readonly (SKRect Reach, Vector2 Foot)[] houses = [.. plan.Places.Select(place => (place.Reach, place.Foot))];

    /// <summary>
    /// The order is the depth: roads cover the grounds, the haze covers only what is farther than
    /// the homes and trees, and the hill lies over their feet. The glow and the dusk towards the
    /// lower right come last, to tint the whole ground.
    /// </summary>
    public void Draw(Pen pen)
    {
        Countryside.Draw(pen);
        DrawGrounds(pen);
        Ways.Draw(pen);
        DrawTufts(pen);
        Townscape.TownWall(pen);
        // Haze that fades out at both its upper and lower edge, so that no border shows.
        pen.Gradient(
            Shapes.Box(0, 190, Width, 290),
            new(0, 190),
            new(0, 480),
            Parse("#F8DDB0").Faded(0),
            Parse("#F8DDB0").Faded(.34f),
            Parse("#F8DDB0").Faded(0)
        );
        DrawThings(pen);
        DrawHill(pen);
        pen.Glow(560, 60, 1350, 1050, Parse("#FFE4A4"), .3f);
        pen.Gradient(
            Shapes.Box(0, 0, Width, Height),
            new(700, 100),
            new(2400, 1000),
            Parse("#3B1F4E").Faded(0),
            Parse("#3B1F4E").Faded(0),
            Parse("#3B1F4E").Faded(.24f)
        );
    }

    /// <summary>Whether a thing of the given size would hide a house behind it, or stand on a house's floor.</summary>
    private bool Hides(float x, float y, float wide, float high) =>
        houses.Any(house => y > house.Foot.Y - 34 && SKRect.Create(x - wide, y - high, 2 * wide, high).IntersectsWith(house.Reach));

    // Each building ground is trodden earth, so that an empty one shows that something could stand there.
    private void DrawGrounds(Pen pen)
    {
        // One source serves the grounds and then the rows, so adding a place to the plan also
        // changes the shape of the patches after it.
        Random chance = new(3);
        foreach ((SKRect reach, Vector2 foot) in houses)
        {
            // Half the width of the place, within limits: 200 gives 100, while 60 is raised to 44
            // and 400 lowered to 140.
            float wide = Math.Clamp(reach.Width * .5f, 44, 140);
            Shape patch = Shapes.Patch(chance, foot.X, foot.Y + 6, wide, wide * .4f, 12, .07f);
            pen.Fill(patch.Moved(0, 3), Parse("#A39656"), .8f);
            pen.Fill(patch, Parse(foot.Y < 500 ? "#D2C084" : "#D9C088"));
            for (int i = 0; i < 7; i++)
                pen.Dot(
                    foot.X + chance.Between(-.7f, .7f) * wide,
                    foot.Y + 6 + chance.Between(-.24f, .24f) * wide,
                    chance.Between(2, 5),
                    Parse(i % 2 == 0 ? "#BBA56C" : "#E9D8A4"),
                    1.8f
                );
        }
        // The patch under a row of homes grows with the planned count, not with the number that
        // DrawThings keeps.
        foreach ((float x, float y, float size, int count) in rows)
            pen.Fill(
                Shapes.Patch(
                    chance,
                    x + count * 25 * size,
                    y + count * 6 * size,
                    (22 + count * 34) * size,
                    (26 + count * 12) * size,
                    12,
                    .07f
                ),
                Parse("#CDBB7E"),
                .8f
            );
    }

    private void DrawTufts(Pen pen)
    {
        Random chance = new(21);
        for (int i = 0; i < 460; i++)
        {
            Vector2 at = new(chance.Between(0, Width), chance.Between(330, 860));
            // Tufts grow towards the viewer: .45 at y 330, about .88 at 595 and 1.3 at 860.
            float size = .45f + .85f * (at.Y - 330) / 530,
                high = chance.Between(5, 9);
            // Drawn before the test for roads, so a skipped tuft uses up this number as well.
            bool blooms = chance.Next(4) == 0;
            if (!Ways.IsFree(at))
                continue;
            foreach (float aside in (float[])[-3.4f, -1, 1.4f, 4])
                pen.Brush(
                    Shapes.Through(
                        at + new Vector2(aside, 0) * size,
                        at + new Vector2(aside * 1.5f, -high * .6f) * size,
                        at + new Vector2(aside * 2.5f, -high) * size
                    ),
                    2.2f * size,
                    Parse("#7E8646").Faded(.7f),
                    1,
                    .1f
                );
            if (!blooms)
                continue;
            SKColor colour = Parse(
                chance.Next(3) switch
                {
                    0 => "#FBE9C4",
                    1 => "#E9A07C",
                    _ => "#F2CB6B",
                }
            );
            foreach ((float x, float y) in ((float, float)[])[(-5, -6), (1, -9), (6, -5)])
                pen.Dot(at.X + x * size, at.Y + y * size, 1.9f * size, colour);
        }
    }

    private void DrawThings(Pen pen)
    {
        List<(float Y, Action Shadow, Action Draw)> things = [];
        // Keeps the foot's y for sorting and puts off both drawings, because shadows and things
        // are painted in separate passes.
        void Add(float x, float y, float size, Action shadow, Action draw) =>
            things.Add((y, () => pen.Placed(x, y, shadow, size), () => pen.Placed(x, y, draw, size)));
        // The feet of homes and trees placed so far, which new trees are measured against.
        List<Vector2> taken = [];
        int kind = 0;
        foreach ((float rowX, float rowY, float size, int count) in rows)
            for (int i = 0; i < count; i++)
            {
                (float x, float y, int house) = (rowX + i * 54 * size, rowY + i * 13.6f * size, kind++);
                // The kind was already counted above, so leaving out one home doesn't change the
                // look of the next.
                if (Hides(x, y + 16 * size, 46 * size, 100 * size) || !Ways.IsFree(new(x, y)))
                    continue;
                taken.Add(new(x, y));
                // Sizes vary with the kind in steps of three: .9, 1 and 1.1 of the row's size.
                Add(
                    x,
                    y,
                    size * (1 + .1f * (house % 3 - 1)),
                    () => CityBuilding.DrawShadow(pen, -30, 30, -22, 22, 60),
                    () => Townscape.House(pen, house)
                );
            }
        Random chance = new(8);
        // These are 900 attempts, not 900 trees; most rules below only reject. The power of .8
        // moves them a little to the front: a draw of .5 gives a y of about 623, not 586.
        for (int i = 0; i < 900; i++)
        {
            (float x, float y, int tree) = (chance.Between(0, Width), 336 + 500 * MathF.Pow(chance.NextSingle(), .8f), chance.Next(6));
            float size = .5f + .62f * (y - 330) / 500;
            // Trees stand in small groups, or grow along the edge of one.
            bool isNear = taken.Exists(other => Vector2.Distance(other, new(x, y)) < 34 * size + 8),
                isGrouped = taken.Exists(other => Vector2.Distance(other, new(x, y)) < 88 * size);
            // At size .8 a tree must stand at least 35.2 from its neighbours and counts as grouped
            // within 70.4. One outside a group passes only one time in five, and may then start a
            // new group.
            if (isNear || (!isGrouped && chance.Next(5) > 0) || !Ways.IsFree(new(x, y)) || Hides(x, y, 28 * size, 78 * size))
                continue;
            taken.Add(new(x, y));
            Add(x, y, size, () => pen.Dot(22, 1, 30, Parse("#3F2450").Faded(.27f), 7), () => Townscape.Tree(pen, tree));
        }
        // The bridge has no shadow, but it joins the list so that it is sorted by depth with the
        // trees.
        Add(2076, 676, .9f, () => { }, () => DrawBridge(pen));
        // Farther things first, so nearer ones cover them. Things with the same y may come in
        // either order.
        things.Sort((a, b) => a.Y.CompareTo(b.Y));
        // All shadows go before the first thing, so a shadow never falls over a home or a tree.
        foreach ((_, Action shadow, _) in things)
            shadow();
        foreach ((_, _, Action draw) in things)
            draw();
    }

    private static void DrawBridge(Pen pen)
    {
        SKColor line = Parse("#7A5560");
        Shape arch = "M-52,-10 Q0,-38 52,-12 L52,2 L38,4 Q30,-18 0,-19 Q-30,-18 -36,6 L-52,4 Z",
            deck = "M-56,-22 Q0,-52 56,-24 L52,-12 Q0,-38 -52,-10 Z";
        // Both outlines are drawn before either fill. The fills then cover the inner half of the
        // lines and leave an edge around the bridge as a whole.
        foreach (Shape part in (Shape[])[arch, deck])
            pen.Line(part, 5, line);
        pen.Fill(deck, Parse("#EBD3A0"));
        pen.Surface(arch, "#CDB08A", 6, 0, 0);
        // The light line on the wider dark one leaves a rim of 1.3 on both sides.
        pen.Line("M-54,-12 Q0,-40 54,-14", 6, line);
        pen.Line("M-54,-12 Q0,-40 54,-14", 3.4f, Parse("#F3E4C2"));
    }

    /// <summary>The hill in the foreground, from which the player sees the town.</summary>
    private static void DrawHill(Pen pen)
    {
        Shape hill = "-40,868 260,858 620,892 1320,904 2020,892 2420,858 2680,866! 2740,960! -40,960!";
        pen.Fill(hill, Parse("#5F6A3E"));
        pen.Crescent(hill, 2, 7, Parse("#93955A"));
        Random chance = new(13);
        for (int i = 0; i < 80; i++)
        {
            // Roots the grass along the crest, which dips in the middle: 908 at x 1320 and 868 at
            // x 0, plus up to 20 downwards.
            float x = chance.Between(0, Width),
                y = 908 - 40 * MathF.Pow(MathF.Abs(x - 1320) / 1320, 1.5f) + chance.Between(0, 20),
                tall = chance.Between(14, 26);
            SKColor colour = Parse(
                chance.Next(3) switch
                {
                    0 => "#56603A",
                    1 => "#6E7743",
                    _ => "#7E8649",
                }
            );
            int blades = chance.Next(4, 8);
            for (int k = 0; k < blades; k++)
            {
                // Spreads the blades evenly like a fan: four of them lean -.75, -.25, .25 and .75.
                // The outer ones are shorter, about .75 of the full height against .97 for the
                // inner ones, before the random part.
                float lean = (k + .5f) / blades * 2 - 1,
                    high = tall * (1 - .45f * lean * lean) * chance.Between(.8f, 1.1f);
                pen.Brush(
                    Shapes.Through(new(x + lean * 9, y + 6), new(x + lean * 12, y - high * .5f), new(x + lean * 20 + 3, y - high)),
                    chance.Between(3.4f, 5),
                    colour,
                    1,
                    .04f
                );
            }
        }
    }
}
