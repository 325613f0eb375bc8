/*
 * Sets up the game's UIManager on a test stage and offers what tests need to drive it: making
 * views below the manager, clicking buttons by key, letting time pass and reading what was
 * reported. The constructor subscribes to four events of the manager, which add to Heard until
 * Take empties it. Whoever makes an instance must dispose of it, and the stage goes with it.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start;

namespace Viruzurive.Tests.Core.Windows;

/// <summary>The game's interface on a stage, used as a player uses it.</summary>
internal sealed class WindowStage : IDisposable
{
    public readonly Stage Stage;
    public readonly SimpleUIManager Manager;
    public readonly List<string> Heard = [];

    public WindowStage(int width = 1280, int height = 720)
    {
        Stage = new(width, height);
        Stage.machine.AddGameResources();
        Manager = (SimpleUIManager)Stage.world.MakeView<UIManager>("Metagame/UI/UIManager");
        Manager.OnWidgetBecameTop += widget => Heard.Add($"{Name(widget)} top");
        Manager.OnWidgetFullyOpened += widget => Heard.Add($"{Name(widget)} opened");
        Manager.OnWidgetStartClosing += widget => Heard.Add($"{Name(widget)} closing");
        Manager.OnWidgetFullyClosed += widget => Heard.Add($"{Name(widget)} closed");
    }

    public T Make<T>(string path)
        where T : class => Stage.world.MakeView<T>(path, Manager.transform);

    /// <summary>The button with this text's key, wherever it stands.</summary>
    public Button Find(string key) => Stage.FindButtons(key).Single();

    public void Click(string key) => Stage.Click(Middle(Find(key)));

    /// <summary>Lets time pass without drawing, which is much quicker.</summary>
    public void Run(float seconds)
    {
        // Rounds up to whole frames: .1 seconds run four frames and so .12, .001 runs one, and
        // zero runs none.
        const float Frame = .03f;
        for (float passed = 0; passed < seconds; passed += Frame)
            Stage.machine.Step(Frame, draws: false);
    }

    public static Vector2 Middle(Component component) => component.sceneObject.rectangle.worldMiddle;

    public string[] Take()
    {
        // Copied first, because the list itself is kept and cleared: the event handlers go on
        // writing to it.
        string[] heard = [.. Heard];
        Heard.Clear();
        return heard;
    }

    public void Dispose() => Stage.Dispose();

    /// <summary>
    /// A window may be destroyed before it is reported as closed, so its object is asked for a name
    /// only while it exists.
    /// </summary>
    private static string Name(IWidget widget) =>
        widget is Component { isDestroyed: false } component ? component.sceneObject.name : "gone";
}
