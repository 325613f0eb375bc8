/*
 * Shows the cheats button while an IMetagameView is the top widget and hides it for other widgets,
 * following the UI manager's OnWidgetBecameTop event through ShowOver.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Game.Tools.Cheats.Views;

/// <summary>The developers' button over town and map. It hides while a window is open.</summary>
public sealed class CheatsView : ReleasableComponent
{
    public required Button button { get; init; }
    public required CheatsMenu cheatsMenu { get; init; }

    protected override void Created()
    {
        base.Created();
        IWidgetsStatusProvider windows = (IWidgetsStatusProvider)UIManager.main;
        Listen(() => windows.OnWidgetBecameTop += ShowOver, () => windows.OnWidgetBecameTop -= ShowOver);
        // Hidden until the first event arrives, because no widget has been reported as top yet.
        button.sceneObject.active = false;
    }

    private void ShowOver(IWidget top)
    {
        button.sceneObject.active = top is IMetagameView;
        if (top is IMetagameView)
            transform.SetAsLastSibling();
    }
}
