using Viruzurive.Art.Baking;

namespace Viruzurive.Art.Icons;

/// <summary>
/// All icons, each in the sizes in which they are shown: in a line of text, in a row, on a round button, and as a reward if it can be one.
/// </summary>
internal static class IconBook
{
    private const float Reach = 18,
        Bleed = .13f; // the ink may stand over the box: it grows with the icon

    private static readonly (string Suffix, float Size)[] always = [("/small", 22), ("", 34), ("/large", 46)],
        reward = [.. always, ("/huge", 76)];

    public static readonly Artwork[] All =
    [
        .. Make([.. ElementIcons.All, .. PeopleIcons.All, .. ActionIcons.All, .. PlaceIcons.All], always),
        .. Make([.. StatIcons.All, .. MoneyIcons.All, .. ThingIcons.All], reward),
    ];

    private static IEnumerable<Artwork> Make(Icon[] icons, (string Suffix, float Size)[] sizes) =>
        icons.SelectMany(icon => sizes.Select(size => Make(icon, $"icon/{icon.Name}{size.Suffix}", size.Size)));

    /// <summary>An icon as a picture of its own.</summary>
    public static BoxDrawing Draw(Icon[] icons, string icon, string name, float size) =>
        Make(icons.First(candidate => candidate.Name == icon), name, size);

    private static BoxDrawing Make(Icon icon, string name, float size) =>
        new(name, size, size, Bleed * size, (pen, box) => pen.Placed(box.MidX, box.MidY, () => icon.Draw(pen), size / (2 * Reach)));
}
