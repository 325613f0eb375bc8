/*
 * Draws eight small scenes, each twice: lit and with its people, then under a veil of dusk without
 * them. All lists a scene as a name, a frame colour, an action for the place and an optional one
 * for the people, and Draw makes two artworks of it. The actions run only when an artwork is
 * drawn, the place before the people. They paint in a space of 524 by 400 units, which Draw halves
 * and clips to the frame. Chance is seeded anew inside the methods that use it, so both pictures
 * of a scene show the same scenery.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Comics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Content;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Arenas;

/// <summary>
/// What each event of the arena looks like, in a frame of its colour: by day with its fighters, and in the evening when they have gone. All
/// of it is scenery built by carpenters: the snow is flour, and the lava is jam.
/// </summary>
public sealed class ArenaScenes
{
    /// <summary>
    /// Width, Height and Frame are in units of the finished picture; Detail is how many scene units
    /// go into one of them.
    /// </summary>
    private const float Width = 262,
        Height = 200,
        Detail = 2,
        Frame = 7;
    /// <summary>
    /// The space in which the scenes are painted: 262 × 2 = 524 and 200 × 2 = 400. It isn't
    /// computed from Width, Height and Detail, so a change there must be repeated here, and the
    /// fixed coordinates of the scenes must follow.
    /// </summary>
    private const int W = 524,
        H = 400;

    private static readonly SKColor dusk = SKColor.Parse("#4A3A5C"),
        straw = SKColor.Parse("#E3BE6A");

    /// <summary>
    /// Shared by the two methods that show fighters, which is why they aren't static.
    /// </summary>
    private readonly FighterBook cast = new(ContentFolder.Find());

    /// <summary>
    /// Where People is left out, the two pictures differ only in light and frame.
    /// </summary>
    private readonly record struct Scene(string Name, string Colour, Action<Pen> Place, Action<Pen>? People = null);

    /// <summary>
    /// Each reading builds the artworks anew: sixteen, the active before the passive, with names
    /// such as bridge_active and bridge_passive.
    /// </summary>
    public IReadOnlyList<Artwork> All =>
        [
            .. (
                (Scene[])
                    [
                        new("bridge", "#2E8C8A", KnittedBridge, TwoPolitePeople),
                        new("yard", "#A8452E", Yard, TouchingShields),
                        new("soup", "#E08A3A", Table, Spoons),
                        new("socks", "#7C7A86", WashingLine),
                        new("lights", "#2A3566", Lamp, Eyes),
                        new("hat", "#4E9A52", Hat, Names),
                        new("ease", "#8A8350", Helmets),
                        new("gladiators", "#C9962E", Ring, Gladiators),
                    ]
            ).SelectMany(scene => (Artwork[])[Draw(scene, isActive: true), Draw(scene, isActive: false)]),
        ];

    private static BoxDrawing Draw(Scene scene, bool isActive) =>
        new($"{scene.Name}_{(isActive ? "active" : "passive")}", Width, Height, 2, (pen, box) =>
        {
            SKColor colour = SKColor.Parse(scene.Colour);
            Shape inside = Shapes.Box(Frame, Frame, box.Width - 2 * Frame, box.Height - 2 * Frame, 6);
            // The whole box is filled and the scene then covers its middle. What stays visible is
            // a border 6 units wide, from 1 to 7.
            pen.Surface(Shapes.Box(1, 1, box.Width - 2, box.Height - 2, 10), isActive ? colour : colour.Mix(dusk, .5f), 5, 2.5f, 2.6f);
            // The clip is in picture units, while the scene inside it is painted at half size.
            // Shapes may therefore run past 0 or 524 and are cut off at the frame. The scene's
            // outer 14 units are cut off too, since the frame takes 7 units of the picture.
            pen.Within(inside, () => pen.Placed(
                    0,
                    0,
                    () =>
                    {
                        scene.Place(pen);
                        // The veil comes before the glow, so a faint light still lies over the
                        // evening.
                        if (isActive)
                            scene.People?.Invoke(pen);
                        else
                            pen.Fill(Shapes.Box(0, 0, W, H), dusk, .5f);
                        pen.Glow(-20, 20, 420, 300, SKColor.Parse("#FFE2A0"), isActive ? .34f : .08f);
                    },
                    1 / Detail
                ));
            // Drawn after the scene and outside the clip, which would otherwise cut off the outer
            // half of the line.
            pen.Line(inside, 2.2f, Palette.Ink, closed: true);
        });

    /// <summary>
    /// This fills the whole space, so it has to be a scene's first step.
    /// </summary>
    private static void Sky(Pen pen, string high, string low) =>
        pen.Gradient(Shapes.Box(0, 0, W, H), new(0, 0), new(0, 260), SKColor.Parse(high), SKColor.Parse(low));

    /// <summary>The bridge is drawn from the side, which shows that only one fighter can pass at a time.</summary>
    private static void KnittedBridge(Pen pen)
    {
        Sky(pen, "#8EC9DA", "#F3E6C2");
        pen.Distance("plain", (0, 150), (1, 196));
        pen.Gradient(
            "0,300! 120,290 400,290 524,300! 524,400! 0,400!",
            new(0, 290),
            new(0, 400),
            SKColor.Parse("#6FB0BE"),
            SKColor.Parse("#3E7A94")
        );
        Tone wool = SKColor.Parse("#C8413C"),
            post = "#8A5A3A";
        // The posts stand where the ropes end, at 36 and 488, and come first so that ropes and
        // deck pass in front of them.
        foreach (float x in (float[])[36, 488])
            pen.Inked(ink => ink.Surface(Shapes.Box(x - 13, 196, 26, 150, 6), post, 7, 3, 0), 3);
        // Two strokes on one path: the light one is 3.4 narrower, which leaves a dark edge of 1.7
        // on each side. A change of the points must be made in both.
        pen.Brush("36,214 150,244 262,252 374,244 488,214", 6, Palette.Ink, .9f, .9f);
        pen.Brush("36,214 150,244 262,252 374,244 488,214", 2.6f, SKColor.Parse("#E8CFA4"), .9f, .9f);
        pen.Inked(
            ink =>
                ink.Surface("14,286 140,306 262,312 384,306 510,286! 510,322 384,342 262,348 140,342 14,322!", wool, 10, 4, 0, inside: () =>
                {
                    // The stitches sag with the deck, by 24 in the middle and by almost nothing at
                    // the ends. In the first row, stitch 16 has x = 18 + 240 = 258 and y = 292 +
                    // 24 = 316, just below the deck's upper edge at 312; stitch 0 has a y of about
                    // 295.
                    for (int stitch = 0; stitch < 34; stitch++)
                        foreach (float row in (float[])[0, 13, 26])
                        {
                            float x = 18 + stitch * 15,
                                y = 292 + row + 24 * (1 - MathF.Pow((x - 262) / 262, 2));
                            ink.Line(Shapes.Angular(new(x - 5, y - 5), new(x, y + 2), new(x + 5, y - 5)), 2.4f, wool.Fold.Faded(.7f));
                        }
                }),
            3.4f
        );
    }

    private void TwoPolitePeople(Pen pen)
    {
        // Replaces only the named parts of the idle pose and keeps the rest. Both actors share it,
        // and each stands 94 units from the middle of the bridge at 262.
        static Pose Bow(Pose idle) =>
            idle with
            {
                Torso = -34,
                Head = -16,
                MainArm = new Limb(-30, -70, 0),
                OffArm = new Limb(20, 10, 0),
                MainLeg = new(4, 0),
                OffLeg = new(-8, 0),
            };
        pen.Actor(cast.Unarmed("squire"), 168, 314, .74f, looksRight: true, pose: Bow);
        pen.Actor(cast.Unarmed("grusha"), 356, 314, .74f, pose: Bow);
    }

    /// <summary>The yard is drawn from above, which shows how small it is: one step back leads into the neighbour's.</summary>
    private static void Yard(Pen pen)
    {
        pen.Fill(Shapes.Box(0, 0, W, H), SKColor.Parse("#8FB07A"));
        // The fixed seed repeats the same patches at each drawing. Numbers are taken in the order
        // x, y, size; one more call in between would shift all that follow.
        Random chance = new(3);
        for (int i = 0; i < 40; i++)
            pen.Dot(chance.Between(0, W), chance.Between(0, H), chance.Between(5, 16), SKColor.Parse("#6E9464").Faded(.5f));
        Tone brick = new("#C4694C", "#7E3E48", "#F0A67E", "#6A3240");
        // The shadow reaches 4 units past the wall on the right and 8 below, and the wall has to
        // come later to cover the rest.
        pen.Soft(Shapes.Box(110, 62, 330, 310, 10), Palette.Violet, .5f, 12);
        pen.Inked(
            ink =>
            {
                ink.Surface(Shapes.Box(88, 34, 348, 330, 8), brick, 12, 5, 0, inside: () =>
                {
                    // Odd rows are shifted by 22, half the distance between stones, so that the
                    // joints don't line up. Fourteen rows of 24 make 336, enough for a wall of
                    // 330.
                    for (int row = 0; row < 14; row++)
                    for (int stone = 0; stone < 9; stone++)
                        ink.Line(
                            Shapes.Box(80 + stone * 44 + row % 2 * 22, 34 + row * 24, 42, 22, 3),
                            2,
                            brick.Fold.Faded(.6f),
                            closed: true
                        );
                });
                // Covers the middle of the bricks, which can therefore run straight across. It
                // leaves 42 units of wall on all four sides, such as 130 - 88 on the left.
                ink.Surface(Shapes.Box(130, 76, 264, 246, 4), straw.Mix(SKColors.White, .2f), 26, 0, 3, alone: false);
            },
            4
        );
    }

    private static void TouchingShields(Pen pen)
    {
        // The centres are 128 apart, twice the radius of 64, so the rims just meet. Together they
        // reach from 134 to 390, which fits the floor's 130 to 394.
        foreach ((float x, string colour, float turn) in ((float, string, float)[])[(198, "#3F6BEA", 20), (326, "#E0392F", 70)])
            pen.Placed(
                x,
                200,
                () =>
                {
                    pen.Soft(Shapes.Oval(10, 12, 64), Palette.Violet, .5f, 6);
                    pen.Inked(
                        ink =>
                        {
                            ink.Surface(Shapes.Oval(0, 0, 64), Palette.Brass, 9, 4, 0);
                            ink.Surface(Shapes.Oval(0, 0, 52), colour, 12, 4, 2.4f);
                            ink.Strokes(5, SKColor.Parse("#F6E8CC"), "-46,0! 46,0!", "0,-46! 0,46!");
                            ink.Surface(Shapes.Oval(0, 0, 15), Palette.Brass, 4, 3, 2.4f);
                        },
                        3.6f
                    );
                },
                1,
                turn
            );
    }

    private static void Table(Pen pen)
    {
        Sky(pen, "#F4D9A6", "#FBEFD4");
        pen.Distance("plain", (2, 210));
        Tone oak = "#B0743E",
            iron = new("#4E4A66", "#28223E", "#9EA0C0", "#1E1834");
        pen.Inked(
            ink =>
            {
                ink.Surface("-10,292! 534,292! 534,332! -10,332!", oak, 12, 5, 0, inside: () =>
                    ink.Strokes(3, oak.Fold, "0,306 200,302 524,308", "0,320 260,318 524,322")
                );
                // The legs start 2 units inside the table top, so that no gap shows, and run on
                // past the picture's lower edge.
                ink.Surface("40,330! 74,330! 66,420! 46,420!", oak, 8, 3, 0);
                ink.Surface("450,330! 484,330! 478,420! 458,420!", oak, 8, 3, 0);
            },
            4
        );
        // The pot comes after the table and has its foot at 292, where the table top begins. The
        // rim then hides the upper edge of the belly, and the soup lies on the rim.
        pen.Inked(
            ink =>
            {
                ink.Surface("176,196! 168,250 196,292! 328,292! 356,250 348,196!", iron, 20, 5, 0);
                ink.Surface("164,176! 360,176! 364,200! 160,200!", iron.Towards(SKColors.White, .1f), 7, 4, 0);
                ink.Surface(Shapes.Oval(262, 178, 92, 12), "#D8843A", 4, 0, 2.4f);
            },
            4
        );
        foreach ((float x, float size) in ((float, float)[])[(214, 1), (262, 1.35f), (312, 1)])
            pen.Steam(x, 172, size, .75f);
        // The bowls keep clear of the pot, which spans 160 to 364: 130 + 26 = 156 and 402 - 26 =
        // 376. The numbers are written into a path where a comma parts x from y, so keep them
        // whole: some cultures write fractions with a comma.
        foreach (float x in (float[])[70, 130, 402, 458])
            pen.Inked(ink => ink.Surface($"{x - 26},276! {x + 26},276! {x + 16},294 {x - 16},294", "#F4E6C8", 5, 2, 0), 2.8f);
    }

    private static void Spoons(Pen pen)
    {
        // Each arm is drawn upright about its own 0,0 and turned there. That point is at y 410,
        // below the picture, so the sleeve comes in from under the edge.
        foreach (
            (float x, float turn, string sleeve) in ((float, float, string)[])
                [(96, -12, "#3F6BEA"), (262, 3, "#5E9E4B"), (430, 14, "#B73A3A")]
        )
            pen.Placed(
                x,
                410,
                () =>
                    pen.Inked(
                        ink =>
                        {
                            ink.Surface("-22,10! -15,-66! 15,-66! 22,10!", sleeve, 8, 3, 0);
                            ink.Surface(Shapes.Tube("0,-88! 0,-176!", 8, 7), "#C08A52", 3, 1, 0);
                            ink.Surface(Shapes.Oval(0, -196, 17, 26), "#C08A52", 6, 2, 0);
                            // The hand comes last because it covers both the end of the sleeve and
                            // the start of the handle.
                            ink.Surface(Shapes.Oval(0, -80, 17, 19), "#E8B48C", 6, 3, 0);
                        },
                        3.2f
                    ),
                1,
                turn
            );
    }

    private static void WashingLine(Pen pen)
    {
        Sky(pen, "#8C96AC", "#C9CCCB");
        pen.Distance("pass", (1, 170));
        pen.Gradient("0,284! 524,268! 524,400! 0,400!", new(0, 270), new(0, 400), SKColor.Parse("#9C9A8C"), SKColor.Parse("#6E6C72"));
        pen.Gradient("150,400! 236,276! 300,274! 430,400!", new(0, 276), new(0, 400), SKColor.Parse("#C8B894"), SKColor.Parse("#B09A74"));
        Random chance = new(8);
        for (int i = 0; i < 7; i++)
            pen.Fill(
                Shapes.Oval(chance.Between(20, 500), chance.Between(310, 390), chance.Between(24, 50), 8),
                SKColor.Parse("#B7C8D6"),
                .8f
            );
        pen.Brush("-10,52 140,84 300,90 534,46", 4, Palette.Ink, .9f, .9f);
        // These heights follow the line above; if its points move, the socks must move along. The
        // peg comes after the sock and reaches 12 units above and below y, so it seems to grip
        // both.
        foreach ((float x, float y, float turn) in ((float, float, float)[])[(96, 76, 4), (232, 90, -3), (372, 84, 5)])
        {
            pen.Sock(x, y, StoryProps.GreyWool, 1.22f, turn);
            pen.Inked(ink => ink.Surface(Shapes.Box(x - 5, y - 12, 10, 24, 3), "#D9A35B", 2, 1, 0), 2.4f);
            // Placed in the scene's units and not in the sock's, so the turn doesn't affect it.
            pen.Line(Shapes.Angular(new(x + 20, y + 152), new(x + 18, y + 168)), 3.4f, SKColor.Parse("#DCEAF4"));
        }
    }

    private static void Lamp(Pen pen)
    {
        pen.Gradient(Shapes.Box(0, 0, W, H), new(0, 0), new(0, 400), SKColor.Parse("#10163A"), SKColor.Parse("#232C5A"));
        // Two cones from one point. Where they overlap, 1 - .7 × .76, or about 47%, of the night
        // is covered, which makes the light stronger towards its middle.
        pen.Fill("262,120! 30,400! 494,400!", SKColor.Parse("#FFD98A"), .3f);
        pen.Fill("262,120! 120,400! 404,400!", SKColor.Parse("#FFE7A8"), .24f);
        pen.Fill(Shapes.Oval(262, 384, 214, 44), SKColor.Parse("#E9C98A"), .5f);
        pen.Line(Shapes.Angular(new(262, -10), new(262, 56)), 6, Palette.Ink);
        pen.Placed(262, 128, () => pen.StormLantern(), 1.05f);
    }

    private static void Eyes(Pen pen)
    {
        // The pairs stay outside the light: at y 320 the outer cone begins near x 96, while the
        // pair at 40 ends near 66.
        foreach (
            (float x, float y, float size) in ((float, float, float)[])[(66, 196, 1), (462, 178, .9f), (40, 320, 1.2f), (478, 304, 1.25f)]
        )
        foreach (float side in (float[])[-13, 13])
        {
            pen.Fill(Shapes.Oval(x + side * size, y, 8.5f * size, 10.5f * size), SKColor.Parse("#FFF3B8"));
            // Both pupils shift the same way, so a pair looks to one side together; a shift
            // mirrored by side would make it squint.
            pen.Dot(x + side * size + 3, y + 1, 4 * size, Palette.Ink);
        }
    }

    private static void Hat(Pen pen)
    {
        Sky(pen, "#A9D2A0", "#F1EFCB");
        pen.Distance("plain", (2, 236));
        pen.GroundShadow(250, 356, 1.1f);
        Tone felt = SKColor.Parse("#4E8F4A");
        // The hat lies upside down, with the brim on top and the crown hanging to 368. The dark
        // opening comes last, over both, to make it look hollow.
        pen.Inked(
            ink =>
            {
                ink.Surface(Shapes.Oval(262, 214, 168, 34), felt, 8, 5, 0);
                ink.Surface("152,220! 178,346 262,368 346,346 372,220!", felt, 24, 5, 0);
                ink.Surface("158,238! 366,238! 362,268! 164,268!", "#8E3B46", 6, 2, 2.4f);
                ink.Surface(Shapes.Oval(262, 210, 128, 20), SKColor.Parse("#24402E"), 0, 0, 2.6f, alone: false);
            },
            4
        );
    }

    /// <summary>Letters with names stick out of the hat: whoever is drawn comes along.</summary>
    private static void Names(Pen pen)
    {
        // People are painted over the finished scenery, so the hat's front can't hide the letters.
        // The clip does so instead at y 216, within the opening's 190 to 230.
        pen.Within(Shapes.Box(0, 0, W, 216), () =>
        {
            foreach (
                (float x, float y, float turn) in ((float, float, float)[])[(196, 196, -28), (330, 194, 24), (236, 176, -8), (288, 170, 13)]
            )
                pen.Letter(x, y, turn + 90, 1.7f);
        });
        // Outside the clip, since this letter is in the air and shown whole.
        pen.Letter(424, 92, 18, 1.4f);
    }

    private static void Helmets(Pen pen)
    {
        Sky(pen, "#B9C6A0", "#F4E7B8");
        pen.Distance("desert", (1, 200));
        Random chance = new(5);
        pen.Fill("0,300 140,282 380,284 524,300! 524,400! 0,400!", straw);
        // Each stalk rises 20 units from its foot. The highest feet are at 296, so their tips
        // reach 276 and break the even edge of the straw.
        for (int i = 0; i < 130; i++)
        {
            float x = chance.Between(0, W),
                y = chance.Between(296, 396);
            pen.Brush(
                Shapes.Through(new(x, y), new(x + chance.Between(-20, 20), y - 10), new(x + chance.Between(-34, 34), y - 20)),
                3,
                straw.Shaded(chance.Between(.3f, 1.1f))
            );
        }
        Tone steel = new("#B9C0CE", "#747C98", "#FFFFFF", "#5E6684");
        // The turn is about the helmet and not the foot of the pole: at -6 the foot, 232 units
        // below, moves about 24 sideways.
        foreach ((float x, float y, float turn) in ((float, float, float)[])[(96, 124, -6), (206, 104, 2), (314, 126, 7)])
            pen.Placed(
                x,
                y,
                () =>
                    pen.Inked(
                        ink =>
                        {
                            ink.Surface("-5,10! 5,10! 5,232! -5,232!", "#8A5A3A", 3, 2, 0);
                            ink.Surface("-44,34! -46,0 -34,-36 0,-50 34,-36 46,0 44,34! 30,26 -30,26", steel, 12, 5, 0, inside: () =>
                                ink.Line("0,-50! 0,30!", 4, steel.Fold)
                            );
                            ink.Surface("-50,26! 50,26! 52,40! -52,40!", Palette.Brass, 4, 2, 0);
                        },
                        3.6f
                    ),
                1,
                turn
            );
        Tone wood = "#A06C42";
        pen.GroundShadow(424, 372, .6f);
        // The chair is built from the back: posts and slats, the seat over them, then the front
        // legs.
        pen.Inked(
            ink =>
            {
                ink.Surface("392,220! 404,220! 402,366! 390,366!", wood, 4, 2, 0);
                ink.Surface("456,214! 468,214! 468,366! 456,366!", wood, 4, 2, 0);
                foreach (float y in (float[])[226, 254])
                    ink.Surface($"392,{y}! 466,{y - 4}! 466,{y + 12}! 392,{y + 16}!", wood, 4, 2, 0);
                ink.Surface("376,298! 470,294! 484,316! 372,322!", wood.Towards(SKColors.White, .12f), 6, 3, 0);
                ink.Surface("376,320! 388,320! 386,380! 376,380!", wood, 4, 2, 0);
                ink.Surface("470,316! 482,316! 482,380! 472,380!", wood, 4, 2, 0);
            },
            3.4f
        );
    }

    private static void Ring(Pen pen)
    {
        Sky(pen, "#8EB6DA", "#F6E2B6");
        Tone stone = "#D8C49C";
        pen.Inked(ink => ink.Surface("-20,250! -20,96 262,60 544,96 544,250!", stone, 14, 5, 0), 3.6f);
        Random chance = new(12);
        string[] clothes = ["#B73A3A", "#3F6BEA", "#5E9E4B", "#E0A83C", "#7A4468", "#9A97A6"];
        // Rows go from back to front, each 36 lower, and hide the lower bodies of the row behind.
        // The middle row is shifted by about half a seat, so that heads show between heads.
        for (int row = 0; row < 3; row++)
        for (int seat = 0; seat < 13; seat++)
        {
            // The curve is subtracted here, so the rows arch upwards like the wall: in row 0, seat
            // 6 has a y of about 104 and seat 0 of about 123.
            float x = 6 + seat * 42 + row % 2 * 20,
                y = 124 + row * 36 - 20 * (1 - MathF.Pow((x - 262) / 262, 2));
            pen.Inked(
                ink =>
                {
                    ink.Surface(Shapes.Box(x - 13, y + 2, 26, 32, 9), clothes[chance.Next(clothes.Length)], 5, 2, 0);
                    ink.Surface(Shapes.Oval(x, y - 6, 11, 12), "#E8B48C", 4, 2, 0);
                },
                2.2f
            );
        }
        // Hides the lower edge of the front row, which ends near 210 in the middle while the
        // barrier starts at 204. The sand then covers the barrier's own lower edge.
        pen.Inked(ink => ink.Surface("-20,226 262,204 544,226! 544,262 262,242 -20,262!", "#A8452E", 7, 3, 0), 3.2f);
        pen.Gradient(
            "-20,256 262,238 544,256! 544,420! -20,420!",
            new(0, 240),
            new(0, 400),
            SKColor.Parse("#F0D49A"),
            SKColor.Parse("#C99C62")
        );
    }

    private void Gladiators(Pen pen)
    {
        // Each shadow comes before its actor, so that the feet stand on it.
        pen.GroundShadow(150, 366, .8f);
        pen.Actor(cast, "aldous", 156, 366, .9f, looksRight: true);
        pen.GroundShadow(360, 366, .8f);
        pen.Actor(cast, "executioner", 372, 366, .9f);
    }
}
