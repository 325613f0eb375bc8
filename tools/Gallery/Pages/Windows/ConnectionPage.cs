using Viruzurive.Core.Windows.Indicators;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>The sign that blinks in the corner while the connection is lost.</summary>
public class ConnectionPage : WindowPage
{
    public override string name => "connection-lost";

    protected override void Open(Stage stage, Transform canvas) =>
        Make<INoConnectionIndicator>(stage, "Metagame/UI/NoConnectionIndicator", canvas).Open();
}

/// <summary>The message that the game has to end, because somebody else plays with this account.</summary>
public sealed class ConnectionTakenPage : ConnectionPage
{
    public override string name => "connection-taken";

    protected override void Open(Stage stage, Transform canvas)
    {
        base.Open(stage, canvas);
        Make<IMultipleLoginIndicator>(stage, "Metagame/UI/MultipleLoginIndicator", canvas).Open("default/ID_MULTIPLE_CONNECTION_DETECTED");
    }
}
