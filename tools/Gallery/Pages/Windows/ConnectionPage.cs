using Viruzurive.Core.Windows.Indicators;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>The connection is lost: a sign blinks in the corner.</summary>
public class ConnectionPage : WindowPage
{
    public override string name => "connection-lost";

    protected override void Open(Stage stage, Transform canvas) =>
        Make<INoConnectionIndicator>(stage, "Metagame/UI/NoConnectionIndicator", canvas).Open();
}

/// <summary>Somebody else plays with this account: the game has to end.</summary>
public sealed class ConnectionTakenPage : ConnectionPage
{
    public override string name => "connection-taken";

    protected override void Open(Stage stage, Transform canvas)
    {
        base.Open(stage, canvas);
        Make<IMultipleLoginIndicator>(stage, "Metagame/UI/MultipleLoginIndicator", canvas).Open("default/ID_MULTIPLE_CONNECTION_DETECTED");
    }
}
