using Viruzurive.Art.Baking;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.Events;

/// <summary>Pictures for game events: the stamps on their letters, and the things that are gathered for them.</summary>
public static class EventPictures
{
    private static readonly (string Suffix, float Size)[] objectSizes = [("", 76), ("/large", 120)];

    /// <summary>The two layers of a letter's stamp.</summary>
    public static IReadOnlyList<Artwork> Places => EventPlaces.All;
    public static IReadOnlyList<Artwork> Things => EventThings.All;

    /// <summary>The things that players gather for events.</summary>
    public static IReadOnlyList<Artwork> Objects { get; } =
    [
        .. from name in (string[])["pawn", "jar"]
        from size in objectSizes
        select IconBook.Draw(ThingIcons.All, name, name + size.Suffix, size.Size),
    ];
}
