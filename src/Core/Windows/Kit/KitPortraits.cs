namespace Viruzurive.Core.Windows.Kit;

public static class KitPortraits
{
    private const float Band = 12;

    private static readonly Vector2[] corners = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)];

    /// <summary>
    /// Adds a frame in the colour of a rarity, and returns the image for the portrait. The portrait stands on the frame's lower edge, and
    /// its head may rise over the upper one.
    /// </summary>
    /// <param name="rarity">common, rare, epic or legendary.</param>
    public static Image AddPortrait(this Transform parent, string rarity, float width, float height, string? name = null)
    {
        Image frame = parent.AddPicture($"portrait/{rarity}", width, height, name ?? "Portrait");
        RectTransform window = frame.transform.AddPlace("Inside").Stretch(Band, Band, Band, Band);
        window.sceneObject.Add<Viewport>();
        Image rays = window.AddPicture("portrait/rays", name: "Rays");
        rays.rectangle.Pin(new(.5f), Vector2.Zero, rays.rectangle.sizeDelta);
        Image bust = frame.transform.AddPlace("Bust").sceneObject.Add(new Image { keepsSize = true });
        bust.rectangle.Pin(new(.5f, 0), new(0, Band), new(width - 2 * Band, height - 2 * Band));
        foreach (Vector2 corner in corners)
        {
            Image stud = frame.transform.AddPicture("portrait/stud", name: "Stud");
            stud.rectangle.Pin(corner, Vector2.Zero, stud.rectangle.sizeDelta);
            (stud.rectangle.pivot, stud.rectangle.anchoredPosition) = (new(.5f), (new Vector2(.5f) - corner) * 8);
        }
        return bust;
    }

    /// <summary>A number on a shield, at the upper left corner.</summary>
    public static Label AddLevel(this Transform parent)
    {
        Image shield = parent.AddPicture("mark/level", name: "Level").Free();
        shield.rectangle.Pin(new(0, 1), new(-12, 10), shield.rectangle.sizeDelta);
        Label number = shield.transform.AddText(TextStyles.OnLevel, align: new(.5f));
        number.rectangle.Stretch(4, 6, 4, 2);
        return number;
    }
}
