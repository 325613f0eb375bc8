namespace Viruzurive.Core.Assets;

/// <summary>A window that is loaded when it is first wanted, and kept from then on.</summary>
/// <param name="load">Of its <see cref="ViewLoader{T}"/>.</param>
public sealed class KeptView<T>(Action<Action<T?>> load) where T : class
{
    /// <summary>None as long as nobody has wanted it.</summary>
    public T? view { get; private set; }

    /// <param name="show">Now, or as soon as it is there.</param>
    /// <param name="connect">Once, before it is first shown.</param>
    /// <param name="missing">There is no such window: whoever waits for its answer must not wait for ever.</param>
    public void Use(Action<T> show, Action<T>? connect = null, Action? missing = null)
    {
        if (view is not null) show(view);
        else load(loaded =>
        {
            if (loaded is null)
            {
                missing?.Invoke();
                return;
            }
            if (view is null)
            {
                view = loaded;
                connect?.Invoke(loaded);
            }
            show(loaded);
        });
    }

    /// <summary>It has been unloaded: whoever wants it next gets a new one.</summary>
    public void Forget() => view = null;
}
