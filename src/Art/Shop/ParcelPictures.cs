/*
 * Paints the parcels in layers between which other things can be put, and the wax seals for them.
 * A Sender holds what sets one parcel apart: two colours, a painter for the view and one for the
 * thing beside the box. DrawBack paints the view, the shadow and the open box; DrawFront paints
 * the box's front and then the thing beside it. Of gives the two layers on their own and Whole
 * puts them into one picture, both through Draw, which fits the paper to the picture's size. The
 * back has to be painted first, since the front covers its lower edge.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Chapters.Landmarks;
using Viruzurive.Art.City;
using Viruzurive.Art.Comics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Fields;
using Viruzurive.Art.Fields.Lands;

namespace Viruzurive.Art.Shop;

/// <summary>
/// An open parcel: behind its lid the place where its sender packed it, and beside it what he forgot to pack. The picture "back" stands
/// behind the things in the parcel, "front" before them.
/// </summary>
public static class ParcelPictures
{
    /// <summary>The sizes at which parcels and seals are shown. Parcels are drawn on a paper of 300 by 300.</summary>
    public const int Side = 276,
        SealSide = 66;

    /// <summary>
    /// Drawings for parcels use coordinates from 0 to 300, and Draw shrinks them: for a picture 276
    /// wide by 276 / 300 = .92. The seals don't use this paper.
    /// </summary>
    private const int Paper = 300;

    private static readonly Tone paper = "#C89A62",
        inside = "#8A5E3C",
        lid = "#D9B07A";
    private static readonly SKColor twine = SKColor.Parse("#F4E4C0");

    /// <summary>
    /// The order here is the order of Names and Whole. Of looks a sender up by name, so names must
    /// differ. Landscapes and landmarks are fetched inside the painters, thus when a picture is
    /// drawn and not when this list is built. Air has an empty painter because nothing lies beside
    /// its box.
    /// </summary>
    private static readonly Sender[] all =
    [
        new("Universal", "#9CC3DF", "#E9D6A8", TownHall, Receipts),
        new("Spring", "#C4E2E8", "#A9CF7C", pen => Put(pen, "hives", 150, 176, .8f), Bee),
        new(
            "Summer",
            "#F8DFA6",
            "#F0C272",
            pen => pen.Placed(140, 172, () => Horizons.Pyramid(pen, Landscapes.Get("desert").Palette), 1.15f),
            Rings
        ),
        new("Water", "#BFE3F2", "#5FA3A8", pen => Put(pen, "shy_lake", 150, 152, 1f), FishingRod),
        new(
            "Winter",
            "#6D7FB3",
            "#BFD3EA",
            pen => pen.Placed(150, 178, () => Horizons.Watchtower(pen, Landscapes.Get("pass").Palette), 1.1f),
            Needles
        ),
        new("Earth", "#E7C9A0", "#8DB346", pen => Put(pen, "copper_bell", 150, 176, .85f), Weight),
        new("Air", "#BFE3F2", "#DDF0F8", Clouds, static _ => { }) { Floats = true },
        new("Fall", "#E9C79A", "#D98A3D", Kitchen, Ladle),
        new(
            "Fire",
            "#5A2E3E",
            "#F2672A",
            pen => pen.Placed(150, 176, () => Horizons.Volcano(pen, Landscapes.Get("embers").Palette), 1.05f),
            Boots
        ),
    ];

    public static IEnumerable<string> Names => all.Select(static sender => sender.Name);

    /// <summary>Each parcel in one picture, without anything between its back and its front.</summary>
    public static IEnumerable<Artwork> Whole => all.Select(static sender => Draw(sender.Name, pen =>
            {
                DrawBack(pen, sender);
                DrawFront(pen, sender);
            }));

    /// <summary>Seals of wax, one for each number of times that a parcel is worth its price. No two look alike.</summary>
    public static IReadOnlyList<Artwork> Seals =>
        [
            .. Enumerable
                .Range(2, 9)
                .Select(static times => new BoxDrawing($"X{times}", SealSide, SealSide, 3, (pen, box) => DrawSeal(pen, box, times))),
        ];

    /// <summary>
    /// The name has to match exactly, capitals included; First throws if there is no such sender.
    /// The two pictures are called "back" and "front" for all senders, so the caller has to keep
    /// track of whose they are.
    /// </summary>
    public static IReadOnlyList<Artwork> Of(string name)
    {
        Sender sender = all.First(candidate => candidate.Name == name);
        return [Draw("back", pen => DrawBack(pen, sender)), Draw("front", pen => DrawFront(pen, sender))];
    }

    private static BoxDrawing Draw(string name, Action<Pen> draw) =>
        new(name, Side, Side, 2, (pen, box) => pen.Placed(0, 0, () => draw(pen), box.Width / Paper));

    private static void DrawBack(Pen pen, Sender sender)
    {
        Shape window = Shapes.Box(0, 0, Paper, Paper, 8);
        // Everything up to the pale veil is kept within the rounded window, so the ground may run
        // from -10 to 310 and clouds may cross the edge. Shadow and box come after it and aren't
        // bound by it.
        pen.Within(window, () =>
        {
            (SKColor sky, SKColor ground) = (SKColor.Parse(sender.Sky), SKColor.Parse(sender.Ground));
            // The sky reaches down to 190 although the ground begins between 152 and 168, so that
            // no gap opens along the curved horizon.
            pen.Gradient(Shapes.Box(0, 0, Paper, 190), new(0, 0), new(0, 180), sky, sky.Mix(Palette.Sunlight, .55f));
            pen.Glow(30, 26, 150, 120, Palette.Sunlight, .6f);
            pen.Fill("-10,168 60,158 160,166 310,152 310,310! -10,310!", ground);
            // A second, shaded layer of ground begins lower down and makes the near part differ
            // from the far one.
            pen.Fill("-10,196 120,182 310,194 310,310! -10,310!", ground.Shaded(.86f));
            sender.View(pen);
            // The view is as pale as what is far away, so that the things in the parcel stand out.
            pen.Fill(Shapes.Box(0, 0, Paper, Paper), sky.Mix(Palette.Paper, .6f), .38f);
        });
        // A floating box is raised by 9 while its shadow stays where it is and gets fainter.
        // DrawFront raises its half by the same 9; if the two numbers differed, the box would come
        // apart.
        float lift = sender.Floats ? -9 : 0;
        pen.Soft(Shapes.Oval(162, 276, 118, 13), Palette.Violet, sender.Floats ? .34f : .42f, 6);
        pen.Placed(0, lift, () => pen.Inked(
                ink =>
                {
                    ink.Surface("46,196! 254,196! 268,150! 32,150!", lid, 8, 3, 2, inside: () =>
                        ink.Line("38,172! 262,172!", 1.6f, lid.Fold.Faded(.5f))
                    );
                    ink.Surface("46,196! 28,226! 2,206! 24,180!", lid, 5, 2, 2);
                    ink.Surface("254,196! 272,226! 298,206! 276,180!", lid, 9, 2, 2);
                    // The dark opening is painted after the flaps and covers their inner edges. It
                    // ends at 228, while the front begins at 226, so the two layers overlap by 2
                    // and show no slit.
                    ink.Surface("46,196! 254,196! 272,228! 28,228!", inside, 14, 0, 2);
                },
                3
            ));
    }

    private static void DrawFront(Pen pen, Sender sender)
    {
        pen.Placed(0, sender.Floats ? -9 : 0, () =>
        {
            pen.Inked(ink => ink.Surface("28,226! 272,226! 264,282! 36,282!", paper, 12, 3, 0, inside: () =>
                    {
                        foreach (float x in (float[])[96, 178])
                            ink.Line(Shapes.Angular(new(x, 224), new(x + 2, 284)), 1.4f, paper.Fold.Faded(.45f));
                    }), 3);
            // Both strings are laid on a wider, darker line, which leaves a shadow of 1.2 on
            // either side. They cross at 150 and 254, and there the four strokes of the bow begin.
            pen.Line("150,226! 150,282!", 6, paper.Fold.Faded(.7f));
            pen.Line("150,226! 150,282!", 3.6f, twine);
            pen.Line("31,254! 269,254!", 6, paper.Fold.Faded(.7f));
            pen.Line("31,254! 269,254!", 3.6f, twine);
            foreach (
                string bow in (string[])
                    [
                        "150,254! 132,238 122,250 150,254!",
                        "150,254! 168,238 178,250 150,254!",
                        "150,254! 140,268 134,274",
                        "150,254! 160,268 167,273",
                    ]
            )
            {
                // The outline and the string are painted loop by loop, so that a later loop lies
                // visibly over an earlier one at the knot.
                pen.Line(bow, 6, Palette.Ink);
                pen.Line(bow, 3, twine);
            }
        });
        // This stands outside the raised part, so the thing beside the box would stay on the
        // ground even if the box floats. Coming last, it may cover the box's edge.
        sender.Beside(pen);
    }

    /// <summary>
    /// Seals passes 2 to 10, since the second number of Range is a count. That makes three steps of
    /// three: 2 to 4, 5 to 7 and 8 to 10 each have their own wax. The number itself isn't drawn; it
    /// is found in the picture's name, such as "X2".
    /// </summary>
    private static void DrawSeal(Pen pen, SKRect box, int times)
    {
        Tone wax =
            times > 7 ? "#D9A441"
            : times > 4 ? "#6E4A9E"
            : "#8C2B43";
        // The number is also the seed, so a seal keeps its shape from one drawing to the next and
        // differs from the others.
        Random chance = new(times);
        // Thirteen points lie round the middle, about 27.7 degrees apart, at distances between 26
        // and 31.5. The edge is uneven but stays within the 33 units from the middle to the
        // picture's side, and outside the pressed ring at 20.5.
        Shape lump = Shapes.Through(
            Enumerable
                .Range(0, 13)
                .Select(i =>
                    new Vector2(box.MidX, box.MidY)
                    + Vector2.Transform(new Vector2(0, chance.Between(26, 31.5f)), Matrix3x2.CreateRotation(i * MathF.Tau / 13))
                )
        );
        pen.Soft(lump.Moved(2, 3), Palette.Violet, .4f, 3);
        pen.Inked(ink => ink.Surface(lump, wax, 6, 3, 0), 2.6f);
        pen.Line(Shapes.Oval(box.MidX, box.MidY, 20.5f), 2.4f, wax.Shadow, closed: true);
        // The thin light ring is shifted a little down and to the right of the dark one, so that
        // the two look like a groove in the wax.
        pen.Line(Shapes.Oval(box.MidX + .8f, box.MidY + 1.2f, 20.5f), 1.2f, wax.Light.Faded(.8f), closed: true);
    }

    /// <summary>
    /// The exclamation mark only quiets the compiler and checks nothing, so the names given here
    /// must be ones that Landmark knows.
    /// </summary>
    private static void Put(Pen pen, string landmark, float x, float y, float size) =>
        pen.Placed(x, y, () => Landmark.Find(landmark)!.Draw(pen), size);

    /// <summary>
    /// The windmill comes first because it stands farther back than the hall.
    /// </summary>
    private static void TownHall(Pen pen)
    {
        pen.Placed(258, 158, () => Horizons.Windmill(pen, Landscapes.Get("plain").Palette), .7f);
        pen.Placed(140, 172, () => CityBuilding.Find("TownHall_1")!.Draw(pen), .62f);
    }

    private static void Clouds(Pen pen)
    {
        foreach (
            (float x, float y, float size) in ((float, float, float)[])
                [(60, 60, 1), (220, 44, .8f), (150, 112, 1.3f), (20, 150, 1.2f), (280, 140, 1.1f), (120, 240, 1.6f), (240, 250, 1.4f)]
        )
        {
            // The shape is scaled before it is moved, so that x and y stay places on the paper
            // whatever the size. The two lowest clouds cover much of the ground, which suits a
            // parcel that floats.
            Shape cloud = ((Shape)"-52,10 -46,-10 -24,-14 -12,-30 14,-28 24,-14 46,-12 52,8 40,16 -42,16").Scaled(size).Moved(x, y);
            pen.Fill(cloud, SKColor.Parse("#9CCBE2"));
            // The white shape is shifted up and to the left over the blue one, which leaves a
            // shaded rim at the lower right. The shift grows with the size and keeps the rim in
            // proportion.
            pen.Fill(cloud.Moved(-3 * size, -5 * size), SKColors.White);
        }
    }

    private static void Kitchen(Pen pen)
    {
        // The bare trees leave the space between 88 and 226 free for the cauldron, which is
        // painted after them at 156.
        foreach ((float x, float size) in ((float, float)[])[(38, 1), (88, .8f), (226, .9f), (272, 1.1f)])
            pen.Placed(
                x,
                176,
                () =>
                {
                    SKColor bark = SKColor.Parse("#6A4436");
                    pen.Brush("0,6 2,-40 -3,-92", 11, bark, 1, .2f, .05f);
                    // Branches begin at points on the trunk, except the last, which begins at 18
                    // and -56, the bend of the first branch. Moving that bend would leave the twig
                    // in the air.
                    foreach (
                        string branch in (string[])
                            ["0,-34 18,-56 24,-84", "0,-46 -20,-66 -26,-96", "-1,-66 12,-84 14,-108", "18,-56 32,-62 40,-76"]
                    )
                        pen.Brush(branch, 5, bark, 1, .1f, .05f);
                },
                size
            );
        Put(pen, "soup_cauldron", 156, 178, .7f);
        pen.Steam(160, 84, .8f, .5f);
    }

    /// <summary>The same receipt three times, each copy paler.</summary>
    private static void Receipts(Pen pen)
    {
        // Counting down paints the palest copy first and the darkest on top. For i = 2 the ink is
        // 68 percent white and the sheet lies at 48 and 248, turned by 8 degrees; for i = 0 the
        // ink is pure and the sheet lies at 26 and 268, turned by -14.
        for (int i = 2; i >= 0; i--)
            pen.Placed(
                26 + i * 11,
                268 - i * 10,
                () =>
                {
                    SKColor ink = Palette.Ink.Mix(SKColors.White, i * .34f);
                    pen.Inked(
                        sheet =>
                            sheet.Surface(
                                "-14,-20! 14,-20! 14,19! 7,15! 0,19! -7,15! -14,19!",
                                SKColors.White.Mix(Palette.Paper, .5f),
                                3,
                                0,
                                0
                            ),
                        2.2f,
                        ink
                    );
                    foreach (float y in (float[])[-12, -5, 2])
                        pen.Line(Shapes.Angular(new(-9, y), new(y > 0 ? 2 : 9, y)), 2, ink);
                },
                1,
                -14 + i * 11
            );
    }

    /// <summary>A bee, asleep with her helmet on.</summary>
    private static void Bee(Pen pen) => pen.Placed(268, 268, () =>
        {
            pen.Inked(
                ink =>
                {
                    // The wings come before the body and the helmet after the head, so that the
                    // body hides the wings' roots and the helmet the top of the head.
                    ink.Surface("-4,-8 -20,-24 -8,-32 6,-12", SKColor.Parse("#E4F2F6"), 3, 2, 1.4f);
                    ink.Surface("2,-8 4,-30 18,-30 14,-8", SKColor.Parse("#E4F2F6"), 3, 2, 1.4f);
                    ink.Surface(Shapes.Oval(4, 2, 21, 13), SKColor.Parse("#F2BE3A"), 5, 2, 0, inside: () =>
                    {
                        foreach (float x in (float[])[2, 14])
                            ink.Line(Shapes.Angular(new(x, -14), new(x - 2, 18)), 5, Palette.Ink);
                    });
                    ink.Surface(Shapes.Oval(-18, 3, 10), SKColor.Parse("#F2BE3A"), 3, 1, 0);
                    ink.Surface("-30,-1 -27,-12 -16,-13 -8,-8 -7,0!", IconSteel, 4, 2, 0);
                },
                2.6f
            );
            pen.Line("-23,5 -20,7 -17,5", 1.6f, Palette.Ink);
        });

    /// <summary>Eight rings in a bowl.</summary>
    private static void Rings(Pen pen) => pen.Placed(36, 270, () =>
        {
            // The bowl comes before the rings, so the lower ones lap over its rim at -8 and the
            // heap seems to rise out of it.
            pen.Inked(ink => ink.Surface("-28,-8! 28,-8! 20,12 8,17 -8,17 -20,12", SKColor.Parse("#3F8FA8"), 6, 3, 0), 2.6f);
            foreach (
                (float x, float y) in ((float, float)[])
                    [(-18, -12), (-7, -16), (4, -12), (14, -16), (-12, -22), (0, -25), (11, -24), (20, -9)]
            )
            {
                pen.Line(Shapes.Oval(x, y, 6, 5), 6, Palette.Ink, closed: true);
                pen.Line(Shapes.Oval(x, y, 6, 5), 2.8f, SKColor.Parse("#F0B93E"), closed: true);
            }
        });

    /// <summary>A fishing rod with its catch on the hook.</summary>
    private static void FishingRod(Pen pen)
    {
        pen.Line("298,292! 262,196! 250,166", 7, Palette.Ink);
        pen.Line("298,292! 262,196! 250,166", 3.6f, SKColor.Parse("#B9783F"));
        pen.Line("250,166 241,196 242,232", 1.4f, Palette.Ink);
        // The line from the rod ends at 232, and the catch is painted over that end, its top at
        // about 228. If the rod's tip at 250 and 166 moves, the line has to move with it.
        pen.Placed(
            242,
            248,
            () =>
            {
                pen.Inked(
                    ink =>
                    {
                        ink.Surface("-4,-16! 4,-16! 4,-8 11,0 10,14 0,18 -10,14 -11,0 -4,-8", SKColor.Parse("#8FD0C8"), 4, 3, 0);
                        ink.Surface("-5,-20! 5,-20! 5,-13! -5,-13!", SKColor.Parse("#B9783F"), 2, 1, 0);
                    },
                    2.4f
                );
            },
            1,
            12
        );
    }

    /// <summary>Needles whose thread leads out of the picture.</summary>
    private static void Needles(Pen pen)
    {
        // Both needles turn about the same point, 34 and 262, where they cross. The ball of wool
        // is painted over the crossing.
        foreach (float degrees in (float[])[-34, 28])
            pen.Placed(
                34,
                262,
                () =>
                {
                    pen.Line("0,24! 0,-34!", 6.4f, Palette.Ink);
                    pen.Line("0,24! 0,-34!", 3, SKColor.Parse("#D9A35B"));
                    pen.Dot(0, 25, 5, Palette.Ink);
                    pen.Dot(0, 25, 3, SKColor.Parse("#C8413C"));
                },
                1,
                degrees
            );
        Tone wool = StoryProps.GreyWool;
        pen.Inked(ink => ink.Surface(Shapes.Oval(36, 272, 17, 15), wool, 5, 3, 0, inside: () =>
                {
                    foreach (
                        string strand in (string[])
                            ["18,266 36,260 54,270", "20,276 38,268 52,280", "30,256 26,272 36,288", "42,256 48,272 42,288"]
                    )
                        ink.Line(strand, 1.6f, wool.Fold);
                }), 2.6f);
        // The thread is painted after the ball, so that it seems to come off its surface, and it
        // runs to -6, past the paper's left edge at 0.
        pen.Line("22,282 10,292 -6,286", 5, Palette.Ink);
        pen.Line("22,282 10,292 -6,286", 2.6f, wool.Colour);
    }

    /// <summary>A weight under which the floor gave way a little.</summary>
    private static void Weight(Pen pen) => pen.Placed(266, 276, () =>
        {
            // The broken floor is painted first, so that the weight, which reaches down to 10,
            // seems to sink into it.
            pen.Fill("-34,12! -22,4! -8,8! 6,3! 20,8! 32,4! 34,14! 10,20! -16,20!", Palette.Violet, .5f);
            pen.Line(Shapes.Oval(0, -34, 8), 9, Palette.Ink, closed: true);
            pen.Line(Shapes.Oval(0, -34, 8), 4.4f, SKColor.Parse("#8A8798"), closed: true);
            pen.Inked(ink => ink.Surface("-14,-28! 14,-28! 24,10! -24,10!", SKColor.Parse("#5E5C70"), 8, 3, 0), 2.8f);
            pen.Line("-8,-12! 8,-12!", 2.6f, SKColor.Parse("#C9C6D6"));
            pen.Line("-11,-3! 11,-3!", 2.6f, SKColor.Parse("#C9C6D6"));
        });

    /// <summary>A ladle that is larger than the box.</summary>
    private static void Ladle(Pen pen)
    {
        // The handle rises from 288 to 78, while the box spans 150 to 282, so it towers over the
        // box. The bowl is painted later and hides the handle's lower end.
        pen.Line("286,288! 262,96 256,78 244,78 242,90", 11, Palette.Ink);
        pen.Line("286,288! 262,96 256,78 244,78 242,90", 5.6f, IconSteel.Colour);
        pen.Inked(ink => ink.Surface("258,262! 300,258! 302,280 288,292 270,292 258,280", IconSteel, 7, 3, 0), 3);
        pen.Steam(276, 252, .36f, .6f);
    }

    /// <summary>A tidy pair of boots, with a sock that hangs from one of them.</summary>
    private static void Boots(Pen pen)
    {
        // The second boot is painted over the toe of the first, which reaches 20 + 27 = 47 while
        // the second begins at 39. The sock comes last, so that it hangs over the top of the
        // second boot at 232.
        foreach (float x in (float[])[20, 48])
            pen.Placed(x, 262, () => pen.Inked(
                    ink =>
                    {
                        ink.Surface("-9,-30! 9,-30! 9,6 24,10 27,22! -9,22!", SKColor.Parse("#6A3A34"), 6, 3, 0);
                        ink.Surface("-10,20! 28,20! 28,26! -10,26!", SKColor.Parse("#3A2430"), 0, 0, 0);
                    },
                    2.8f
                ));
        pen.Sock(50, 228, StoryProps.RedWool, .3f, 12);
    }

    /// <summary>
    /// This steel names its four shades itself instead of having them made from one colour, as most
    /// tones here do. The bee's helmet and the ladle share it.
    /// </summary>
    private static Tone IconSteel => new("#C9CFD8", "#8088A0", "#FFFFFF", "#5A607A");

    /// <param name="View">What the sender sees when he looks up from packing, on a paper of 300 by 300.</param>
    private sealed record Sender(string Name, string Sky, string Ground, Action<Pen> View, Action<Pen> Beside)
    {
        /// <summary>Whether the box floats above the ground, on which only its shadow lies.</summary>
        public bool Floats { get; init; }
    }
}
