/*
 * Builds a canvas with a frame and a row, both pinned to the top middle of their parent. The row
 * holds the frame counter's label and two labelled switches. FPSDisplayScript gets the label and
 * the units switch, while FastTurnsTogle sits on the other switch and drives it by itself.
 */
namespace Viruzurive.BattleScene.Hud.Widgets;

/// <summary>A developer's bar at the top of the screen, over everything.</summary>
public sealed class FPSDisplayTemplate : ViewTemplate<FPSDisplayScript>
{
    private const int OverAll = 1000;

    public override string path => "Prefabs/UI/fps";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("FPS", parent, rectangle: true);
        top.Add(new CanvasRoot { order = OverAll });
        Image frame = top.transform.AddSurface("window/bar", "Frame");
        Row row = top.transform.AddRow(10, "Content");
        (row.growsWide, row.growsHigh) = (true, true);
        foreach (SceneObject part in (SceneObject[])[frame.sceneObject, row.sceneObject])
            part.rectangle.Pin(new(.5f, 1), new(0, -4), new(100));
        // Frame and row are siblings, so the frame has to follow the row's size through
        // ContentSizer. A row of 300 by 30 gives a frame of 324 by 38; the zero minimum replaces
        // the default of 400 by 180.
        frame.sceneObject.Add(
            new ContentSizer
            {
                content = row.sceneObject,
                spacing = new(24, 8),
                minSize = new(0, 0),
            }
        );

        Label number = row.transform.AddText(TextStyles.OnWood, align: new(1, .5f));
        number.Taking(width: 40);
        Toggle units = AddSwitch("UNITS", isOn: true),
            fast = AddSwitch("FAST TURNS", isOn: false);
        fast.sceneObject.Add(new FastTurnsTogle { togle = fast });
        top.Add(new FPSDisplayScript { number = number, unitsEnable = units });
        return top;

        Toggle AddSwitch(string name, bool isOn)
        {
            Toggle made = row.transform.AddCheck(isOn, name: name);
            row.transform.AddText(TextStyles.OnWood).text = name;
            return made;
        }
    }
}
