/*
 * Builds one alert as a small scene of its own: a canvas, a shade across the parent, and a centred
 * box with title, message and a row of buttons. A click only reports the button's text through the
 * callback; taking the alert down is left to the caller, who destroys the returned component's
 * scene object.
 */
namespace Viruzurive.Core.Device.Alerts;

/// <summary>An alert over everything else. It is drawn in plain colours, so that it needs no pictures.</summary>
internal sealed class AlertBox : Component
{
    private const float Margin = 10;
    private const float MostWidth = 640;
    private const int AboveAll = 1000;

    private static readonly Vector4 shade = new(.1f, .07f, .12f, .7f),
        paper = new(.953f, .89f, .765f, 1),
        wood = new(.357f, .227f, .161f, 1);

    public static AlertBox Show(Transform parent, AlertInfo alert, Action<string> closed)
    {
        SceneObject top = new("Alert", parent, rectangle: true);
        top.Add(new CanvasRoot { order = AboveAll });
        // The shade stretches over the whole parent and blocks the pointer, so that nothing
        // beneath the alert can be pressed.
        top.transform.AddPlace("Shade").Stretch().sceneObject.Add(new ColorFill { color = shade, blocksPointer = true });
        Column box = top.transform.AddColumn(Margin, "Box");
        // Pinned by its middle, the box grows evenly to both sides from its first size.
        box.sceneObject.rectangle.Pin(new(.5f), Vector2.Zero, new(200, 100));
        (box.margins, box.growsWide, box.growsHigh, box.mostSize) = (new(Margin), true, true, new(MostWidth, float.PositiveInfinity));
        box.sceneObject.Add(new ColorFill { color = paper, blocksPointer = true });
        box.transform.AddText(TextStyles.Heading, name: "Title").text = alert.title;
        box.transform.AddText(TextStyles.Body, wraps: true, name: "Message").text = alert.message;
        Row buttons = box.transform.AddRow(Margin, "Buttons");
        buttons.alignment = new(1, .5f);
        // Each lambda captures its own button, so that every click reports the right text.
        foreach (string button in alert.buttons)
            AddButton(buttons.transform, button, () => closed(button));
        return top.Add<AlertBox>();
    }

    private static void AddButton(Transform row, string text, Action clicked)
    {
        Row face = row.AddRow(name: text);
        (face.margins, face.growsWide, face.growsHigh) = (new(16, 8), true, true);
        face.sceneObject.Add(new ColorFill { color = wood, blocksPointer = true });
        face.transform.AddText(TextStyles.OnWood).text = text;
        face.sceneObject.Add(new Button { clicked = clicked });
    }
}
