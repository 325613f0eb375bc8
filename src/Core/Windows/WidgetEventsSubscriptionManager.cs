using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Windows;

/// <summary>
/// Takes the listeners and the pictures from a view's buttons when the view ends, so that the buttons don't keep them alive.
/// </summary>
public sealed class WidgetEventsSubscriptionManager : ReleasableComponent
{
    public Button[] buttons { get; set; } = [];

    protected override void Destroyed()
    {
        foreach (Button button in buttons)
        {
            button.clicked = null;
            button.look = null;
            if (button.image is not null)
                button.image.sprite = null;
        }
        buttons = [];
        base.Destroyed();
    }
}
