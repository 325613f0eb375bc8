/*
 * Shows three alerts one after another on a Stage and answers them by clicking their buttons. The
 * newest has to be answered first, and each callback gets the text of the button that was pressed.
 * The buttons are found by the names of their scene objects, which are the texts they show.
 */
using Viruzurive.Core.Device.Alerts;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Tests.Core.Device;

public sealed class AlertTests
{
    [Fact]
    public void The_newest_alert_is_answered_first_and_each_answer_finds_who_asked()
    {
        using Stage stage = new();
        List<string> heard = [];
        INativeUI alerts = NativeUI.CreateInstance();
        Assert.Same(alerts, NativeUI.CreateInstance());
        alerts.ShowAlertDialogWithTwoButtons("first", "?", "", null, button => heard.Add("first " + button));
        alerts.ShowAlertDialogWithSingleButton("second", "!", "Say \"yes\"", button => heard.Add("second " + button));
        // Texts that are null get default words, such as "Skip" here and "Cancel" in the first
        // alert. A null callback is allowed, so this answer leaves no trace in heard.
        alerts.ShowAlertDialogWithThreeButtons("third", "!", null, null, null, null);
        Click("Skip");
        Click("Say \"yes\"");
        Click("Cancel");
        Assert.Equal(["second Say \"yes\"", "first Cancel"], heard);
        stage.Step();
        // One step after the last answer no button is left.
        Assert.Null(stage.world.scenes.Find<Button>());

        void Click(string text)
        {
            // The step comes first, so that the alert now on top has its buttons before one is
            // looked for.
            stage.Step();
            stage.Click(stage.world.scenes.FindAll<Button>().Single(button => button.sceneObject.name == text).rectangle.worldMiddle);
        }
    }
}
