namespace Viruzurive.Core.Windows;

/// <summary>Tells which window is on top, and when that changes.</summary>
public interface IWidgetsStatusProvider
{
    event Action<IWidget> OnWidgetBecameTop;
    event Action<IWidget> OnWidgetFullyOpened;
    event Action<IWidget> OnWidgetStartClosing;
    event Action<IWidget> OnWidgetFullyClosed;

    IWidget? topWidget { get; }

    /// <param name="widgetType">The name of the widget's class. A widget that is still opening doesn't count.</param>
    bool IsWidgetOpened(string widgetType);
}
