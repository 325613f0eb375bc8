/*
 * Builds text fields, check boxes and sliders as children of a given transform. Each method first
 * makes the pictures and places, then adds the control that ties them together, and returns that
 * control. Both kinds of check box end in the same last step, which differs only in what takes the
 * press: the box itself, or the row around the box and its label.
 */
namespace Viruzurive.Core.Windows.Kit;

/// <summary>Controls in which the player enters or chooses something.</summary>
public static class KitFields
{
    private const float Padding = 12;

    /// <param name="limit">The most characters; 0 sets no limit.</param>
    /// <param name="lines">The number of lines. More than one make a field for longer texts.</param>
    public static TextField AddTextField(this Transform parent, int limit = 0, int lines = 1, string hintKey = "", string? name = null)
    {
        Image image = parent.AddSurface("field/text", name ?? "Field");
        SceneObject made = image.sceneObject;
        // The height of one line in units. A field of several lines is as high as all of them plus
        // 18: with lines of 20, three make 78. A single line has a fixed height of 40 instead.
        float line = TextStyles.Field.Size * TextStyles.Field.LineHeight;
        made.rectangle.sizeDelta = new(260, lines == 1 ? 40 : lines * line + 18);
        RectTransform window = made.transform.AddPlace("Text");
        // The text gets a place of its own within the field, so that the viewport is smaller than
        // the surface and leaves its rim free.
        window.Stretch(Padding, 4, Padding, 4);
        window.sceneObject.Add<Viewport>();
        // The marks are added before the hint and the label, so that they lie behind the letters.
        TextMarks marks = window.AddPlace("Marks").Stretch().sceneObject.Add(new TextMarks { color = new(.18f, .545f, .49f, 1) });
        Label? hint = hintKey.Length == 0 ? null : window.AddText(TextStyles.FieldHint, hintKey, lines == 1 ? null : new(0, 1));
        hint?.rectangle.Stretch();
        // A single line stands at half the height; a longer text begins at the upper left corner
        // and grows downwards.
        Label label = window.AddText(TextStyles.Field, align: lines == 1 ? new(0, .5f) : new(0, 1));
        string active = "field/text/active";
        return made.Add(
            new TextField
            {
                image = image,
                look = made.world.Look("field/text", "field/text", active, "field/text"),
                label = label,
                marks = marks,
                placeholder = hint,
                characterLimit = limit,
                manyLines = lines > 1,
            }
        );
    }

    public static Toggle AddCheck(this Transform parent, bool isOn = false, Action<bool>? changed = null, string? name = null) =>
        parent.AddSwitch("field/check", isOn, changed, name);

    /// <summary>Adds a check box with a label. A click on either of them switches it.</summary>
    public static Toggle AddCheck(this Transform parent, TextStyle style, string key)
    {
        Row whole = parent.AddRow(10, key);
        (whole.growsWide, whole.growsHigh, whole.fillsAcross, whole.alignment) = (true, true, false, new(0, .5f));
        // The row has no picture of its own, so this area takes the presses, also in the gap
        // between box and label.
        whole.sceneObject.Add<TouchArea>();
        Image box = whole.transform.AddPicture("field/check/off");
        whole.transform.AddText(style, key);
        // The control sits on the row, while the picture it changes is the box.
        return whole.sceneObject.AddSwitch(box, "field/check", isOn: false, changed: null);
    }

    public static Slider AddSlider(
        this Transform parent,
        float value = 0,
        Action<float>? changed = null,
        float width = 260,
        string? name = null
    )
    {
        // The place is 32 high and the bar in it only 12, so a press a little above or below the
        // bar still counts.
        RectTransform made = parent.AddPlace(name ?? "Slider", width, 32);
        made.sceneObject.Add<TouchArea>();
        Bar bar = made.AddBar("accept", thin: true);
        // The width of 0 is added to the distance between the anchors. Once these are spread from
        // 0 to 1 below, the bar is as wide as the slider.
        bar.sceneObject.rectangle.Pin(new(0, .5f), Vector2.Zero, new(0, 12));
        (bar.sceneObject.rectangle.anchorMin, bar.sceneObject.rectangle.anchorMax) = (new(0, .5f), new(1, .5f));
        // Added after the bar, so that the knob lies in front of it.
        Image knob = made.AddPicture("field/knob", name: "Knob");
        return made.sceneObject.Add(
            new Slider
            {
                knob = knob.rectangle,
                bar = bar,
                image = knob,
                look = made.sceneObject.world.Look("field/knob", "field/knob", "field/knob/held", "field/knob"),
                value = value,
                changed = changed,
            }
        );
    }

    private static Toggle AddSwitch(this Transform parent, string picture, bool isOn, Action<bool>? changed, string? name)
    {
        Image image = parent.AddPicture(picture + "/off", name: name ?? "Toggle");
        // Here the picture is all there is to press, so it must take the pointer itself.
        image.blocksPointer = true;
        return image.sceneObject.AddSwitch(image, picture, isOn, changed);
    }

    /// <summary>
    /// The object that takes the press and the picture that shows the state may be two different
    /// objects.
    /// </summary>
    private static Toggle AddSwitch(this SceneObject whole, Image image, string picture, bool isOn, Action<bool>? changed)
    {
        string on = picture + "/on",
            off = picture + "/off";
        // Each look repeats one picture for its four states, so only switching changes what is
        // seen, not resting on it or pressing it.
        return whole.AddClicking(
            new Toggle
            {
                image = image,
                look = image.world.Look(off, off, off, off),
                lookWhenOn = image.world.Look(on, on, on, on),
                isOn = isOn,
                changed = changed,
            }
        );
    }
}
