/*
 * Builds a window from the kit's text field, sliders, check and buttons, so that they can be seen
 * together. Open adds them from top to bottom, so the order of calls is the order on the screen.
 * At the end the mouse rests on the button that is switched off.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>All elements in which a player enters or sets something, in one window.</summary>
public sealed class ControlsPage : WindowPage
{
    private const float LineHeight = 44;

    public override string name => "controls";

    protected override void Open(Stage stage, Transform canvas)
    {
        KitWindow window = new("Controls", canvas, 640);
        window.column.gap = 2;
        window.AddTitle("samples/ID_SETTINGS");
        window.AddClose(window.top.DestroyNow);
        TextField field = AddLine("samples/ID_NAME").AddTextField(16);
        field.text = "Larkenfold";
        AddLine("samples/ID_MUSIC").AddSlider(.7f);
        AddLine("samples/ID_SOUNDS").AddSlider(.45f);
        window.content.AddLine();
        AddLine("samples/ID_AGREED").AddCheck(isOn: true);
        window.content.AddPlace("Gap", height: 10);
        Row buttons = window.AddButtons();
        buttons.transform.AddButton(ButtonKind.Second, "samples/ID_RESTORE");
        Button off = buttons.transform.AddButton(ButtonKind.Second, "samples/ID_PROMOTE");
        off.offReason = new(Localization.Loc("samples/ID_OFF_TITLE"), Localization.Loc("samples/ID_OFF_REASON"));
        off.interactable = false;
        buttons.transform.AddButton(ButtonKind.Main, "samples/ID_SAVE");
        // The button's place is read next, so the layout gets a moment to settle first. Resting
        // there lets the reason set above appear.
        stage.Run(.1f);
        stage.Move(off.rectangle.worldMiddle);

        // Returns the row itself, so the control that the caller adds stands behind the label on
        // the same line.
        Transform AddLine(string key)
        {
            Row line = window.content.AddRow(name: key).Taking(height: LineHeight);
            line.transform.AddText(TextStyles.Label, key).Taking(share: 1);
            return line.transform;
        }
    }
}
