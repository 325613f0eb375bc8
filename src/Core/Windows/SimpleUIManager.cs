using Viruzurive.Engine.Input;

namespace Viruzurive.Core.Windows;

/// <summary>
/// Keeps the open widgets in a stack. The newest is on top: it decides about the shade and about who is seen beneath it, and the back key
/// closes it.
/// </summary>
public sealed class SimpleUIManager : UIManager, IWidgetsStatusProvider
{
    private const float CurtainIsOpen = .1f;

    // A window that opens later than this after the last click or key has opened by itself. Time in which a slow computer shows nothing
    // doesn't count.
    private const double AnswerSeconds = 1;

    private readonly LinkedList<IWidget> openedWidgets = new();
    private readonly List<IWidget> destroyedWidgets = [];
    private double? lastUse; // none before the player has done anything: no click of his is on its way

    public event Action<IWidget>? OnWidgetBecameTop;
    public event Action<IWidget>? OnWidgetFullyOpened;
    public event Action<IWidget>? OnWidgetStartClosing;
    public event Action<IWidget>? OnWidgetFullyClosed;

    /// <summary>Darkens what lies beneath the top widget. A click on it goes to <see cref="OnBackgroundClick"/>.</summary>
    public Graphic? shadow { get; init; }

    /// <summary>How many siblings stay above every widget.</summary>
    public int topWidgetSiblingLevel { get; init; }

    public IKeyInput? keyInput { get; set; }

    public override bool tookBackKey { get; protected set; }

    public override bool isCurtainShut =>
        transform.children.Any(child =>
            child.sceneObject is { active: true } curtain
            && curtain.Find<CanvasLayer>()?.kind == CanvasLayerKind.Curtain
            && (curtain.Find<CanvasGroup>()?.alpha ?? 1) > CurtainIsOpen
        );

    public IWidget? topWidget => openedWidgets.Last?.Value;

    public bool IsWidgetOpened(string widgetType)
    {
        foreach (IWidget widget in openedWidgets)
            if (widget.GetType().Name == widgetType)
                return widget.state == State.Opened;
        return false;
    }

    private LinkedListNode<IWidget>? TopWindow
    {
        get
        {
            LinkedListNode<IWidget>? node = openedWidgets.Last;
            while (node is { Value: Widget { isRemark: true } })
                node = node.Previous;
            return node;
        }
    }

    /// <summary>
    /// The lowest window on the stack that isn't a whole screen. It was opened while the next screen was still being loaded.
    /// </summary>
    private LinkedListNode<IWidget>? FirstWindow
    {
        get
        {
            LinkedListNode<IWidget>? node = openedWidgets.First;
            while (node is { Value: IProgressView or Widget { isScreen: true } })
                node = node.Next;
            return node;
        }
    }

    public override void MakeTopMost(IWidget widget)
    {
        if (Holds(widget))
            throw new ArgumentException("Widget has been already opened!");
        widget.OnFullyOpened += WidgetFullyOpened;
        widget.OnStartClosing += WidgetStartClosing;
        widget.OnClosed += WidgetClosed;
        if (widget is Widget { isScreen: true } && FirstWindow is { } first)
        {
            openedWidgets.AddBefore(first, widget);
            for (LinkedListNode<IWidget>? above = first; above is not null; above = above.Next)
                above.Value.SetSiblingLevel(topWidgetSiblingLevel);
            widget.Unhide();
            ArrangeStack();
            widget.MoveBackground();
            return;
        }
        topWidget?.MoveBackground();
        openedWidgets.AddLast(widget);
        // A failed loading has to be read while the curtain still hides what was loaded.
        if (widget is Widget { liesAboveCurtain: true } message && isCurtainShut)
            Lift(message, CanvasLayerKind.Messages);
        widget.Unhide();
        ArrangeStack();
        if (shadow is not null)
            world.pointers.Reassign(shadow.sceneObject);
        if (widget is Widget { isScreen: false, isRemark: false, answersAtOnce: false } and not (IProgressView or IWaitDialog))
            if (IsAskedFor())
                world.pointers.IgnoreUnseenPresses();
            else
                Surprise();
        OnWidgetBecameTop?.Invoke(widget);
    }

    public override void SetShadowParent(Transform parent) => shadow?.transform.SetParent(parent);

    public override void CloseAllWidgets()
    {
        for (LinkedListNode<IWidget>? node = openedWidgets.Last; node is not null; )
        {
            (IWidget widget, node) = (node.Value, node.Previous);
            if (widget is not IProgressView)
                widget.CloseInstantly();
        }
    }

    public void OnBackgroundClick()
    {
        if (TopWindow?.Value is { closeOnBackgroundClick: true } top)
            top.Close();
    }

    internal override void Arrange() => ArrangeStack();

    internal override bool Holds(IWidget widget) => openedWidgets.Contains(widget);

    internal override void Forget(IWidget widget)
    {
        if (Leave(widget))
            destroyedWidgets.Add(widget);
    }

    protected override void Created()
    {
        base.Created();
        keyInput ??= new EngineKeyInput(world.input);
        Listen(() => world.hooks.OnLayout += CloseGaps, () => world.hooks.OnLayout -= CloseGaps);
        Listen(() => world.keyboard.OnEnterUnanswered += AnswerTop, () => world.keyboard.OnEnterUnanswered -= AnswerTop);
    }

    protected override void Frame()
    {
        if (IsUsed())
            lastUse = world.time.seenNow;
        tookBackKey = false;
        if (!keyInput!.GetKeyUp(Key.Escape))
            return;
        // Whoever is in a hurry to leave a place doesn't mean the next one, which the curtain still hides.
        bool isHidden = TopWindow?.Value is Widget { liesAboveCurtain: false } && isCurtainShut;
        IWidget? top = !isHidden && TopWindow?.Value is { ignoreByBackButtonClose: false } found ? found : null;
        bool isForAnother = world.keyboard.HasTaken(Key.Escape);
        tookBackKey = top is not null || isHidden || isForAnother;
        if (!isForAnother)
            top?.GoBack();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        foreach (IWidget widget in openedWidgets.ToArray())
            Leave(widget);
    }

    private void AnswerTop()
    {
        if (TopWindow?.Value is Widget { isScreen: false, state: State.Opened } top)
            top.Answer();
    }

    private bool IsAskedFor() => IsUsed() || lastUse is not { } last || world.time.seenNow - last < AnswerSeconds;

    private bool IsUsed()
    {
        foreach (ref readonly InputRecord record in world.input.records)
            if (record.Kind != InputKind.Move)
                return true;
        return false;
    }

    private void WidgetFullyOpened(IWidget widget)
    {
        widget.OnFullyOpened -= WidgetFullyOpened;
        OnWidgetFullyOpened?.Invoke(widget);
    }

    private void WidgetStartClosing(IWidget widget)
    {
        widget.OnStartClosing -= WidgetStartClosing;
        OnWidgetStartClosing?.Invoke(widget);
    }

    private void WidgetClosed(IWidget widget)
    {
        Leave(widget);
        topWidget?.MoveForeground();
        ArrangeStack();
        OnWidgetFullyClosed?.Invoke(widget);
        if (topWidget is { } top)
            OnWidgetBecameTop?.Invoke(top);
    }

    // Drops widgets that were destroyed while they were open. A whole scene may go at once, so the widget that is left on top is told only
    // once.
    private void CloseGaps()
    {
        if (destroyedWidgets.Count == 0)
            return;
        IWidget[] gone = [.. destroyedWidgets];
        destroyedWidgets.Clear();
        topWidget?.MoveForeground();
        ArrangeStack();
        foreach (IWidget widget in gone)
            OnWidgetFullyClosed?.Invoke(widget);
        if (topWidget is { } top)
            OnWidgetBecameTop?.Invoke(top);
    }

    // Ends an opening or closing that was never reported, so that the widget's next one doesn't report it.
    private bool Leave(IWidget widget)
    {
        widget.OnFullyOpened -= WidgetFullyOpened;
        widget.OnStartClosing -= WidgetStartClosing;
        widget.OnClosed -= WidgetClosed;
        if (widget is Widget { liesAboveCurtain: true } message)
            Lift(message, CanvasLayerKind.Windows);
        return openedWidgets.Remove(widget);
    }

    private static void Lift(Widget widget, CanvasLayerKind to)
    {
        if (!widget.Exists())
            return;
        CanvasLayer? layer = widget.Find<CanvasLayer>();
        if (layer is null && to == CanvasLayerKind.Windows)
            return;
        (layer ?? widget.sceneObject.Add<CanvasLayer>()).kind = to;
    }

    private void ArrangeStack()
    {
        if (openedWidgets.Last is not { } top)
        {
            Darken(false);
            return;
        }
        Unhide(top.Value);
        // The shade must never come between a window and a remark on it: nobody could touch the window any more.
        LinkedListNode<IWidget> window = TopWindow ?? top;
        // A window that doesn't darken leaves the shade to the next one below it that does.
        LinkedListNode<IWidget>? darkening = window;
        while (darkening is { Value.fadeBack: false })
            darkening = darkening.Previous;
        Darken(darkening is not null);
        if (darkening is not null && shadow is not null)
        {
            shadow.transform.SetAsLastSibling();
            shadow.transform.siblingIndex -= topWidgetSiblingLevel;
        }
        for (LinkedListNode<IWidget>? node = darkening ?? window; node is not null; node = node.Next)
            node.Value.SetSiblingLevel(topWidgetSiblingLevel);
        bool isCovered = false;
        for (LinkedListNode<IWidget>? node = window; node is not null; node = node.Previous)
        {
            (node.Value as Widget)?.ShowCovered(node != window);
            if (WindowTitle.Of(node.Value) is not { } title)
                continue;
            title.ribbon.active = !isCovered;
            isCovered |= title.isAlone;
        }
        if (top.Value.singleMode)
            HideBelow(top);
        else
            UnhideBelow(top);
    }

    // Hides all widgets below the top one, except the lowest: that is the screen on which the game takes place.
    private void HideBelow(LinkedListNode<IWidget> top)
    {
        for (LinkedListNode<IWidget>? node = top.Previous; node?.Previous is not null; node = node.Previous)
            node.Value.Hide();
    }

    private static void UnhideBelow(LinkedListNode<IWidget> top)
    {
        for (LinkedListNode<IWidget>? node = top.Previous; node is not null; node = node.Previous)
        {
            Unhide(node.Value);
            if (node.Value.singleMode)
                return;
        }
    }

    // A closed widget stays on the stack until all listeners have been told, and one of them may open the next widget.
    private static void Unhide(IWidget widget)
    {
        if (widget.state != State.Closed)
            widget.Unhide();
    }

    private void Darken(bool dark)
    {
        if (shadow is not null)
            shadow.sceneObject.active = dark;
    }
}
