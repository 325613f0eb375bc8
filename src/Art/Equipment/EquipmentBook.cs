/*
 * Draws the things heroes wear and gathers them, after the rarity frames, into one list of
 * artworks. The table things holds each one as shapes with materials, set out on a grid about 0,0,
 * with marks that At has bound to a place, size and turn. The Draw overloads end in one that wraps
 * a thing in a BoxDrawing, whose callback centres and scales the grid and then lays down ink,
 * pieces and marks in that order. Static fields are filled in the order they stand, so Teeth must
 * come before things, and things before All.
 */
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Windows;
using static Viruzurive.Art.Drawing.Shapes;
using static Viruzurive.Art.Equipment.Forms;
using static Viruzurive.Art.Equipment.Marks;
using static Viruzurive.Art.Equipment.Materials;

namespace Viruzurive.Art.Equipment;

/// <summary>
/// All that heroes wear, and a frame for each rarity. A thing is a few shapes, each of a material, and the marks by which it is known.
/// </summary>
public static class EquipmentBook
{
    /// <summary>
    /// Reach is half the grid on which a thing is set out, so 36 units run across the picture with
    /// 0,0 in the middle. Raising it makes the things smaller, for their points stay where they
    /// are. Materials has its own Reach of 18 for how far patterns run, and the two belong
    /// together. Slant is a turn in degrees, shared by several long things.
    /// </summary>
    private const float Size = 100,
        Reach = 18,
        Slant = 38,
        Ink = 1.8f;

    /// <summary>The teeth of the rake, of which one is missing.</summary>
    private static readonly (Shape, Material)[] Teeth = [.. ((float[])[-14, -8, 4.6f, 11]).Select(x => (Box(x, -9, 3, 10, 1), Wood))];

    /// <summary>
    /// Pieces are listed from back to front: tea_cosy names its red knob first, so that the checked
    /// body covers the knob's foot. A name is both the key for lookup and the name of the artwork,
    /// and a lookup takes the first match, so names must stay unique. A plain colour string turns
    /// into a Material without a pattern.
    /// </summary>
    private static readonly Thing[] things =
    [
        new("candle_hat", [(Brim.Moved(0, 3), Felt), (Bowl.Moved(0, 4), Felt), ("-8,5! 0,7 8,5! 8,8! 0,10 -8,8!", Red)], At(Candle, 0, -5)),
        new("nest_helmet", [(Dome.Moved(0, 5), Iron), (Box(-15, 10, 30, 5, 2), Steel)], At(Nest, 0, -7)),
        new(
            "bee_veil",
            [("-11,3! 11,3! 15,16! -15,16!", Net), ("0,-18! 11,0! -11,0!", Straw), (Brim.Moved(0, -3), Straw)],
            At(Bee, -5, -2),
            At(Bee, 0, -6.6f),
            At(Bee, 3.4f, -12)
        ),
        new(
            "lighthouse_nightcap",
            [
                ("M-15,12 C-14,-4 -9,-16 2,-16 C13,-16 16,-7 15,3 L11,3 C10,-3 8,-6 5,-5 C5,2 4,7 4,12 Z", Stripes),
                (Box(-17, 9, 23, 6, 3), White),
            ],
            At(Tassel, 13, 6)
        ),
        new(
            "postscript_hat",
            [
                ("-13,3! -6,3! -7,15 -11,16", Wool),
                ("13,3! 6,3! 7,15 11,16", Wool),
                (Dome.Scaled(1, .8f).Moved(0, 1), Wool),
                (Box(-14, 3, 28, 5, 2), "#8C889C"),
                (Oval(0, -11, 6), "#C9C6D4"),
            ]
        ),
        new(
            "fishing_crown",
            [("-13,11! -15,-7! -7.6,0! -4,-10! 1,0! 6.4,-10! 9,0! 15,-7! 13,11!", Paint), (Box(-14, 6, 28, 5, 1), Brass)],
            At(Float, 15, 1)
        ),
        new(
            "rain_barrel",
            [
                (Hoop(-9, 9, 3), Leather),
                (Hoop(-9, 4, 1), Leather),
                ("-11,-8! 11,-8! 14,4 11,16! -11,16! -14,4", Wood),
                ("-12.4,-4! 12.4,-4! 13,-1! -13,-1!", Iron),
                ("-13,9! 13,9! 12.4,12! -12.4,12!", Iron),
            ],
            At(Tap, 0, 5)
        ),
        new(
            "tea_cosy",
            [
                (Oval(0, -14, 3), Red),
                ("M-15,15 C-15,-6 -9,-13 0,-13 C9,-13 15,-6 15,15 Z", Checks),
                (Box(-16, 12, 32, 4, 2), Red),
                (Oval(9, 3, 4.4f), "#3A2C40"),
            ]
        ),
        new(
            "cork_waistcoat",
            [("M-13,-16 L-5,-10 L0,0 L5,-10 L13,-16 L14,-6 L10,-3 L12,14 L1,14 L0,2 L-1,14 L-12,14 L-10,-3 L-14,-6 Z", Corks)]
        ),
        new(
            "baking_trays",
            [
                ("-9,-16! -6,-16! -4,-4! -8,-4!", Leather),
                ("9,-16! 6,-16! 4,-4! 8,-4!", Leather),
                (Box(-9, -12, 24, 20, 2), Iron),
                (Box(-15, -6, 25, 21, 2), Black),
            ],
            At(Loaf, -2.5f, 5)
        ),
        new(
            "reversible_coat",
            [(Coat, Plum), ("M0,-15 L5,-15 L12,-11 L16,3 L11,5 L9,-2 L12,16 L2,16 Z", Mustard), ("-4,-15! 4,-15! 0,-4!", "#4A2A48")]
        ),
        new(
            "armour_that_fits",
            [(Oval(-12, -8, 5.4f, 6.4f), Mirror), (Oval(12, -8, 5.4f, 6.4f), Mirror), (Plate, Mirror)],
            At(Shine, -3, 2),
            At(NameTape, 0, -9)
        ),
        new("toll_bar", [(Box(-3, -20, 6, 34, 1), Stripes), (Oval(0, 14, 6.4f), "#9A93A4")]) { Degrees = Slant },
        new(
            "royal_rake",
            [(Box(-1.8f, -8, 3.6f, 27, 1), Wood), .. Teeth, ("-15,-11! 15,-11! 15,-6.6! -15,-6.6!", Wood)],
            At(Marks.Crown, 0, -14)
        )
        {
            // Turns the rake, its teeth and the crown as one, because marks are drawn inside the
            // same placement as the pieces. The points above can therefore be set out as if the
            // rake stood upright.
            Degrees = 16,
        },
        new(
            "capital_quill",
            [("1,15! -8,4 -7,-10 4,-19! 8,-8 5,5", White), (Box(-1, 8, 2.4f, 9), Steel)],
            At(Vane, 0, 0),
            At(InkDrop, .2f, 17)
        )
        {
            // The drop stays on the nib through this turn. The nib is 2.4 wide from x -1 and 9
            // high from y 8, so the middle of its lower end is .2,17, which is where InkDrop is
            // put. Move one and the other must follow.
            Degrees = 30,
        },
        new(
            "bridge_needle",
            [("0,-22! 1.7,-16! 1.7,18! -1.7,18! -1.7,-16!", Steel), (Oval(0, 18, 3), Steel)],
            At(Stitch, 0, -8),
            At(Stitch, 0, -4),
            At(Stitch, 0, 0),
            At(Stitch, 0, 4),
            At(Stitch, 0, 8)
        )
        {
            // The five stitches stand 4 apart along the needle, and each is 4.4 high, so they
            // overlap by .4 and read as one winding.
            Degrees = Slant,
        },
        new(
            "patient_harpoon",
            [(Box(-1.8f, -12, 3.6f, 31, 1), Iron), ("0,-21! 5,-10! 8,-5! 1.8,-9! -1.8,-9! -8,-5! -5,-10!", Steel)],
            At(Coil, 0, 10)
        )
        {
            Degrees = Slant,
        },
        new("mint_hammer", [(Box(-2.4f, -2, 4.8f, 22, 1.4f), Wood), (Box(-12, -17, 24, 18, 2), Steel)], At(Profile, 0, -7.4f))
        {
            // A turn other than 0 brings the smaller scale, so the hammer at 14 degrees is drawn
            // at .88 just like the things at 38.
            Degrees = 14,
        },
        new(
            "cauldron_lid",
            [("M-15,12 C-14,-2 -8,-5 0,-5 C8,-5 14,-2 15,12 Z", Iron), (Box(-17, 10, 34, 5, 2.5f), Steel), (Box(-4, -8, 8, 5, 2), Wood)],
            At(Steam, 9, -8)
        ),
        new("letterbox_door", [("M-12,16 L-12,-5 Q-12,-16 0,-16 Q12,-16 12,-5 L12,16 Z", Blue)], At(Letter, 0, -1)),
        new(
            "three_storey_lunch",
            [
                (Loop(0, -3, 15, 14.6f, 1.8f), Steel),
                (Box(-11, -7, 22, 8, 2), Silver),
                (Box(-11, 0, 22, 8, 2), Silver),
                (Box(-11, 7, 22, 8, 2), Silver),
                ("-14,-15 -9,-18 -6,-15 -8,-13 12,-12! 12,-10! -9,-11", Wood),
            ]
        ),
        new(
            "folding_shade",
            [
                ("-9,2! 9,2! 13,14 8,12 5,16 0,12 -5,16 -8,12 -13,14", "#8A78B4"),
                (Tube("0,0 0,13 2,17 5,14", 2.2f, 2.2f), Wood),
                ("0,-18! 11,5! 6.6,2.6! 3,6! 0,3! -3,6! -6.6,2.6! -11,5!", Black),
            ],
            At(Ribs, 0, 0)
        ),
        new(
            "mayors_chair",
            [
                (Box(-11, -17, 3.4f, 33), Wood),
                (Box(7.6f, -17, 3.4f, 33), Wood),
                (Box(-10, -16, 20, 5, 1), Wood),
                (Box(-10, -8, 20, 3.4f, 1), Wood),
                ("-12,0! 12,0! 15,7! -15,7!", Wood),
                (Box(-14.6f, 6, 3.4f, 11), Wood),
                (Box(11.2f, 6, 3.4f, 11), Wood),
            ],
            At(Seal, 0, 3.4f)
        ),
        new(
            "missing_door",
            [(Box(-9, -17, 18, 34, 1), Green), (Box(-6, -14, 12, 11, 1), "#3E7F50"), (Box(-6, 2, 12, 12, 1), "#3E7F50")],
            At(Handle, 5, -.6f)
        ),
        new(
            "turnip_medal",
            [
                ("-9,-17! -3.6,-17! 2,-3! -2,-3!", Stripes),
                ("9,-17! 3.6,-17! -2,-3! 2,-3!", Stripes),
                ("0,-5 12,1 9,10 1.6,14 0,18! -1.6,14 -9,10 -12,1", White),
                ("0,-5 12,1 11.6,4! 0,7 -11.6,4! -12,1", "#A35BA8"),
            ],
            At(Leaf, 6, -6, .8f, 30)
        ),
        new(
            "horde_spoon",
            [
                (Loop(0, -13, 6, 4.6f, 1.8f), Iron),
                (Box(-2.2f, -10, 4.4f, 15, 1.4f), Wood),
                ("M0,1 C8,1 9,7 7.6,11 C4,9 1.6,11 2.6,14 C3,16 1,17.6 -1,17.4 C-9,16 -9,1 0,1 Z", Wood),
            ],
            At(Hollow, -1, 9)
        ),
        new(
            "wind_on_a_string",
            [
                (Tube("-15,-16 -9,-8 -12,0 -5,3", 1.6f, 1.6f), White),
                ("-4,-3! -1,-3! 3,-7 14,-7 16,0 14,9 3,9 -1,5! -4,5!", "#C6EBF2"),
                (Box(-7, -3.4f, 5, 8.8f, 1.4f), Wood),
            ],
            At(Swirl, 8, 1)
        ),
        new(
            "two_kings_coin",
            [(Cord.Scaled(.6f).Moved(0, -6), Leather), (Hoop(3, 14, 12), Silver)],
            At(Profile, -5.4f, 4, .9f),
            At(Profile, 5.4f, 4, -.9f)
        ),
        new(
            "wrong_star",
            [(Cord.Scaled(.6f).Moved(0, -6), Leather), ("-2,-10! 8,-7! 6,1! 10,5! 2,18! -4,10! -9,4! -5,-3!", "#FFD84A")],
            At(Crack, 1, 3, 1.1f)
        ),
        new(
            "grey_sock",
            [(Cord, Red), ("-6,-5! 4,-5! 4,5 12,9 12,16 4,16 -5,13 -6,6", Wool), (Box(-7, -7, 12, 5, 1.6f), "#8C889C")],
            At(Monogram, -1, 9)
        ),
        new(
            "postmans_belt",
            [(Strap, Leather), (Box(-15, -5, 14, 16, 2), "#A2622F"), ("-16,-6! 0,-6! 0,3! -8,7! -16,3!", "#C88A50")],
            At(PostHorn, 6, 2, .9f)
        ),
        new(
            "clothes_line",
            [(Tube("-17,-12 0,-7 17,-12", 4, 4), Rope), (Tube("-17,-5 0,0 17,-5", 4, 4), Rope)],
            At(Peg, -12, 3),
            At(Peg, -4, 5.6f),
            At(Peg, 4, 5.6f),
            At(Peg, 12, 3)
        ),
        new(
            "camel_girth",
            [("M-17,-10 Q0,-4 17,-10 L17,4 Q0,10 -17,4 Z", Woven)],
            At(Fringe, -14, 8),
            At(Fringe, -8.4f, 10),
            At(Fringe, -2.8f, 11),
            At(Fringe, 2.8f, 11),
            At(Fringe, 8.4f, 10),
            At(Fringe, 14, 8)
        ),
        new(
            "lorenz_tape",
            [(Strap.Moved(0, -6), "#F6D03E"), ("2,-2! 10,-3! 10,13! 2,13!", "#F6D03E"), (Box(1.4f, 12, 9.2f, 4.6f, 1), Brass)],
            At(Inches, 0, -6)
        ),
        new("tavern_belt", [(Strap, Red), (Oval(0, 1, 13, 12), Gold), (Oval(0, 1, 9.6f, 8.8f), "#F7D06A")], At(Boot, -1, 1, .8f)),
        new(
            "spare_keys",
            [(Tube("-17,-11 0,-8 17,-11", 3.6f, 3.6f), Black)],
            At(IronKey, -10, -3, 1.15f, 30),
            At(IronKey, 10, -3, 1.15f, -30),
            At(IronKey, -3.4f, -1, 1.15f, 10),
            At(GoldenKey, 4.4f, -1.6f, .8f, -10)
        ),
        new(
            "bettinas_thimble",
            [
                ("M-9,12 L-7,-8 Q-6,-14 0,-14 Q6,-14 7,-8 L9,12 Z", Silver),
                (Box(-11, 9, 22, 5, 2.5f), Steel),
                (Tube("-11,8 0,9 11,8 14,12 12,17", 2.4f, 2), Red),
            ],
            At(Dents, 0, -3)
        ),
        new("bread_ring", [(Hoop(0, 16, 9.4f), Crust)], At(Seeds, 0, 0), At(Tooth, 9, -7, 1, 30)),
        new("curtain_ring", [(Hoop(-6, 11.4f, 2.6f), Brass)], At(FloweredCloth, 0, 6)),
        new("kings_signet", [(Hoop(6, 10.6f, 4), Gold), (Box(-9.6f, -16, 19.2f, 15, 2), Gold)], At(Wax, 1, -8)),
        new("smallest_ice_hole", [(Loop(0, 5, 16.6f, 11, 6), Ice), (Loop(0, 2, 16.6f, 10, 4), "#F4FBFF")], At(FishTail, 0, -3)),
        new("gate_knocker", [(Hoop(7, 11, 5), Iron)], At(Lion, 0, -6)),
    ];

    /// <summary>
    /// The frames come first, then the things in table order, each under its own name at size 100.
    /// The spreads are worked out at once, so this field must stay below things: above it, Select
    /// would be given null and the class would fail to initialise.
    /// </summary>
    public static readonly IReadOnlyList<Artwork> All =
    [
        .. PortraitFrames.RarityFrames("ORDINARY", "RARE", "EPIC", "MYTHICAL"),
        .. things.Select(Draw),
    ];

    /// <summary>
    /// Binds a mark to its place now, to be drawn when Draw runs the list. A negative size means a
    /// mirrored mark: two_kings_coin gives .9 and -.9, both are scaled by .9, and the second king
    /// looks to the right instead of the left. x and y are units of the thing's grid.
    /// </summary>
    private static Action<Pen> At(Action<Pen> mark, float x, float y, float size = 1, float degrees = 0) =>
        pen => pen.Placed(x, y, () => mark(pen), MathF.Abs(size), degrees, mirrored: size < 0);

    /// <summary>A thing as a picture of its own.</summary>
    internal static BoxDrawing Draw(string thing, string name, float size) =>
        Draw(things.First(candidate => candidate.Name == thing), name, size);

    private static BoxDrawing Draw(Thing thing) => Draw(thing, thing.Name, Size);

    /// <summary>
    /// Builds the picture without drawing it; the lambda does the work once it is given a pen and a
    /// box. At size 100 an upright thing is scaled by 100 / 36 times .93, about 2.58, so its 36
    /// units cover 93 of the 100. An askew one gets about 2.44.
    /// </summary>
    private static BoxDrawing Draw(Thing thing, string name, float size) => new(name, size, size, 2, (pen, box) => pen.Placed(
                box.MidX,
                box.MidY,
                () =>
                {
                    // The ink goes down first and for the pieces together, so the surfaces painted
                    // next hide what lies between them and the line is left round the whole. Done
                    // after the pieces, it would lie on top of them.
                    pen.Silhouette(Ink, thing.Pieces.Select(piece => piece.Shape));
                    // Later pieces cover earlier ones. The pattern is handed over as the inside
                    // step, since it takes only the pen and knows nothing of the shape it fills. A
                    // plain material has a null pattern and adds nothing.
                    foreach ((Shape shape, Material material) in thing.Pieces)
                        pen.Surface(shape, material.Tone, 3.2f, 1.3f, 1.2f, inside: () => material.Pattern?.Invoke(pen));
                    // Marks lie over the finished pieces and are not part of the silhouette above,
                    // so a mark that needs an outline has to draw its own.
                    foreach (Action<Pen> mark in thing.Marks)
                        mark(pen);
                },
                size / (2 * Reach) * thing.Scale,
                thing.Degrees
            ));

    /// <summary>
    /// Marks may be left out, as in tea_cosy, and is then an empty array, so Draw can loop over it
    /// without a null check.
    /// </summary>
    private sealed record Thing(string Name, (Shape Shape, Material Material)[] Pieces, params Action<Pen>[] Marks)
    {
        /// <summary>
        /// Left out, it is 0 and the thing stands upright. It serves twice: as the turn in Draw and
        /// as the choice of Scale.
        /// </summary>
        public float Degrees { get; init; }

        /// <summary>How large the thing is drawn in its box: one that stands askew reaches into the corners, so it is smaller.</summary>
        public float Scale => Degrees == 0 ? .93f : .88f;
    }
}
