namespace Viruzurive.Core.Windows.Kit;

/// <summary>Panels that are pressed as a whole, and of which one may be the chosen one.</summary>
public static class KitCards
{
    /// <summary>Adds a card whose content is a column.</summary>
    public static Button AddCard(this Transform parent, Action? clicked = null, string? name = null)
    {
        Image image = parent.AddSurface("window/panel", name ?? "Card");
        image.sceneObject.Add(
            new Column
            {
                margins = new(20, 16),
                gap = 8,
                growsHigh = true,
            }
        );
        Button card = image.sceneObject.AddClicking(new Button { image = image, clicked = clicked });
        card.ShowChosen(false);
        return card;
    }

    public static void ShowChosen(this Button card, bool chosen)
    {
        const string Panel = "window/panel";
        string normal = chosen ? Panel + "/chosen" : Panel;
        card.look = card.world.Look(normal, chosen ? normal : Panel + "/over", normal, normal);
        if (card.image is { } image && card.look is { } look)
            image.sprite = look.Normal;
    }
}
