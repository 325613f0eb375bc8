/*
 * Builds plain buttons whose words are written straight into the label instead of coming from a
 * key, and finds that label again by its object's name.
 */
namespace Viruzurive.Core.Windows.Kit;

/// <summary>Parts for developers' screens: plain, and with texts that aren't translated.</summary>
public static class KitTools
{
    public static Button AddTool(this Transform parent, string words, Action? clicked = null, string? name = null)
    {
        Image face = parent.AddSurface("window/panel", name ?? words);
        Label text = face.transform.AddText(TextStyles.Label with { Size = 14.5f }, align: new(.5f), wraps: true, name: "Words");
        text.rectangle.Stretch(8, 3, 8, 3);
        text.text = words;
        Button tool = face.sceneObject.AddClicking(new Button { image = face, clicked = clicked });
        tool.ShowChosen(false);
        return tool;
    }

    /// <summary>
    /// Relies on the child name "Words" that AddTool gives; keep both the same.
    /// </summary>
    public static Label Words(this Button tool) => tool.transform.FindChild("Words")!.sceneObject.Get<Label>();
}
