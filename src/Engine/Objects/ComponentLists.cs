namespace Viruzurive.Engine.Objects;

/// <summary>
/// The components that a frame has to call. One that joins while a list is walked is called from the next frame on; one that leaves is not
/// called any more.
/// </summary>
internal sealed class ComponentLists
{
    private readonly List<Component> all = [];
    private readonly List<Component> frames = [];
    private readonly List<Component> lateFrames = [];
    private List<Component> starting = [];
    private List<Component> started = [];
    private bool gaps;

    public IEnumerable<Component> All() => all.Where(component => component.isActive && !component.isDestroyed).ToArray();

    public void Add(Component component)
    {
        all.Add(component);
        starting.Add(component);
    }

    public void Remove() => gaps = true;

    /// <summary>An inactive component waits for its first frame until it is active.</summary>
    public void RunFirstFrames()
    {
        CloseGaps();
        if (starting.Count == 0)
            return;
        (starting, started) = (started, starting);
        foreach (Component component in started)
        {
            if (component.isDestroyed)
                continue;
            if (!component.isActive)
            {
                starting.Add(component);
                continue;
            }
            HookTable table = HookTable.Of(component.GetType());
            if (table.Frame)
                frames.Add(component);
            if (table.LateFrame)
                lateFrames.Add(component);
            component.Run(Hook.FirstFrame);
        }
        started.Clear();
    }

    public void RunFrames() => Run(frames, Hook.Frame);

    public void RunLateFrames() => Run(lateFrames, Hook.LateFrame);

    private static void Run(List<Component> list, Hook hook)
    {
        int count = list.Count;
        for (int i = 0; i < count; i++)
            if (list[i].isActive && !list[i].isDestroyed)
                list[i].Run(hook);
    }

    private void CloseGaps()
    {
        if (!gaps)
            return;
        gaps = false;
        all.RemoveAll(static component => component.isDestroyed);
        frames.RemoveAll(static component => component.isDestroyed);
        lateFrames.RemoveAll(static component => component.isDestroyed);
    }
}
