/*
 * Builds the highlight's objects in code: a stretched top object with the touch area, the dark
 * sheet and the skip button below it, and the widget that ties them together. The widget also
 * receives AddBacklight as its factory, which it calls whenever a step has more bright elements
 * than there are backlights so far.
 */
namespace Viruzurive.PlayerView.Hints;

public sealed class TutorialHighlightTemplate : ViewTemplate<TutorialHighlight>
{
    /// <summary>The point of the hand's picture that shows what is meant.</summary>
    public static readonly Vector2 HandTip = new(.17f, .96f);

    public override string path => "Metagame/UI/Prefabs/TutorialHighlight";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("TutorialHighlight", parent, rectangle: true);
        top.rectangle.Stretch();
        TouchArea fader = top.Add<TouchArea>();
        DarkSheet sheet = top.transform.AddPlace("Dark").Stretch().sceneObject.Add<DarkSheet>();
        Button skip = top.transform.AddTool("Skip the lesson");
        skip.image!.rectangle.Pin(new(1, .5f), new(-14, -44), new(138, 38));
        top.Add(
            new TutorialHighlight
            {
                bornVisible = false,
                ignoreBackButton = true,
                sheet = sheet,
                faderImage = fader,
                cheatsButton = skip,
                backlightPrefab = AddBacklight,
            }
        );
        return top;
    }

    private static Backlight AddBacklight(TutorialHighlight highlight) =>
        Assembly
            .Run(() =>
            {
                SceneObject hole = highlight.transform.AddPlace("Backlight").Stretch().sceneObject;
                // Puts the new hole straight after the sheet among its siblings, ahead of the skip
                // button and of holes made earlier. The index is read from the sheet each time, so
                // it holds however many holes there are.
                hole.transform.siblingIndex = highlight.sheet.transform.siblingIndex + 1;
                Image ring = hole.transform.AddPicture("lesson/ring", name: "Ring");
                ring.rectangle.pivot = new(.5f);
                ring.sceneObject.active = false;
                // The pointer hangs on the highlight and not on the hole, so the backlight needs
                // the reference that it gets below to reach it.
                SceneObject pointer = highlight.transform.AddPlace("Pointer", 0, 0).sceneObject;
                Image hand = pointer.transform.AddPicture("lesson/hand", name: "Hand"),
                    arrow = pointer.transform.AddPicture("lesson/arrow", name: "Arrow");
                (hand.rectangle.pivot, arrow.rectangle.pivot) = (HandTip, new(.5f, 0));
                pointer.active = false;
                hole.Add(
                    new Backlight { ring = ring, pointer = pointer.Add(new BacklightPointer { handPointer = hand, arrowPointer = arrow }) }
                );
                return hole;
            })
            .Get<Backlight>();
}
