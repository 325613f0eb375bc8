/*
 * Lesson tasks and an event that follow what happens to windows. Most tasks derive from
 * WidgetTask, which compares a window's class name with the task's parameter and completes on a
 * match; they differ in which status event they wait for and whether they first check the present
 * state. WaitFor and Listen get a pair of actions, one to subscribe and one to unsubscribe, which
 * must name the same handler. TopMostWidgetChangedTask instead remembers a window and waits for a
 * different one.
 */
using Viruzurive.PlayerView.Hints;

namespace Viruzurive.Metagame.Lessons.Everywhere;

/// <param name="widgetTypeName">The name of the window's class.</param>
public abstract class WidgetTask(IGameServicesProvider services, string widgetTypeName) : WaitingTask
{
    protected IWidgetsStatusProvider widgetsStatusProvider { get; } = services.Require<IWidgetsStatusProvider>();
    protected string widgetTypeName { get; } = widgetTypeName;

    /// <summary>
    /// The name must equal that of the runtime class, without namespace; a derived class doesn't
    /// match its base's name. No window at all is no match.
    /// </summary>
    protected bool IsMeant(IWidget? widget) => widget?.GetType().Name == widgetTypeName;

    protected void WidgetActionHandler(IWidget widget)
    {
        if (IsMeant(widget))
            Complete();
    }
}

[TutorialTask("Common", "Wait Openning Widget")]
public sealed class WaitOpenningWidgetTask(IGameServicesProvider services, string parameters) : WidgetTask(services, parameters)
{
    public override void HandleUserActions()
    {
        // A window that is already open would send no further opening event, and the lesson would
        // hang, so the state is checked before waiting.
        if (widgetsStatusProvider.IsWidgetOpened(widgetTypeName))
            Complete();
        else
            WaitFor(
                () => widgetsStatusProvider.OnWidgetFullyOpened += WidgetActionHandler,
                () => widgetsStatusProvider.OnWidgetFullyOpened -= WidgetActionHandler
            );
    }
}

[TutorialTask("Common", "Make Widget Top")]
public sealed class MakeWidgetTopTask(IGameServicesProvider services, string parameters) : WidgetTask(services, parameters)
{
    public override void HandleUserActions()
    {
        // As with opening, a window that is on top already completes the task at once.
        if (IsMeant(widgetsStatusProvider.topWidget))
            Complete();
        else
            WaitFor(
                () => widgetsStatusProvider.OnWidgetBecameTop += WidgetActionHandler,
                () => widgetsStatusProvider.OnWidgetBecameTop -= WidgetActionHandler
            );
    }
}

[TutorialTask("Common", "Start Closing Widget")]
public sealed class StartClosingWidgetTask(IGameServicesProvider services, string parameters) : WidgetTask(services, parameters)
{
    /// <summary>
    /// There is no check of the present state here: only a closing that starts after this call
    /// counts.
    /// </summary>
    public override void HandleUserActions() =>
        WaitFor(
            () => widgetsStatusProvider.OnWidgetStartClosing += WidgetActionHandler,
            () => widgetsStatusProvider.OnWidgetStartClosing -= WidgetActionHandler
        );
}

[TutorialTask("Common", "Close Widget")]
public sealed class CloseWidgetTask(IGameServicesProvider services, string parameters) : WidgetTask(services, parameters)
{
    /// <summary>
    /// Comes later than StartClosingWidgetTask, at the end of the closing, so a following step no
    /// longer meets the window.
    /// </summary>
    public override void HandleUserActions() =>
        WaitFor(
            () => widgetsStatusProvider.OnWidgetFullyClosed += WidgetActionHandler,
            () => widgetsStatusProvider.OnWidgetFullyClosed -= WidgetActionHandler
        );
}

/// <summary>Waits until another window has come to the top.</summary>
[TutorialTask("Common", "Top Most Widget Changed")]
public sealed class TopMostWidgetChangedTask(IGameServicesProvider services) : WaitingTask
{
    private readonly IWidgetsStatusProvider widgetsStatusProvider = services.Require<IWidgetsStatusProvider>();
    /// <summary>
    /// The window that was on top when waiting began; it also marks that the task is already
    /// waiting.
    /// </summary>
    private IWidget? previousTopLevelWidget;

    public override void HandleUserActions()
    {
        // A repeated call must neither replace the remembered window nor subscribe a second time.
        if (previousTopLevelWidget is not null)
            return;
        // Remembered before subscribing, since the handler compares against it.
        previousTopLevelWidget = widgetsStatusProvider.topWidget;
        WaitFor(
            () => widgetsStatusProvider.OnWidgetBecameTop += OnWidgetBecameTop,
            () => widgetsStatusProvider.OnWidgetBecameTop -= OnWidgetBecameTop
        );
    }

    public override void IgnoreUserActions()
    {
        base.IgnoreUserActions();
        // Forgotten so that the next HandleUserActions starts afresh with the window then on top.
        previousTopLevelWidget = null;
    }

    private void OnWidgetBecameTop(IWidget newTopLevelWidget)
    {
        // A WaitDialog is passed over. If window A is remembered, a WaitDialog and then A again
        // complete nothing, while window B does.
        if (newTopLevelWidget != previousTopLevelWidget && newTopLevelWidget is not WaitDialog)
            Complete();
    }
}

/// <summary>Waits for a click on the darkened part of the screen.</summary>
[TutorialTask("Common", "Tap Anywhere")]
public sealed class TapAnywhereTask(IGameServicesProvider services) : WaitingTask
{
    private readonly ITutorialClickHandler tutorialClickHandler = services.Require<ITutorialClickHandler>();

    public override void HandleUserActions() =>
        WaitFor(() => tutorialClickHandler.OnClick += Complete, () => tutorialClickHandler.OnClick -= Complete);
}

[TutorialEvent("Common", "Widget Opened")]
public sealed class WidgetOpenedEvent : SingleEvent
{
    /// <param name="parameters">The name of the window's class.</param>
    public WidgetOpenedEvent(IGameServicesProvider services, string parameters)
    {
        IWidgetsStatusProvider widgets = services.Require<IWidgetsStatusProvider>();
        // The event is tied to the window coming to the top, not to the end of its opening.
        Listen(() => widgets.OnWidgetBecameTop += RaiseFor, () => widgets.OnWidgetBecameTop -= RaiseFor);

        void RaiseFor(IWidget widget)
        {
            if (widget.GetType().Name == parameters)
                Raise();
        }
    }
}
