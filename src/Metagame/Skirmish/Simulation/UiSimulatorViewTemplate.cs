/*
 * Builds the simulator window in code: a title, a progress line, a scrolling log and a row of
 * buttons. Build makes the controls first, because UiSimulatorView requires them when it is
 * created, and returns the window's top object, which carries both the view and its
 * MatchSimulator.
 */
namespace Viruzurive.Metagame.Skirmish.Simulation;

internal sealed class UiSimulatorViewTemplate : ViewTemplate<UiSimulatorView>
{
    public override string path => "Metagame/UI/Widgets/SimulatorWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("Simulator", parent, width: 640, height: 520);
        window.AddTitle("ui/simulator_title");
        Label progress = window.content.AddText(TextStyles.Label, align: new(.5f)).Taking(height: 22);
        CustomScrollRect list = window.content.AddList().Taking(share: 1);
        Label log = list.content.AddText(TextStyles.Label, wraps: true);
        Row buttons = window.AddButtons();
        Button exit = buttons.transform.AddButton(ButtonKind.Second, "ui/level_back");
        Button stop = buttons.transform.AddButton(ButtonKind.Second, "ui/simulator_stop"),
            start = buttons.transform.AddButton(ButtonKind.Main, "ui/simulator_start");
        // The simulator is added while the view's initializer runs, so it is already on the object
        // when the view itself is added.
        window.top.Add(
            new UiSimulatorView
            {
                bornVisible = false,
                fadeBackground = true,
                animatedPart = window.animatedPart,
                StartButton = start,
                StopButton = stop,
                ExitButton = exit,
                ProgressText = progress,
                LogText = log,
                scrollRect = list,
                Simulator = window.top.Add<MatchSimulator>(),
            }
        );
        return window.top;
    }
}
