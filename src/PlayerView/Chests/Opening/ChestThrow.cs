/*
 * Holds, by name, the groups of pictures that fly out of a chest, with their starting places and
 * the numbers of their flight. A clip calls ChestStage with such a name; ThrowAll gets the group
 * through Of and hands each entry to the shower. Picture is a file name within ChestStage.Folder.
 * The table is built once, when the type is first used, and is only read afterwards.
 */
using Viruzurive.Core.Effects;

namespace Viruzurive.PlayerView.Chests.Opening;

/// <summary>A picture that is thrown during an opening. Places are measured from the middle of the chest's foot.</summary>
internal sealed record ChestThrow(string Picture, Vector2 From, ShowerThrow Thrown)
{
    /// <summary>
    /// These places and the colours below must stay above the table: static fields are set in the
    /// order of the text, and the table copies their values while it is built. Further down, they
    /// would still be zero at that moment. The dust uses "foot with", which changes a copy and
    /// leaves the shared value alone.
    /// </summary>
    private static readonly Vector2 mouth = new(0, 124),
        foot = new(0, 4);
    /// <summary>
    /// These four tint sparks, which are all marked IsLight. The puffs have their colours written
    /// in place, with a W below 1.
    /// </summary>
    private static readonly Vector4 pale = new(1, .94f, .75f, 1),
        blue = new(.72f, .9f, 1, 1),
        violet = new(.8f, .68f, 1, 1),
        ember = new(1, .66f, .3f, 1);

    /// <summary>
    /// Keys are compared by exact case. The first number of each throw is how many pieces fly:
    /// "wood" gives 18 splinters, 9 leaves and 22 sparks, 49 pieces in all. Groups with two sides
    /// are mirrored by hand: "dust" starts at X 70 and -70 with 14 and 166 as third numbers, and
    /// "steam" at 106 and -106 with 8 and 172. Each pair adds up to 180, so change both sides
    /// together.
    /// </summary>
    private static readonly Dictionary<string, ChestThrow[]> all = new(StringComparer.Ordinal)
    {
        ["dust"] =
        [
            new(
                "puff",
                foot with
                {
                    X = 70,
                },
                new(6, 420, 14, 30, -60, .42f)
                {
                    Drag = 5,
                    Width = 60,
                    Colour = new(1, 1, 1, .7f),
                }
            ),
            new(
                "puff",
                foot with
                {
                    X = -70,
                },
                new(6, 420, 166, 30, -60, .42f)
                {
                    Drag = 5,
                    Width = 60,
                    Colour = new(1, 1, 1, .7f),
                }
            ),
        ],
        ["wood"] =
        [
            new("splinter", mouth, new(18, 720, 90, 130, 1100, 1.3f) { Width = 200, Spin = 14 }),
            new(
                "leaf",
                mouth,
                new(9, 480, 90, 110, 260, 1.9f)
                {
                    Width = 160,
                    Drag = 1.4f,
                    Spin = 4,
                }
            ),
            Sparks(pale, 22),
        ],
        ["iron"] =
        [
            new("rivet", mouth, new(16, 780, 90, 120, 1300, 1.3f) { Width = 200, Spin = 10 }),
            new(
                "spark",
                mouth,
                new(40, 760, 90, 150, 900, .8f)
                {
                    Width = 180,
                    Colour = ember,
                    IsLight = true,
                    Size = .8f,
                }
            ),
        ],
        ["steam"] =
        [
            new("puff", new(-106, 122), new(8, 300, 172, 24, -60, .6f, .15f) { Drag = 3, Colour = new(1, 1, 1, .7f) }),
            new("puff", new(106, 122), new(8, 300, 8, 24, -60, .6f, .15f) { Drag = 3, Colour = new(1, 1, 1, .7f) }),
        ],
        ["silver"] =
        [
            new(
                "star",
                mouth,
                new(15, 640, 90, 140, 40, 2.1f, .5f)
                {
                    Width = 170,
                    Drag = 1.5f,
                    Size = .8f,
                }
            ),
            new(
                "spark",
                mouth,
                new(40, 620, 90, 170, 10, 2, .6f)
                {
                    Width = 210,
                    Drag = 1.4f,
                    Colour = blue,
                    IsLight = true,
                    Size = .8f,
                }
            ),
        ],
        ["gold"] = [new("coin", mouth, new(48, 1150, 90, 58, 1700, 1.5f, .5f) { Width = 130, Spin = 9 }), Sparks(pale, 46)],
        ["glints"] =
        [
            new(
                "spark",
                new(0, 120),
                new(10, 40, 90, 360, 0, .5f, .3f)
                {
                    Width = 220,
                    Height = 170,
                    IsLight = true,
                    Colour = pale,
                    Size = .9f,
                }
            ),
        ],
        ["change"] =
        [
            new(
                "puff",
                new(0, 90),
                new(26, 460, 90, 360, -40, .7f)
                {
                    Width = 120,
                    Drag = 3.4f,
                    Size = 1.6f,
                    Colour = new(.88f, .8f, 1, .95f),
                }
            ),
            new(
                "spark",
                new(0, 90),
                new(40, 520, 90, 360, 0, 1)
                {
                    Drag = 1.6f,
                    Colour = violet,
                    IsLight = true,
                }
            ),
        ],
    };

    /// <summary>
    /// A name without an entry throws KeyNotFoundException, so a new name in a clip needs its group
    /// here first. The list is the table's own array and not a copy.
    /// </summary>
    public static IReadOnlyList<ChestThrow> Of(string name) => all[name];

    /// <summary>
    /// The sparks that wood and gold share, differing only in number: 22 and 46. Iron and silver
    /// write out their own, because other values differ there too.
    /// </summary>
    private static ChestThrow Sparks(Vector4 colour, int count) =>
        new(
            "spark",
            mouth,
            new(count, 760, 90, 150, 300, 1.3f, .3f)
            {
                Width = 200,
                Drag = 1,
                Colour = colour,
                IsLight = true,
                Size = .8f,
            }
        );
}
