namespace Viruzurive.Core.Dialogs.Templates;

internal sealed class WaitDialogTemplate : ViewTemplate<WaitDialog>
{
    public override string path => "Metagame/UI/Dialogs/WaitDialog";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("WaitDialog", parent, rectangle: true);
        top.rectangle.Stretch();
        top.Add<CanvasGroup>();
        top.Add<TouchArea>();
        Image frame = top.transform.AddSurface("window/tooltip", "Frame");
        frame.rectangle.Pin(new(.5f), Vector2.Zero, new(96, 96));
        frame.sceneObject.Add(
            new Row
            {
                margins = new(24, 20),
                gap = 18,
                alignment = new(.5f),
                fillsAcross = false,
                growsWide = true,
                growsHigh = true,
                mostSize = new(640, 200),
            }
        );
        frame.sceneObject.Add<WholePixels>();
        Image wheel = frame.transform.AddIcon("settings", "/large", "Wheel");
        Label text = frame.transform.AddText(TextStyles.OnWood with { Size = 18 }, name: "Message");
        top.Add(
            new WaitDialog
            {
                bornVisible = false,
                fadeBackground = true,
                ignoreBackButton = true,
                animatedPart = frame.sceneObject.Add(new CanvasGroup { fadesAsOne = true }),
                frame = frame.sceneObject,
                activeElement = wheel.rectangle,
                additionalMessage = text.Get<LocalizedText>(),
            }
        );
        return top;
    }
}
