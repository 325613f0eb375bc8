namespace Viruzurive.Core.Assets;

/// <summary>A window that is loaded when it is first wanted, and kept for as long as its section.</summary>
/// <param name="load">Loads the window, usually with its <see cref="ViewLoader{T}"/>.</param>
public sealed class KeptView<T>(Action<Action<T?>> load)
    where T : class
{
    private T? kept;

    /// <summary>The window. None as long as nobody has wanted it, and once it has gone.</summary>
    public T? view => kept is Component { isDestroyed: true } ? null : kept;

    /// <param name="show">Shows the window: now, or as soon as it is loaded.</param>
    /// <param name="connect">Called once, before the window is first shown.</param>
    /// <param name="missing">Called when there is no such window, so that nobody waits for its answer for ever.</param>
    public void Use(Action<T> show, Action<T>? connect = null, Action? missing = null)
    {
        if (view is not null)
            show(view);
        else
            load(loaded =>
            {
                if (loaded is null)
                {
                    missing?.Invoke();
                    return;
                }
                if (view is null)
                {
                    kept = loaded;
                    connect?.Invoke(loaded);
                }
                show(loaded);
            });
    }

    /// <summary>Forgets a window that is about to go. The next caller gets a new one.</summary>
    public void Forget() => kept = null;
}
