/*
 * Paints the plants, bones, giant head and sand ripples of the desert from fixed measures, with
 * paper y negative above the ground. Bodies are built from back to front, so the order of calls
 * decides which part hides the joints of another. Things that stand or lie in the sand finish with
 * Plants.Seat, after the body and thus over its foot. Bone, Frond and DrawFace hold the shared or
 * longer parts: Bone serves the skeleton and other desert things, Frond the palm, DrawFace the
 * giant.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Things;

internal static class DesertThings
{
    /// <summary>
    /// The bone colours are shared by Bone and the skull in Skeleton, so that the two match.
    /// </summary>
    private static readonly SKColor ivory = SKColor.Parse("#F3E6CC"),
        ivoryShade = SKColor.Parse("#B79C94");

    public static void Cactus(Pen pen, LandPalette land)
    {
        Tone skin = new("#6E9A5B", "#47694F", "#B9CC7C", "#3B5644");
        pen.Inked(ink =>
        {
            // Both arms come before the trunk. They end at x -8 and 8, inside the trunk's outline,
            // and the trunk then covers the joints.
            ink.Surface("-8,-22 -26,-22 -38,-30 -40,-52 -36,-64 -29,-66 -22,-62 -22,-44 -16,-39 -8,-39", skin, 6, 3, 1.8f, inside: () =>
                ink.Brush("-31,-60 -31,-40 -24,-31 -12,-30", 2, skin.Fold)
            );
            ink.Surface("8,-42 22,-44 26,-54 25,-76 31,-82 38,-80 42,-74 42,-48 34,-32 20,-26 8,-26", skin, 6, 3, 1.8f, inside: () =>
                ink.Brush("34,-76 34,-52 28,-40 12,-34", 2, skin.Fold)
            );
            ink.Surface("-14,22 -17,-30 -15,-84 -8,-100 4,-103 14,-92 17,-60 16,-10 14,22 0,26", skin, 9, 4, 1.8f, inside: () =>
            {
                ink.Brush("-7,18 -9,-40 -6,-92", 2.2f, skin.Fold, .6f, .3f);
                ink.Brush("3,20 3,-40 3,-96", 2.2f, skin.Fold, .6f, .3f);
            });
        });
        // Each of the three tips, on the trunk and on both arms, gets a blossom of three petals at
        // -45, 0 and 45 degrees. The 2 added to y sinks the blossom into the tip.
        foreach ((float x, float y) in ((float, float)[])[(2, -103), (-32, -67), (34, -83)])
        foreach (float turn in (float[])[-45, 0, 45])
            pen.Placed(x, y + 2, () => pen.Surface("0,1! 4,-3 0,-10! -4,-3", "#E8698A", 2, line: 1.4f), degrees: turn);
        Plants.Seat(pen, land, 6, .9f, (-22, 22), (16, 26));
        Stones.Pebble(pen, land, 26, 24, .5f);
    }

    public static void Palm(Pen pen, LandPalette land)
    {
        Tone trunk = new("#A97852", "#70494A", "#E2B583", "#5A3941");
        Tone frond = new("#5F9A5C", "#3D6A55", "#B5CC74", "#35594A");
        // The fronds hang from this one point, which lies at the top of the trunk. If the trunk's
        // upper end moves, this has to move with it.
        Vector2 crown = new(14, -128);
        pen.Inked(ink =>
        {
            // Two smaller fronds go behind the trunk; the six after it go in front.
            foreach (float turn in (float[])[-62, 58])
                Frond(ink, frond, crown, turn, .86f);
            ink.Surface("-14,24 -9,-20 0,-74 9,-130 19,-128 13,-74 9,-20 13,24 0,28", trunk, 5, 3, 1.6f, inside: () =>
            {
                // The rings climb from (-3, 14) to (15, -121), 13.5 up and 1.8 to the right at a
                // time, and so follow the lean of the trunk towards the crown.
                for (int i = 0; i < 11; i++)
                    ink.Brush(((Shape)"-16,0 0,5 16,0").Moved(i * 1.8f - 3, 14 - i * 13.5f), 2.2f, trunk.Fold);
            });
            // A turn of 0 hangs straight down and one beyond 90 either way rises above the crown.
            // The upright pairs come first, so the low fronds lie over them, and the nuts follow
            // to cover the place where they meet.
            foreach (float turn in (float[])[-150, 146, -104, 98, -24, 20])
                Frond(ink, frond, crown, turn, 1);
            foreach ((float x, float y) in ((float, float)[])[(8, -122), (21, -121), (15, -115)])
                ink.Surface(Shapes.Oval(x, y, 6), "#8A5638", 2, line: 1.6f);
        });
        Plants.Seat(pen, land, 7, 1.2f, (-22, 24), (-6, 30), (16, 28));
    }

    public static void Skeleton(Pen pen, LandPalette land)
    {
        Tone skull = new(ivory, ivoryShade, SKColors.White, SKColor.Parse("#7A6068"));
        // The upper ribs stand 13 apart and shrink towards the tail: the first tops out at -44
        // with a width of 7, the last at -24 with a width of 5. The spine is drawn after them and
        // covers their feet.
        for (int i = 0; i < 5; i++)
            Bone(
                pen,
                Shapes.Through(
                    new(-4 + i * 13, 8),
                    new(-14 + i * 13, -20 + i * 2),
                    new(4 + i * 13, -44 + i * 5),
                    new(20 + i * 12, -34 + i * 5)
                ),
                7 - i * .5f
            );
        Bone(pen, "-12,12 20,6 56,12 74,20", 8);
        // The lower ribs start on the spine and are drawn over it, getting shorter and thinner in
        // the same way, from 6 down to 4.
        for (int i = 0; i < 5; i++)
            Bone(pen, Shapes.Through(new(i * 13, 8), new(i * 13, 24 - i), new(14 + i * 12, 30 - i * 2)), 6 - i * .5f);
        pen.Inked(ink =>
        {
            ink.Surface("-34,-12 -58,-20 -66,-40! -50,-30 -32,-26", skull, 3, line: 1.6f);
            ink.Surface("-18,-10 -4,-26 -10,-48! -20,-32 -30,-24", skull, 3, line: 1.6f);
            // The skull follows the horns to cover their roots, and it also hides the front end of
            // the spine.
            ink.Surface("-44,-14 -32,-28 -14,-24 -8,-8 -18,8 -32,26 -46,24 -48,8", skull, 6, 3, 1.8f, inside: () =>
            {
                ink.Fill("-38,-8 -31,-13 -27,-6 -33,0", Palette.Ink);
                ink.Fill("-20,-10 -14,-13 -12,-6 -18,-2", Palette.Ink);
                ink.Brush("-42,16 -38,12 -37,18", 2.4f, skull.Fold);
            });
        });
        Plants.Seat(pen, land, 11, .9f, (-30, 28), (10, 34), (60, 28));
    }

    /// <summary>The head of a giant of stone, sunk into the sand to its chin. Fills two cells by two.</summary>
    public static void Colossus(Pen pen, LandPalette land)
    {
        SKColor dark = land.StoneDark.Mix(Palette.Ink, .25f);
        Tone stone = new(land.Stone.Mix(land.StoneLit, .25f), land.StoneDark, land.StoneLit.Mix(SKColors.White, .3f), dark);
        pen.Placed(4, 18, () =>
        {
            pen.Inked(ink =>
            {
                // The cloth around the head is the backmost layer. The face goes over its middle,
                // which leaves the stripes visible on either side, and the brass band then hides
                // the upper edge of the face.
                ink.Surface(
                    "-92,26! -104,-40 -92,-104 -50,-142 8,-150 62,-130 94,-84 100,-20 94,34! 20,52 -50,48",
                    stone,
                    16,
                    5,
                    2.2f,
                    inside: () =>
                    {
                        for (int i = 0; i < 5; i++)
                            ink.Brush(
                                Shapes.Through(new(-96 + i * 5, 30 - i), new(-98 + i * 4, -44), new(-78 + i * 4, -100)),
                                2.6f,
                                dark,
                                .5f,
                                .2f
                            );
                        for (int i = 0; i < 6; i++)
                            ink.Brush(
                                Shapes.Through(new(92 - i * 6, 40), new(94 - i * 6, -30), new(76 - i * 6, -92)),
                                2.8f,
                                dark,
                                .5f,
                                .2f
                            );
                    }
                );
                ink.Surface("-68,40! -74,-34 -62,-92! -20,-104! 26,-102! 58,-84! 66,-30 58,40! 10,54 -40,50", stone, 13, 4, 2, inside: () =>
                    DrawFace(ink, land, dark)
                );
                ink.Surface(
                    "-74,-82! -24,-104 30,-102 66,-74! 68,-92! 30,-122 -24,-126 -76,-104!",
                    new Tone(Palette.Brass.Mix(land.Stone, .35f), Palette.BrassDark, Palette.BrassLight, dark),
                    5,
                    2,
                    1.8f
                );
            });
            pen.Inked(ink => ink.Surface("-16,-108! -2,-124! 12,-108! -2,-92!", "#3F9A8E", 5, 2, 1.6f), 1.6f);
            SKColor sand = land.Ground.Mix(land.GroundLit, .5f);
            // The sand is painted over the finished head so that it seems buried to the chin. The
            // lighter sand has its upper edge about 5 lower than this dark layer, which leaves a
            // shaded rim where it meets the stone.
            pen.Fill("-122,54! -96,30 -66,36 -34,24 0,36 34,26 66,38 96,26 126,54! 60,74 -50,74", land.GroundShady);
            pen.Fill("-118,56! -94,35 -66,41 -34,30 0,42 34,32 66,43 94,32 120,56! 60,76 -50,76", sand);
        });
        // These positions lie outside Placed, so the shift by (4, 18) that moves the head does not
        // reach them.
        Plants.Seat(pen, land, 8, 1.1f, (-98, 66), (-30, 84), (52, 80), (100, 62));
        Stones.Pebble(pen, land, 74, 86, .9f);
    }

    /// <summary>Ripples that the wind has left in the sand.</summary>
    public static void Ripples(Pen pen, LandPalette land)
    {
        // The third number is half the length of a ripple: the first one runs from (-40, -9) to
        // (40, -15).
        foreach ((float x, float y, float length) in ((float, float, float)[])[(0, -12, 40), (10, -4, 56), (-6, 4, 50), (8, 12, 34)])
        {
            Shape wave = Shapes.Through(
                new(x - length, y + 3),
                new(x - length * .4f, y - 2),
                new(x + length * .2f, y + 2),
                new(x + length, y - 3)
            );
            pen.Brush(wave, 3.4f, land.Ground.Mix(land.GroundShady, .75f), .05f, .05f);
            // The light stroke lies above the dark one, so the ripple looks raised.
            pen.Brush(wave.Moved(0, -2.6f), 2.2f, land.Ground.Mix(land.GroundLit, .9f), .05f, .05f);
        }
    }

    /// <summary>
    /// Lays three strokes over one another: ink 5.4 broader than the bone, the shaded colour at
    /// full width, and ivory at 68% moved up and to the left. A width of 8 gives 13.4, 8 and 5.44.
    /// Each bone thus brings its own outline, needs no Inked around it, and stays distinct where
    /// bones cross.
    /// </summary>
    public static void Bone(Pen pen, Shape bone, float width)
    {
        pen.Brush(bone.Moved(.9f, 1.2f), width + 5.4f, Palette.Ink, .6f, .5f);
        pen.Brush(bone, width, ivoryShade, .6f, .3f);
        pen.Brush(bone.Moved(-1, -.8f), width * .68f, ivory, .6f, .3f);
    }

    /// <summary>
    /// Works in the coordinates of the face outline in Colossus and runs while that surface is
    /// being drawn, so a change to the outline calls for one here.
    /// </summary>
    private static void DrawFace(Pen pen, LandPalette land, SKColor dark)
    {
        SKColor lit = land.StoneLit.Mix(SKColors.White, .25f);
        // The eyes differ in breadth and in distance from the middle: the left spans -57 to -15,
        // the right 5 to 51. The dark line below each brow separates it from the socket.
        foreach ((float x, float wide) in ((float, float)[])[(-36, 21), (28, 23)])
        {
            pen.Fill(Shapes.Through(new(x - wide, -38), new(x, -52), new(x + wide, -36), new(x, -26)), land.StoneDark);
            pen.Brush(Shapes.Through(new(x - wide, -36), new(x, -26), new(x + wide, -35)), 4, dark, .4f, .4f);
            pen.Brush(Shapes.Through(new(x - wide - 2, -54), new(x, -66), new(x + wide + 2, -54)), 6, lit, .3f, .3f);
            pen.Brush(Shapes.Through(new(x - wide - 2, -50), new(x, -61), new(x + wide + 2, -50)), 3, dark, .3f, .3f);
        }
        // The nose is laid down whole in the middle tone, then its right side is darkened, and the
        // lit left side comes last, over both.
        pen.Fill("-6,-54! 6,-54! 14,8! -2,16! -18,6!", land.Stone);
        pen.Fill("2,-54! 8,-54! 16,8! 0,16!", land.StoneDark);
        pen.Fill("-8,-54! 2,-54! 0,14! -18,6!", lit);
        pen.Brush("-28,30 -8,26 10,28 26,30", 5, dark, .3f, .3f);
        pen.Brush("-20,39 0,42 16,39", 4, lit, .3f, .3f);
        pen.Brush("44,-96 36,-76 46,-58 38,-40", 3.2f, dark, .8f, .1f);
    }

    private static void Frond(Pen pen, Tone tone, Vector2 crown, float degrees, float size)
    {
        // The leaf is drawn hanging from the crown; its notches make it a palm's.
        Shape leaf = "0,0 9,12 10,26! 14,24 13,40! 16,39 12,56! 13,58 4,80! -3,62! -7,64 -6,48! -10,48 -7,32! -10,30 -6,12";
        // Scaling and turning have to come before the move, while the leaf's root is still at the
        // origin; otherwise the root would swing away from the crown. The midrib takes the same
        // path and so stays on the leaf.
        Shape Placed(Shape shape) => shape.Scaled(size).Turned(degrees).Moved(crown.X, crown.Y);
        pen.Surface(Placed(leaf), tone, 5, degrees < 0 ? 3 : 2, 1.6f, inside: () => pen.Brush(Placed("0,2 3,30 2,70"), 2.2f, tone.Fold));
    }
}
