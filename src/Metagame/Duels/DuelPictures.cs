using Viruzurive.Core.Pictures;

namespace Viruzurive.Metagame.Duels;

/// <summary>Pictures that only the duels have.</summary>
internal static class DuelPictures
{
    private const string Sheet = "Metagame/Sprites/UI/duels/";

    /// <summary>The picture of what one sees from a rank's place in the tavern.</summary>
    /// <param name="level">The level of the rank.</param>
    public static string View(int level) => $"{Sheet}view{level}";

    public static Image AddDuelPicture(this Transform parent, string picture, float width, float height, string? name = null)
    {
        RectTransform place = parent.AddPlace(name ?? picture, width, height);
        Image image = place.sceneObject.Add<Image>();
        if (picture.Length > 0)
            image.Lend(Sheet + picture);
        return image;
    }
}
