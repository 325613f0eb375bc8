/*
 * Draws a bonus as a main icon with up to two small ones at its lower corners. AddBonusSign builds
 * the three images in a place of the wanted size and hands them to the component, whose Show later
 * sets the sprites and hides each image that has none.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Duels.Bonuses;

namespace Viruzurive.Metagame.Duels.Bonuses;

/// <summary>The icons of a bonus: for whom it is, and beside that its effect.</summary>
public sealed class DefendersBonusSign : ComponentUnderProfiler
{
    public required Image mainIcon { get; init; }
    public required Image leftSmallIcon { get; init; }
    public required Image rightSmallIcon { get; init; }

    /// <param name="info">The bonus; null shows nothing.</param>
    public void Show(IDefendersBonusShortInfo? info)
    {
        Show(mainIcon, info?.mainIcon);
        // A single small icon stands on the right.
        Show(leftSmallIcon, info?.smallIcon2 is null ? null : info.smallIcon1);
        // With two small icons the second stands here and the first on the left. With only
        // smallIcon1, it falls through to here while the left image stays hidden.
        Show(rightSmallIcon, info?.smallIcon2 ?? info?.smallIcon1);
    }

    private static void Show(Image image, Sprite? sprite) => (image.sprite, image.sceneObject.active) = (sprite, sprite is not null);
}

internal static class DefendersBonusSigns
{
    public const float Size = 76;

    private const float Small = 34;

    public static DefendersBonusSign AddBonusSign(this Transform parent, float size = Size)
    {
        RectTransform place = parent.AddPlace("Sign", size, size);
        // Keeps the proportion of 34 to 76 at any size: a sign of 152 gets small icons of 68.
        float small = Small * size / Size;
        Image main = place.AddPlace("Main").sceneObject.Add<Image>(),
            right = place.AddPlace("Right").sceneObject.Add<Image>(),
            left = place.AddPlace("Left").sceneObject.Add<Image>();
        main.rectangle.Stretch();
        // Pushes the icon outwards and down past the corner, by 10.2 and 6.8 at the default size;
        // the left one mirrors this. The sign thus reaches a little beyond its own place.
        right.rectangle.Pin(new(1, 0), new(small * .3f, -small * .2f), new(small));
        left.rectangle.Pin(new(0, 0), new(-small * .3f, -small * .2f), new(small));
        return place.sceneObject.Add(
            new DefendersBonusSign
            {
                mainIcon = main,
                leftSmallIcon = left,
                rightSmallIcon = right,
            }
        );
    }
}
