using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Windows;

/// <summary>
/// Cuts a view's buttons off from whoever listened and from their pictures when the view ends, so that nothing keeps either alive.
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
